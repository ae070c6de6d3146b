import ExhibitionList from '@/component/article/exhibitionList/exhibitionList.vue'
import NewsList from '@/component/article/newsList/newsList.vue'
import RichText from '@/component/article/richText/richText.vue'
import { inStates, long, type Show } from './show'

const story = { id: 1, title: '聚丙烯周评：检修增多，价格小幅上涨', titleImg: '/mobile/pictures/PP.png', oneName: '行情', enterpriseAbbreviation: '岚禾通', createTime: '2024-05-06' }
const fair = { id: 1, name: `${long}华南橡塑展`, type: 2, propagandaPicture: '/mobile/pictures/橡塑展.png', startTime: '2024-05-06', endTime: '2024-05-09', address: '深圳市宝安区国际会展中心 12、13 号馆及南登录大厅二层会议室', countDown: 0 }

export const article: Show[] = [
  ...inStates(NewsList, '资讯', { '': { list: [story, { ...story, id: 2, title: `${long}发布新一代高性能再生材料，全年产能预计达到三十万吨`, titleImg: '', enterpriseAbbreviation: long }] }, 空: { loadingStatus: 'nomore' } }),
  ...inStates(ExhibitionList, '展会', { '': { list: [fair], loadingStatus: 'nomore' }, 失败: { loadingStatus: 'loadmore' } }),
  ...inStates(RichText, '正文', {
    '': { html: '<h3>价格</h3><p>PP <b>7400</b> 元/吨，<a href="https://example.com">详情</a></p><table><tr><td>品名</td><td>型号</td><td>价格</td></tr><tr><td>ABS</td><td>H422</td><td>10600</td></tr></table>' },
    宽表: { html: `<table>${`<tr>${'<td>10600</td>'.repeat(12)}</tr>`.repeat(3)}</table>` },
  }, { on: 'card' }),
].map(show => ({ on: 'page', ...show }))

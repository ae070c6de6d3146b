/*
 * Lists product, member and article components for the gallery in one array. Sample records are
 * spread and partly overridden to get crowded or sparse variants, and inStates turns named props
 * into entries. MemberPay differs from the rest: its states vary by the server's reply, not by its
 * props. The last map supplies the default place.
 */
import AdBox from '@/component/basic/adBox/adBox.vue'
import AiBox from '@/component/basic/aiBox/aiBox.vue'
import Auths from '@/component/product/auths/auths.vue'
import BotBtn from '@/component/product/botBtn/botBtn.vue'
import ExhibitionList from '@/component/article/exhibitionList/exhibitionList.vue'
import LinkBox from '@/component/product/linkBox/linkBox.vue'
import ListBox from '@/component/product/listBox/listBox.vue'
import MemberPay from '@/component/member/memberPay/memberPay.vue'
import NewsList from '@/component/article/newsList/newsList.vue'
import type { MemberInfo } from '@/component/member/memberInfo'
import RichText from '@/component/article/richText/richText.vue'
import { formatTime } from '@/utils/dates'
import { inStates, type Show } from './show'

/**
 * Used wherever a name must overflow its row, also as the beginning of longer titles.
 */
const long = '华东区瑞禾工程塑料科技发展（集团）有限公司青岛分公司'
const product = { id: 1, pic: '/mobile/pictures/ABS.png', tradeName: 'ABS', manufacturerName: '岚海石化', modelName: 'H422', price: 10600, materialBehaviors: ['高抗冲', '阻燃'], applicationAreas: ['家电外壳'], supplierName: '东莞禾林塑胶有限公司' }
/**
 * Later fields win over the spread, so id becomes 2 and the supplier the long name, while price
 * 10600 and the maker come from `product`.
 */
const full = { ...product, id: 2, top: 1, title: '阻燃增强 汽车内饰专用', pcr: 1, pcrPercent: 30, ptype: 1, supplierName: long, flagshipStore: 1, factoryEvaluation: 1, materialBehaviors: ['高抗冲', '阻燃', '耐候', '高流动', '玻纤增强百分之三十耐高温'] }
/**
 * Goes from ordinary through crowded to a record with nothing but an id, so the card's optional
 * parts are seen present and absent.
 */
const orderList = [product, full, { id: 3 }]
const seller = { id: 1, userId: 5001, linkmanId: 7001, supplierName: '东莞禾林塑胶有限公司', tradeName: 'ABS' }
/**
 * The second news item spreads this one but empties titleImg, which shows a row without a picture
 * beside one that has it.
 */
const article = { id: 1, title: '聚丙烯周评：检修增多，价格小幅上涨', titleImg: '/mobile/pictures/PP.png', oneName: '行情', enterpriseAbbreviation: '岚禾通', createTime: '2024-05-06' }
/**
 * Name and address are both long, and the fair runs over several days, from 6 to 9 May.
 */
const fair = { id: 1, name: `${long}华南橡塑展`, type: 2, propagandaPicture: '/mobile/pictures/橡塑展.png', startTime: '2024-05-06', endTime: '2024-05-09', address: '深圳市宝安区国际会展中心 12、13 号馆及南登录大厅二层会议室', countDown: 0 }

/**
 * The end date is worked out when the module loads, so the states stay true on whatever day the
 * gallery is opened: raw(2, 3) ends three days from then. Negative days also set
 * rawMaterialExpires to 1.
 */
const raw = (rawMaterialPermission: number, days = 0, eastChinaPermission = 0): MemberInfo =>
  ({ rawMaterialPermission, rawMaterialEndTime: formatTime(new Date(Date.now() + days * 86_400_000)), rawMaterialExpires: days < 0 ? 1 : 0, eastChinaPermission })
/**
 * The keys become the state part of the titles. The two regional trials differ from the plain
 * trials just in the third argument, eastChinaPermission.
 */
const memberships = { 未开通: raw(0), 试用: raw(2, 20), 试用将到期: raw(2, 3), 试用已到期: raw(2, -3), 有效: raw(1, 300), 将到期: raw(1, 3), 已到期: raw(1, -3), 地区试用: raw(2, 20, 1), 地区试用将到期: raw(2, 3, 1) }

/**
 * MemberPay needs one inStates call per membership, since a call gives the same `answer` to its
 * states. NewsList and ExhibitionList are also shown without a `list`, told apart by
 * loadingStatus. Entries that set 'card' keep it, because the closing map spreads the entry after
 * its default 'page'.
 */
export const products: Show[] = [
  ...inStates(ListBox, '产品卡片', { 原料: { type: 0, orderList }, 改性: { type: 1, orderList }, 色母粒: { type: 4, orderList: [{ ...product, typeName: '色母粒', color: '黑色', colorCustomization: 1 }] } }),
  ...inStates(LinkBox, '供应商', {
    无联系人: { type: 0, dataList: seller },
    齐全: { type: 0, dataList: { ...seller, supplierName: long, linkman: '林岚', certification: 1, rawMaterialYear: 12, sincerityGold: 1, flagshipStore: 1, ifYc: 1, ifProxy: 1 } },
  }),
  ...inStates(Auths, '认证', Object.fromEntries(['0', '1'].map(kind => [kind === '0' ? '收积分' : '免费', {
    kind,
    data: [{ id: 1, name: 'UL94 阻燃认证', url: '/mobile/pictures/UL94.png' }, { id: 2, name: `${long}产品质量检验报告`, url: '/files/report.pdf' }],
  }])), { on: 'card' }),
  ...Object.entries(memberships).flatMap(([state, answer]) => inStates(MemberPay, '会员', { [state]: { kinds: '0' } }, { answer })),
  ...inStates(MemberPay, '会员', { 越南站: { kinds: '5' } }),
  ...inStates(NewsList, '资讯', { '': { list: [article, { ...article, id: 2, title: `${long}发布新一代高性能再生材料，全年产能预计达到三十万吨`, titleImg: '', enterpriseAbbreviation: long }] }, 空: { loadingStatus: 'nomore' } }),
  ...inStates(ExhibitionList, '展会', { '': { list: [fair], loadingStatus: 'nomore' }, 失败: { loadingStatus: 'loadmore' } }),
  ...inStates(RichText, '正文', { '': { html: '<h3>价格</h3><p>PP <b>7400</b> 元/吨，<a href="https://example.com">详情</a></p><table><tr><td>品名</td><td>型号</td><td>价格</td></tr><tr><td>ABS</td><td>H422</td><td>10600</td></tr></table>' } }, { on: 'card' }),
  ...inStates(AdBox, '广告', { '': { pageId: 8, posId: 82 } }),
  ...inStates(AiBox, 'AI助手', { '': {} }),
  ...inStates(BotBtn, '底部', { 在线咨询: { type: 1, kind: 1, data: seller }, 供应商: { type: 0, data: { ...seller, linkman: '林岚' } } }),
].map(show => ({ on: 'page', ...show }))

import type { Exhibition } from '../../src/component/article/exhibitionList/exhibitionList.vue'
import type { ExhibitionRecord } from '../../src/component/article/exhibition'
import type { Article } from '../../src/component/article/newsList/newsList.vue'
import type { ArticleAdvert, ArticleDetail } from '../../src/packageNews/newsDetail/api'
import type { ArticleChartSeries } from '../../src/packageNews/newsDetail/articleContent'
import type { BlogMenuNode } from '../../src/pages/news/api'
import { gateway, matching, paged, Refusal } from '../core'
import { dayBefore, daysAgo, daysBetween, grades, priceOn, tradeNames } from '../materials'
import { pictureOf } from '../pictures'
import { webPages } from '../webPages'

const menu = [
  { id: 1, name: '行情资讯', children: [{ id: 11, name: '原料日评' }, { id: 12, name: '价格走势' }, { id: 13, name: '库存周报' }] },
  { id: 2, name: '行业动态' },
  { id: 3, name: '技术知识', children: [{ id: 31, name: '注塑工艺' }, { id: 32, name: '改性配方' }] },
  { id: 4, name: '企业新闻' },
  { id: 5, name: '政策法规' },
  { id: 6, name: '专题' },
] satisfies BlogMenuNode[]

const trades = tradeNames.slice(0, 12).map(({ id, name }) => ({ name, grades: grades.filter(grade => grade.tradeNameId === id) }))
type Trade = typeof trades[number]
const rows = (cells: (string | number)[][], tag: string) => cells.map(row => `<tr>${row.map(cell => `<${tag}>${cell}</${tag}>`).join('')}</tr>`).join('')

function dailyReview({ name, grades }: Trade, day: string) {
  const before = dayBefore(day)
  const quotes = grades.slice(0, 6).map(({ modelName, manufacturerName, basePrice }) => {
    const [price, last] = [priceOn(basePrice, day), priceOn(basePrice, before)]
    return [modelName, manufacturerName, '东莞', price, last, price - last]
  })
  return `<p>${day}，华南 ${name} 市场窄幅整理。石化出厂价多数持稳，贸易商随行出货，下游按需补库，实盘商谈为主。</p>
    <h2>主流牌号报价</h2>
    <table><thead>${rows([['牌号', '生产企业', '市场', '今日（元/吨）', '昨日（元/吨）', '涨跌']], 'th')}</thead><tbody>${rows(quotes, 'td')}</tbody></table>
    <h2>后市预测</h2>
    <p>短期装置检修偏多，供应压力有限，预计价格以稳为主。更多报价请看<a href="/pages/market/index">行情中心</a>。</p>
    <img src="${pictureOf(`${name} 现货`)}" style="width:900px;height:400px"><blockquote>以上价格为当日市场参考价，含税自提。</blockquote>`
}

const moulding = `<p>熔体温度、模具温度和保压时间决定制件的外观与尺寸。下面以 30% 玻纤增强 PA66 为例，说明参数的调整顺序。</p>
  <p><video controls poster="${pictureOf('试模')}"><source src="/mobile/m/video/pellets.webm" type="video/webm"></video></p>
  <h3>一、干燥</h3><p>含水率须 &lt; 0.2%，80&deg;C 热风干燥 4 小时以上。</p>
  <h3>二、温度</h3><ul><li>料筒后段 270&deg;C</li><li>料筒中段 280&deg;C</li><li>喷嘴 285&deg;C</li></ul>
  <pre>保压压力 = 注射压力 × 60%\n冷却时间 ≈ 壁厚² × 2.5</pre>
  <p>制件出现浮纤时，先提高模温，再提高注射速度。参考<a href="https://www.example.com/pa66">成型手册</a>。</p>`

const story = (subject: string) => `<p>${subject}。业内人士认为，随着新增产能陆续投放，市场竞争将更加集中在品质与交付上。</p>
  <img src="${pictureOf('行业动态')}"><p>多家贸易商表示，目前库存处于合理水平，采购以刚需为主。</p>`

const days = (from: number) => daysBetween(daysAgo(from), daysAgo(0))

function priceSeries({ name, grades }: Trade, length: number) {
  return Object.fromEntries(grades.slice(0, 2).map(({ modelName, manufacturerName, basePrice }, at): [string, ArticleChartSeries] => {
    const dateTime = days(length)
    const data = dateTime.map(day => priceOn(basePrice, day))
    const amountOfIncrease = data.map((price, at) => price - (data[at - 1] ?? price))
    return [`chart${at}`, { title: `${name} ${modelName} ${manufacturerName}`, data, dateTime, amountOfIncrease, changepercent: data.map((price, at) => (amountOfIncrease[at]! / price * 100).toFixed(2)) }]
  }))
}

function stockSeries({ name }: Trade) {
  const dateTime = days(35).filter((_, at) => at % 7 === 0)
  const data = dateTime.map(day => priceOn(48600, day, name.length))
  return { text: `本周 ${name} 社会库存 ${data.at(-1)} 吨，较上周${data.at(-1)! < data.at(-2)! ? '减少' : '增加'} ${Math.abs(data.at(-1)! - data.at(-2)!)} 吨。`, title: '库存周报', startTime: dateTime[0], endTime: dateTime.at(-1), stock: { title: `${name} 社会库存`, data, dateTime } }
}

type Story = Article & ArticleDetail & { oneId: number, twoId?: number }
const publishers = ['禾通资讯', '岚海石化', '东莞市塑料行业协会信息中心（华南）', '青禾新材']
const articles: Story[] = []

function publish(oneId: number, twoId: number | undefined, title: string, content: string | object, { contentType = 1, picture = '', labels = [] as string[], age = articles.length }) {
  articles.push({
    id: 9000 + articles.length,
    oneId,
    twoId,
    title,
    content: typeof content === 'string' ? content : JSON.stringify(content),
    contentType,
    titleImg: picture && pictureOf(picture),
    labels,
    oneName: menu.find(({ id }) => id === oneId)!.name,
    enterpriseAbbreviation: publishers[articles.length % publishers.length]!,
    createTime: daysAgo(age),
    clickRate: 180 + articles.length * 37 % 2400,
  })
}
for (const age of [0, 1, 2]) {
  for (const trade of trades) {
    const more = { picture: age === 0 ? trade.name : '', labels: [trade.name, '日评'], age }
    publish(1, 11, `${trade.name} 市场日评：报价整理，成交以刚需为主`, dailyReview(trade, daysAgo(age)), more)
  }
}
for (const trade of trades) publish(1, 12, `${trade.name} 近30日价格走势`, priceSeries(trade, 30), { contentType: 2, labels: [trade.name], age: 0 })
for (const trade of trades.slice(0, 6)) publish(1, 13, `${trade.name} 社会库存周报`, stockSeries(trade), { contentType: 4, labels: [trade.name, '库存'], age: 0 })
const reports = [
  '华东两套聚丙烯装置计划下月检修',
  '再生塑料企业集中扩产，食品级粒子需求上升',
  '新能源汽车带动阻燃 PC/ABS 用量增长，多家改性厂订单排至下季度，部分规格交期延长至三周',
  '港口到货增加，进口货源报价松动',
]
for (const subject of reports) publish(2, undefined, subject, story(subject), { picture: '行业动态', labels: ['石化'] })
publish(3, 31, '玻纤增强 PA66 注塑参数怎么调', moulding, { picture: 'PA66', labels: ['注塑', 'PA66', '工艺'] })
for (const subject of ['无卤阻燃 PP 的配方思路', 'ABS 耐候改性要点']) publish(3, 32, subject, story(subject), {})
for (const subject of ['青禾新材改性车间投产', '岚海石化推出低气味聚丙烯']) publish(4, undefined, subject, story(subject), { picture: '企业新闻' })
publish(5, undefined, '塑料制品出口退税率调整说明', story('新税率自下月起执行'), {})

const newest = (list: Story[]) => [...list].sort((a, b) => b.createTime.localeCompare(a.createTime))
const inList = ({ id, title, titleImg, oneName, enterpriseAbbreviation, createTime }: Story): Article => ({ id, title, titleImg, oneName, enterpriseAbbreviation, createTime })
const articleOf = (id: string) => articles.find(article => String(article.id) === id)

gateway.get('/portal/blogInfo/getMenu', () => menu)
gateway.get('/portal/blogInfo/getBlogInfoListByMonth', () => ['PA66', 'PC/ABS', 'PP', 'ABS', 'PC', 'PVC'].map(word => inList(matching(articles, word, 'title')[0]!)))
gateway.get('/portal/blogInfo/getRecommendBlogInfoList', () => ['注塑', '新能源', '再生塑料', '出口退税'].map(word => inList(matching(articles, word, 'title')[0]!)))
gateway.get('/portal/blogInfo/m/list', asked => paged(newest(matching(articles, asked.query('keyword'), 'title')).map(inList), { currentPage: asked.query('currentPage'), size: asked.query('size') }))
gateway.post('/portal/blogInfo/m/getAllTheInformation', ({ body }) =>
  paged(newest(articles.filter(({ oneId, twoId }) => oneId === body.oneId && (!body.twoId || twoId === body.twoId))).map(inList), body))
gateway.get('/portal/blogInfo/getDetails/:id', (asked) => {
  const article = articleOf(asked.param('id'))
  if (!article) throw new Refusal(500, '文章不存在或已下架')
  article.clickRate = Number(article.clickRate) + 1
  return article
})
gateway.get('/portal/slideshow/getAdvertising/m_bowen_bottom', (): { pic: ArticleAdvert[] } => ({
  pic: [
    { pictureUrl: pictureOf('原料集采'), wxUrl: '/pages/market/index', title: '原料集采' },
    { pictureUrl: pictureOf('新品推荐'), wxUrl: '../videoPage/videoPage?id=1', title: '新品推荐' },
    { pictureUrl: pictureOf('国际橡塑展'), wxUrl: '/pages/showPartDetail/showPartDetail?id=605', title: '国际橡塑展' },
  ],
}))

const cities = ['上海', '广州', '深圳', '东莞', '余姚', '郑州', '青岛']
const subjects = ['国际橡塑展', '改性塑料技术论坛', '再生塑料产业大会', '原料采购对接会', '包装材料与循环经济高峰论坛暨年度供需对接洽谈会']
const exhibitions = Array.from({ length: 26 }, (_, at): Exhibition => {
  const countDown = at * 4 - 9
  const city = cities[at % cities.length]!
  const type = [2, 1, 1, 0][at % 4]!
  const subject = subjects[at % subjects.length]!
  return {
    id: 600 + at,
    name: city + subject,
    type,
    propagandaPicture: at % 5 === 4 ? '' : pictureOf(subject.slice(0, 8)),
    startTime: daysAgo(-countDown),
    endTime: daysAgo(-countDown - 3),
    address: type === 0 ? '线上直播' : `${city}国际会展中心 ${1 + at % 6} 号馆`,
    countDown,
  }
})
/** The filter's own codes for the kinds. */
const kindAsked: Record<string, number> = { 1: 1, 2: 2, 3: 0 }

gateway.get('/portal/exhibition/getExhibitionAddr', () => cities)
gateway.post('/portal/exhibition/getExhibitionBBSM', ({ body: { keyword, type, startTime, addr, ...page } }) => {
  const open = exhibitions.filter(fair => (!type || fair.type === kindAsked[type]) && (!startTime || (fair.countDown >= 0 && fair.startTime <= startTime)) && (!addr || fair.name.startsWith(addr)))
  return paged(matching(open, keyword, 'name', 'address'), page)
})

gateway.get('/portal/exhibition/getExhibitionDetailsM/:id', (asked): ExhibitionRecord => {
  const fair = exhibitions.find(({ id }) => String(id) === asked.param('id'))
  if (!fair) throw new Refusal(500, '展会不存在或已结束')
  const city = cities.find(name => fair.name.startsWith(name))!
  const isFair = fair.type === 2
  return {
    ...fair,
    boothArea: isFair ? 9 : '',
    boothPrice: isFair ? 12800.5 : 0,
    memberPrice: isFair ? 10900 : 0,
    introduce: `<p>${fair.name}汇集原料、改性、再生与加工设备企业，同期举办多场技术论坛和采购对接。</p><img src="${pictureOf('展会现场')}"><p>观众可凭名片现场换证，提前登记免排队。</p>`,
    exhibitionScope: isFair ? '<ul><li>通用塑料与工程塑料</li><li>改性与再生材料</li><li>助剂与色母粒</li><li>注塑、挤出与回收设备</li></ul>' : '',
    boothPlan: isFair ? pictureOf('展位平面图') : '',
    organizer: `${city}岚展会展服务有限公司`,
    sponsor: '禾通塑料行业联合会',
    coOrganizer: Number(fair.id) % 3 ? '' : `${city}塑料行业商会`,
    subsidizedFlat: '',
    media: '禾通资讯',
    linkman: '许文渊',
    phoneNumber: '13900000021',
    contactAddress: `${city}市会展路 66 号 A 座 1203 室`,
    websiteAddress: 'www.example.com',
    baoMingUrl: fair.countDown > 0 ? '/mobile/m/help/signUp.html' : '',
  }
})

// The article's page on the web, which shared links lead to.
webPages
  .get('/m/news/newsDetail.html', (context) => {
    const article = articleOf(context.req.query('id') ?? '')
    return article ? context.html(`<!DOCTYPE html><html lang="zh-CN"><meta charset="UTF-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>${article.title}</title><h1>${article.title}</h1>${Number(article.contentType) === 1 ? article.content : ''}`) : context.notFound()
  })

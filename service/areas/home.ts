import type { CityEntry, Region } from '../../src/core/amapLocation'
import type { IndexData, IndexKey, IndustryData, MenuItem } from '../../src/pages/index/api'
import { gateway } from '../core'
import { company, serviceOverseas, supply } from '../homeBlocks'
import { grades, priceOn, today, yesterday } from '../materials'
import { drawing, icon } from '../pictures'
import { cityNamed, provinces } from '../regions'
import { newestTrade } from './spotTrade'

const menu = ([
  ['原料报价', 'pages/providerList/providerList?first=0', 'currency-yuan', '#2598df'],
  ['改性料', 'packageGxsl/gxIndex/gxIndex', 'flask', '#7a6ff0'],
  ['再生料', 'packageZs/zsSearchList/zsSearchList', 'recycle', '#2ba471'],
  ['助剂', 'packageSlzj/zjListNew/zjListNew', 'droplet', '#f5a623'],
  ['色母粒', 'packageSlzj/smlList/smlList', 'palette', '#e8618c'],
  ['行业数据', 'pages/market/index', 'chart-line', '#e3703d'],
  ['物性表', 'packageWxb/wxIndex/wxIndex', 'table', '#2598df'],
  ['企业库', 'packageCommon/appMapPage/appMapPage', 'building-factory-2', '#4a7fd6'],
  ['价格核算', 'packagePublic/accounting/index', 'calculator', '#1fa7a0', 1],
  ['采购线索', 'packageMaterial/materialList/materialList', 'clipboard-list', '#7a6ff0'],
  ['呆滞料', 'packageDzl/dzpage/dzpage', 'building-warehouse', '#5b8c5a'],
  ['现货小单', 'packageminbill/index/index', 'package', '#f5a623'],
  ['原料预售', 'packagepresale/index/index', 'receipt', '#e3703d'],
  ['塑视频', 'pages/videoPage/videoPage', 'video', '#d9534f'],
  ['企业风采', 'packageVideo/qyVideo/qyVideo', 'movie', '#3d4f6b'],
] as const).map(([name, url, picture, colour, newIcon = 0]): MenuItem => ({ name, url: `/${url}`, pic: icon(picture, colour), newIcon }))

const slide = (title: string, text: string, hue: number) => drawing(702, 240, `<defs><linearGradient id="g"><stop stop-color="hsl(${hue} 70% 42%)"/><stop offset="1" stop-color="hsl(${hue + 25} 75% 62%)"/></linearGradient></defs><rect width="702" height="240" fill="url(#g)"/><circle cx="610" cy="60" r="120" fill="#fff" opacity=".12"/><circle cx="520" cy="230" r="80" fill="#fff" opacity=".1"/><g fill="#fff" font-family="sans-serif"><text x="44" y="112" font-size="46" font-weight="700">${title}</text><text x="44" y="164" font-size="26" opacity=".9">${text}</text></g>`)
const banner = {
  interval: 4000,
  list: [
    { seqId: 901, name: '每日行情', pic: slide('每日行情 一手掌握', '主要品种参考价每天更新', 205), androidUrl: '/pages/market/index?tab=1', iosUrl: '' },
    { seqId: 902, name: '出口价格核算', pic: slide('出口价格核算', '填好数量，立刻得出到岸价', 165), androidUrl: '/packagePublic/accounting/index', iosUrl: '' },
    { seqId: 903, name: '服务时间', pic: slide('客服在线', '工作日 8:30 至 18:00', 28), androidUrl: '', iosUrl: '' },
  ],
}

const tradesOf: Record<IndexKey, string[]> = { rawMaterial: ['PP', 'ABS', 'PC', 'PA6', 'HDPE', 'GPPS'], abs: ['ABS'], pc: ['PC'], pp: ['PP'], pa: ['PA6', 'PA66'] }

/** The value of a price index on a day: the average price of its grades. */
export function indexOn(key: IndexKey, day: string) {
  const counted = grades.filter(({ tradeName }) => tradesOf[key].includes(tradeName))
  return Math.round(counted.reduce((sum, grade) => sum + priceOn(grade.basePrice, day), 0) / counted.length)
}
const changeIn = (now: number, before: number) => ((now - before) / before * 100).toFixed(2)

function industryData() {
  const data: IndustryData = {}
  for (const key of Object.keys(tradesOf) as IndexKey[]) {
    const [now, before] = [indexOn(key, today()), indexOn(key, yesterday())]
    Object.assign(data, { [key]: now, [`${key}AmountOfIncrease`]: now - before, [`${key}Changepercent`]: changeIn(now, before) })
  }
  return data
}

gateway.get('/portal/homePage/m/index', (): IndexData => ({ background: { pic: [] }, menu, banner, industryData: industryData(), transactionStatistics: newestTrade(), serviceOverseas: serviceOverseas(), supply: supply(), company: company() }))
gateway.get('/search/materialInfo/m/getRecommendMaterialsBusinessChance', () => [])

/** The city list has names without 市. */
const short = ({ id, name }: CityEntry) => ({ id, name: name.replace(/市$/, '') })
const addrList: Region[] = provinces.map(province => ({ ...short(province), parentId: 1, children: province.children.map(city => ({ ...short(city), parentId: province.id, children: [] })) }))
const hotAddr = ['东莞', '深圳', '广州', '上海', '宁波', '苏州', '厦门', '青岛', '天津', '成都', '北京', '重庆'].map(name => short(cityNamed(name)))
gateway.get('/portal/ip/getIpInfo', () => ({ addrList, hotAddr }))

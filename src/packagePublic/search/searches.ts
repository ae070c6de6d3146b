import { openPage } from '@/core/route'

/** One thing that can be searched for. */
export interface Search {
  /** Its name in the menu of supplies. */
  name?: string
  title: string
  placeholder: string
  /** The server's number for suggested keywords; without it there are none. */
  kind?: number
  /** The server's number for hot words; without it there are none. */
  hotWords?: number
  /** The storage key of the words searched before. */
  history: string
  open: (keyword: string) => void
}

/** With `first` 1 the result page writes its keyword back into this page's `inputval`. */
export const supplies: Search[] = [
  {
    name: '原料',
    title: '原料搜索',
    placeholder: '请输入品名、制造商、型号等关键字，如台化、757',
    kind: 0,
    hotWords: 1,
    history: 'searchHis_yl',
    open: key => openPage('pages/providerList/providerList', { key, first: 1 }),
  },
  {
    name: '新材料',
    title: '新材料搜索',
    placeholder: '请输入品名、材料特性、典型应用、等级、企业名称等关键字，如注塑级',
    kind: 1,
    hotWords: 2,
    history: 'searchHis_gx',
    open: searchtext => openPage('packageGxsl/gxList/gxList', { searchtext, flag: 1, if_pm: 0, name: 'search', first: 1 }),
  },
  {
    name: '再生',
    title: '再生搜索',
    placeholder: '请输入品名、材料特性、典型应用、企业名称等关键字，如无料花',
    kind: 2,
    hotWords: 3,
    history: 'searchHis_zs',
    open: key => openPage('packageZs/zsSearchList/zsSearchList', { type: 'mh', key, first: 1 }),
  },
  {
    name: '助剂',
    title: '助剂搜索',
    placeholder: '请输入品名、材料特性、典型应用、制造商等关键字，如PE蜡',
    kind: 3,
    hotWords: 6,
    history: 'searchHis_zj',
    open: key => openPage('packageSlzj/zjListNew/zjListNew', { key, first: 1 }),
  },
  {
    name: '色母粒',
    title: '色母粒搜索',
    placeholder: '请输入颜色、载体、适用塑料、典型应用关键词',
    kind: 4,
    history: 'searchHis_sml',
    open: key => openPage('packageSlzj/smlList/smlList', { key, first: 1 }),
  },
]

const properties: Search = {
  title: '物性搜索',
  placeholder: '请输入品名、制造商、型号等关键字',
  kind: 5,
  hotWords: 5,
  history: 'searchHis_wx',
  open: key => openPage('packageWxb/wxResult/wxResult', { key }),
}
const prices: Search = {
  title: '行情搜索',
  placeholder: '请输入牌号、厂家等关键字，如0211、浙江石化',
  history: 'searchHis_hq',
  open: keyword => openPage('packageHysj/searchRes/index', { keyword }),
}
const companies: Search = {
  title: '企业搜索',
  placeholder: '请输入企业名称或经营产品关键字，如岚禾通、ABS',
  kind: 6,
  history: 'searchHis_com',
  open: searchtext => openPage('packageCommon/comlist/comlist', { searchtext }),
}

/** The tabs; the supplies share the first. */
export const tabs = ['搜供应', '搜物性', '搜行情', '搜企业']
export const searchOf = (tab: number, supply: number) => [supplies[supply]!, properties, prices, companies][tab]!

/** The tab and the kind of supply with which the page opens, by its query `tab`. */
export function beginning(tab = '') {
  const tabOf: Record<string, number> = { 5: 1, market: 2, 6: 3 }
  return { tab: tabOf[tab] ?? 0, supply: /^[1-4]$/.test(tab) ? Number(tab) : 0 }
}

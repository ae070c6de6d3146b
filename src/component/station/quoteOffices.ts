import type { ListingMenu } from '@/component/list/useOwnerListings'
import type { MemberInfo } from '@/component/member/memberInfo'
import type { MembershipKind } from '@/component/member/membershipKinds'
import { containerNames, containerSizes } from '@/component/product/containers'
import { type ContainerWords, containerEdit, priceEdit, quantityEdit } from '@/component/product/figureEdits'
import { gradeTitle } from '@/component/product/grades'
import { joined } from '@/utils/joined'
import { format } from '@/utils/numberFormat'
import type { Task } from '@/utils/useTask'
import type { ListedQuote, QuoteFilter } from './api'
import { priceUnit, type Station, stationContainers, type StationKind, stationKinds, tradeTerms } from './stations'

type Key = Exclude<keyof QuoteFilter, 'keyword'>
type Right = 'RawMaterial' | 'Modified' | 'Adjuvant'

/** By `status`. */
const statuses = [
  { name: '有效', look: 'is-passed' },
  { name: '已撤盘', look: 'is-waiting' },
  { name: '已过期', look: 'is-refused' },
] as const
export const statusOf = ({ status }: ListedQuote) => statuses[Number(status)] ?? statuses[0]

const kindMenu: ListingMenu<Key> = { key: 'priceType', title: '类型', options: Object.entries(stationKinds).map(([id, { name }]) => ({ id, name })) }
/** The filter of Vietnam counts the states from 1. */
const statusMenu = (first: number): ListingMenu<Key> => ({ key: 'status', title: '状态', options: statuses.map(({ name }, at) => ({ id: first + at, name })) })
const termMenu: ListingMenu<Key> = { key: 'deliveryTerms', title: '交易条款', options: (['FOB', 'CIF', 'EXW'] as const).map(name => ({ id: tradeTerms[name], name })) }

/** For `done` of a task: shows the server's text, or `words` if there is none. */
export const orElse = (words: string) => (reply: unknown) => typeof reply === 'string' && reply ? reply : words

interface Office {
  membership: MembershipKind
  rights: 'vietName' | 'internation'
  form: string
  menus: ListingMenu<Key>[]
  /** How many quotes the servers give at most, whatever is asked for. A shorter page is the last. */
  fullPage: number
  placeholder: string
  counts: (total: number | string, valid: number | string) => string
  empty: string
  emptyHint?: string
  publish: string
  containers: ContainerWords
  inContainers: (quote: ListedQuote) => boolean
  /** The text for a quote without a validity. */
  noDays: string
  begin: string
  end: string
  /** As for `SelectionFoot`. */
  clears: boolean
  /** The texts for withdrawing and deleting. */
  nothingChosen: (action: string) => string
  question: (action: string, count: number) => string
  withdrawal?: Partial<Task<unknown>>
  deletion?: Partial<Task<unknown>>
  /** The question before the validity of all quotes is changed. */
  renewal?: (days: number) => string
}

/** What differs between the stations in a supplier's list of his quotes. */
export const quoteOffices: Record<Station, Office> = {
  vietnam: {
    membership: '5',
    rights: 'vietName',
    form: 'packageVietnam/vietnamAdd/vietnamAdd',
    menus: [kindMenu, statusMenu(1)],
    fullPage: 100,
    placeholder: '请输入品名、生产商、型号等关键词查询',
    counts: (total, valid) => `共 ${total} 条发盘，${valid} 条有效`,
    empty: '暂未发布供应信息',
    emptyHint: '发布真实有效的牌号、价格、库存和目的港信息，有助于采购用户更快找到您',
    publish: '发布越南站供应',
    containers: { sizes: containerNames, codes: stationContainers.vietnam, unit: '公吨', total: '供应数量' },
    inContainers: ({ priceType }) => Number(priceType) === 0,
    noDays: '--',
    begin: '管理',
    end: '退出管理',
    clears: false,
    nothingChosen: action => `请先勾选需要${action}的报价`,
    question: (action, count) => `确认${action}选中的 ${count} 条报价？`,
    renewal: days => `确认将列表中所有报价有效期更新为 ${days}天？`,
  },
  international: {
    membership: '4',
    rights: 'internation',
    form: 'packageNation/nationAdd/nationAdd',
    menus: [kindMenu, statusMenu(0), termMenu],
    fullPage: 20,
    placeholder: '请输入品名、型号等关键词查询',
    counts: (total, valid) => `共${total}条发盘，${valid}条有效`,
    empty: '暂无相关数据',
    publish: '发布',
    containers: { sizes: containerSizes, codes: stationContainers.international, unit: '吨', total: '供应量' },
    inContainers: ({ shipmentType }) => Number(shipmentType) === 1,
    noDays: '0天',
    begin: '编辑',
    end: '退出',
    clears: true,
    nothingChosen: () => '请选择一条数据',
    question: (action, count) => `你已选中${count}条数据，确定要${action}吗？`,
    withdrawal: { busy: '撤盘中...', done: orElse('撤盘成功！') },
    deletion: { busy: '正在删除...' },
  },
}

export const allKinds = Object.keys(stationKinds).map(Number) as StationKind[]
const rights: Record<StationKind, Right> = { 0: 'RawMaterial', 1: 'Modified', 3: 'Adjuvant', 4: 'Adjuvant' }
/** The kinds that the member may publish. In Vietnam a member without any permission may publish all. */
export function kindsFor(station: Station, member: MemberInfo) {
  const granted = allKinds.filter(kind => Number(member[`${quoteOffices[station].rights}${rights[kind]}Permission`]) === 1)
  return station === 'vietnam' && !granted.length ? allKinds : granted
}

export const titleOf = (station: Station, quote: ListedQuote) =>
  gradeTitle(station === 'vietnam' && Number(quote.priceType) === 4 ? { ...quote, ifFupai: 0 } : quote)

/** The place of delivery, and the trade term if it shows separately. */
export function placeOf(station: Station, { portName, deliveryTerms: term, provinceName, cityName, areaName }: ListedQuote) {
  if (station === 'vietnam') return { place: portName ? `CIF ${portName}` : '' }
  const [label, place] = term === 'EXW'
    ? ['交货地', joined(provinceName, cityName, areaName)]
    : [term === 'FOB' ? '起运港' : '目的港', portName]
  return { term, place: place ? `${label}：${place}` : '' }
}

const isMissing = (figure: unknown) => figure == null || figure === ''
export const figuresOf = (station: Station, { price, quantity, priceMeasureUnit }: ListedQuote) => [
  { figure: 'price', label: `价格(${priceUnit(priceMeasureUnit)})`, text: isMissing(price) ? '--' : station === 'vietnam' ? format(price) : price },
  { figure: 'quantity', label: '供应量(公吨)', text: isMissing(quantity) ? '--' : quantity },
] as const
export type QuoteFigure = ReturnType<typeof figuresOf>[number]['figure']

/** The texts about the containers of an international quote. */
export function containersOf({ standardContainers, containerQuantity, containerWeight }: ListedQuote) {
  const { sizes, codes, unit } = quoteOffices.international.containers
  return [
    { label: '货柜尺寸', text: sizes[codes.indexOf(Number(standardContainers))] ?? '--' },
    { label: '货柜数量', text: `${containerQuantity || '--'}个柜` },
    { label: '每柜装运重量', text: `${containerWeight || '--'}${unit}` },
  ]
}

/** The small form that changes a figure of a quote in the list. */
export function editOf(station: Station, figure: QuoteFigure, quote: ListedQuote) {
  const { containers, inContainers } = quoteOffices[station]
  if (figure === 'price') return priceEdit(priceUnit(quote.priceMeasureUnit))
  return inContainers(quote) ? containerEdit(containers, '公吨') : quantityEdit('供应量', '公吨')
}

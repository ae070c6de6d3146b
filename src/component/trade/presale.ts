import type { GradeRecord } from '@/component/product/grades'

type Figure = number | string | null

/** Containers that are still at sea, offered by their supplier. */
export interface PresaleOffer extends GradeRecord {
  id: number | string
  packageStandard?: string
  packagingMaterial?: string
  containerSize?: string
  /** Tonnes in a container. */
  containerWeight?: Figure
  /** Containers on offer. */
  countersQuantity?: Figure
  /** The most containers of one order; 0 or empty for no limit. */
  restrictionQuantity?: Figure
  /** Tonnes on offer. */
  supplyQuantity?: Figure
  /** For a tonne, in the money of the market. */
  quotePrice?: Figure
  /** The index of its market in `presaleMarkets`. */
  tradeType?: Figure
  tradeClause?: string
  /** 1: the buyer pays a deposit. 0: the earnest money of his membership replaces it. */
  deliveryGuarantee?: Figure
  /** The deposit in per cent of the total. */
  advancePaymentRatio?: Figure
  port?: string
  /** YYYY-MM-DD */
  etimatedDateOfArrival?: string
  /** YYYY-MM */
  estimatedTimeOfDelivery?: string
  /** The part of that month. */
  estimatedTimeOfDeliveryType?: string
  /** The offer's last day. */
  deadline?: string
  /** 0 valid, 1 withdrawn, 2 expired. */
  status?: Figure
  pageView?: Figure
  pic?: string
  /** Id of the grade's datasheet. */
  phId?: Figure
}

export const presaleMarkets = [
  { place: '大陆', currency: '人民币', money: '元', tax: ' (含税)', clause: '', ports: ['黄埔港', '南沙港', '蛇口港', '盐田港'] },
  { place: '香港', currency: '美元', money: '美元', tax: '', clause: 'CFR', ports: ['黄埔港', '香港港'] },
] as const

export const marketOf = ({ tradeType }: Pick<PresaleOffer, 'tradeType'>) => presaleMarkets[Number(tradeType) === 0 ? 0 : 1]

/** The parts of a month, for goods whose exact day of arrival isn't known. */
export const partsOfMonth = ['上旬（最迟不超过10号24点）', '中旬（最迟不超过20号24点）', '下旬（最迟不超过该月最后一天24点）']

import { joined } from '@/utils/joined'
import { format } from '@/utils/numberFormat'
import { namesIn } from '@/utils/records'

type Figure = number | string | null
type Names = string[] | null

/** Goods that a supplier has in stock. Each kind has other fields. */
export interface Offer {
  id?: number | string
  pic?: string | null
  tradeName?: string
  modelName?: string
  manufacturerName?: string
  title?: string | null
  typeName?: string
  color?: string
  colorCustomization?: Figure
  /** Impact and tensile strength. */
  impact?: Figure
  stretch?: Figure
  applicablePlastics?: Names
  materialBehaviors?: Names
  applicationAreas?: Names
  price?: Figure
  /** Kilograms to try out. */
  trial?: Figure

  /** Only for raw materials, which are listed by grade: how many suppliers sell it, and where. */
  tradeNameId?: number | string
  manufacturerId?: number | string
  modelId?: number | string
  cityId?: number | string
  ifFupai?: number | string
  indicator?: string | null
  provinceName?: string | null
  cityName?: string | null
  supplierQuantity?: number

  supplierName: string
  sincerityGold?: Figure
  ifProxy?: Figure
  rawMaterialYear?: Figure
  flagshipStore?: Figure
  phoneNumber?: string | null
  linkman?: string | null
}

/** The offers of a kind, and how much there is in all. */
export interface OfferSection {
  tradeName?: Figure
  model?: Figure
  manufacturer?: Figure
  supplier?: Figure
  supplyInfo?: Figure
  /** Tonnes. */
  supply?: Figure
  list?: Offer[] | null
}
export type Supply = Partial<Record<'rawMaterial' | 'modified' | 'rebirth' | 'adjuvant' | 'masterbatch', OfferSection | null>>

interface OfferKind {
  label: string
  section: keyof Supply
  /** The page with all of them. */
  all: string
  query?: { first: 0 }
  name: (offer: Offer) => string
  tags: (offer: Offer) => string[]
}

const firstOf = (names?: Names) => namesIn(names).slice(0, 3)
/** True for a figure that is neither missing nor 0. */
export const isKnown = (figure?: Figure) => Boolean(figure) && Number(figure) !== 0

const graded = ({ tradeName, modelName, title }: Offer) => joined(tradeName, modelName, title)
const behavioursAndUses = ({ materialBehaviors, applicationAreas }: Offer) => [...firstOf(materialBehaviors), ...firstOf(applicationAreas)]

/** In the order of `productKinds`. */
export const offerKinds: OfferKind[] = [
  {
    label: '塑胶原料',
    section: 'rawMaterial',
    all: 'packagePublic/search/search',
    name: ({ tradeName, modelName, manufacturerName, ifFupai }) => [tradeName, modelName, manufacturerName].filter(Boolean).join('/') + (Number(ifFupai) === 1 ? '(2)' : ''),
    tags: behavioursAndUses,
  },
  { label: '改性新材料', section: 'modified', all: 'packageGxsl/gxIndex/gxIndex', name: graded, tags: behavioursAndUses },
  {
    label: '再生塑料',
    section: 'rebirth',
    all: 'packageZs/zsSearchList/zsSearchList',
    query: { first: 0 },
    name: ({ tradeName, modelName }) => joined(tradeName, modelName),
    tags: ({ impact, stretch }) => [...isKnown(impact) ? [`冲击点数:${impact}`] : [], ...isKnown(stretch) ? [`拉伸强度:${stretch}`] : []],
  },
  { label: '塑料助剂', section: 'adjuvant', all: 'packageSlzj/zjListNew/zjListNew', query: { first: 0 }, name: graded, tags: behavioursAndUses },
  {
    label: '色母粒',
    section: 'masterbatch',
    all: 'packageSlzj/smlList/smlList',
    query: { first: 0 },
    name: ({ typeName, modelName, color, colorCustomization }) => joined(typeName, modelName, color, Number(colorCustomization) === 1 && '可定制颜色'),
    tags: ({ applicablePlastics, applicationAreas }) => [...firstOf(applicablePlastics), ...firstOf(applicationAreas)],
  },
]

const count = (value?: Figure) => format(value) || 0

/** The price as a text; empty when it is negotiable. */
export const priceText = ({ price }: Pick<Offer, 'price'>) => Number(price) ? format(price) : ''

/** The sentence that tells how much there is of a kind, for `CountLine`: every second part is a number. */
export const summaryOf = (section: OfferSection, isRaw: boolean) => isRaw
  ? [
      '共', section.tradeName ?? 0, '种品名，', count(section.model), '个型号，', section.manufacturer ?? 0, '家石化厂；推荐供应商',
      count(section.supplier), '家，供应信息', count(section.supplyInfo), '条，供应总量', count(section.supply), '吨',
    ]
  : ['共', section.supplier ?? 0, '家生产企业，', section.supplyInfo ?? 0, '条材料信息']

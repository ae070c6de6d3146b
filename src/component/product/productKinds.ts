/** The kinds of product in the catalogues, in the order of the servers' numbers. `pictures`: the field that holds them; `turns`: they change by themselves. */
export const productKinds = [
  { name: '原料', detail: 'pages/detail2/detail2', pictures: 'pics', unit: '元/吨', turns: true },
  { name: '改性', detail: 'packageGxsl/detail/detail', pictures: 'picture', unit: '元/吨', turns: true },
  { name: '再生', detail: 'packageZs/zsdetail/zsdetail', pictures: 'picture', unit: '元/吨', turns: true },
  { name: '助剂', detail: 'packageSlzj/zjDetailNew/zjDetailNew', pictures: 'productPicture', unit: '元/公斤', turns: false },
  { name: '色母粒', detail: 'packageSlzj/smlDetail/smlDetail', pictures: 'productPictures', unit: '元/公斤', turns: false },
] as const

export type ProductKind = 0 | 1 | 2 | 3 | 4

type Id = number | string

/** The fields that the supplier's card and the foot of a detail page need. */
export interface ProductDetail {
  id: Id
  /** The offer's id in shared links and complaints. */
  eid?: Id
  /** The supplier. */
  userId: Id
  linkmanId?: Id
  /** The contact person. */
  linkman?: string
  /** 1: the contact person is certified. */
  certification?: number
  supplierName?: string
  rawMaterialYear?: number
  sincerityGold?: number
  flagshipStore?: number
  /** 1: passed the on-site visit. */
  ifYc?: number
  ifProxy?: number
  tradeName?: string
  manufacturerName?: string
  modelName?: string
  pics?: string[]
  picture?: string[]
  productPicture?: string[]
  productPictures?: string[]
}

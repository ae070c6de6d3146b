type Id = number | string

/** A producer's own shop, with some of what it offers. */
export interface FlagshipStore {
  id: Id
  companyName: string
  mainBusiness?: string | null
  logo?: string | null
  priceInfo?: { id: Id, pic?: string | null, tradeName: string, modelName: string, price?: number | string | null }[] | null
}

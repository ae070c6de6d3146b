import type { FlagshipStore } from '@/component/product/flagshipStore'

type Id = number | string
type Figure = number | string | null

/** One of an agent's offers of today. */
interface AgentOffer {
  id: Id
  /** The market that the offer is in. */
  typeId: Id
  userId: Id
  tradeName: string
  modelName: string
  price?: Figure
}
/** A company that sells in a producer's name. */
interface Agent { userId: Id, name: string, priceInfo?: AgentOffer[] | null }

/** A producer of raw materials with its agents. */
export interface Producer {
  manufacturerId: Id
  manufacturerName: string
  logo?: string | null
  supplier: number
  supplyInfo: number
  list?: Agent[] | null
}

export interface Companies {
  agent?: Producer[] | null
  modifiedFlagshipStore?: FlagshipStore[] | null
  adjuvantFlagshipStore?: FlagshipStore[] | null
}

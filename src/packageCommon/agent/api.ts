import { http } from '@/core/http'
import { recordsOf } from '@/utils/records'

type Id = number | string
export interface SupplyQuote {
  id: Id
  /** The market that the quote is in. */
  typeId: Id
  userId: Id
  tradeName: string
  modelName: string
  manufacturerName: string
  price?: number | string | null
}
export interface Agent {
  userId: Id
  companyLogo?: string | null
  companyName: string
  agentBrand?: string | null
  supplyProducts?: SupplyQuote[] | null
}
export interface Joined { id?: Id | null, companyName: string }
interface Option { id: Id, name: string }
export interface AgentQuery { cityId: Id, manufacturerId: Id, tradeNameId: Id, keyword: string }
export type AgentOptions = Partial<Record<'tradeProductList' | 'manufacturerList' | 'addressList', Option[] | null>>

const root = '/portal/recommendedAgent'
export const getAgents = (query: AgentQuery) => http.read<Agent[] | null>(`${root}/m/getList`, query)
export const getAgentOptions = (query: AgentQuery) => http.read<AgentOptions | null>(`${root}/m/getQueryParameters`, query)
/** The companies that have just become agents. */
export const getJoined = async () => recordsOf<Joined>(await http.get(`${root}/getAgentList`)).filter(({ companyName }) => companyName)

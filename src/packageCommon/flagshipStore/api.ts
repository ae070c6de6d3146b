import type { FlagshipStore } from '@/component/product/flagshipStore'
import { http } from '@/core/http'
import { recordsOf } from '@/utils/records'

export interface TradeName { id: number | string, name: string }
export interface StoreQuery { tradeNameId: number | string, keyword: string }

const root = '/portal/leaguer/m/getAppModifiedFlagshipStore'
const read = { dedupe: false }
export const getStores = (query: StoreQuery) => http.post<FlagshipStore[] | null>(root, query, read)
export const getStoreTradeNames = async () => recordsOf<TradeName>(await http.post(`${root}TradeName`, { keyword: '', tradeNameId: '' }, read))

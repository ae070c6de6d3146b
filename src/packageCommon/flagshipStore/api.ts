import type { FlagshipStore } from '@/component/product/flagshipStore'
import { http } from '@/core/http'
import { recordsOf } from '@/utils/records'

export interface TradeName { id: number | string, name: string }
export interface StoreQuery { tradeNameId: number | string, keyword: string }

const root = '/portal/leaguer/m/getAppModifiedFlagshipStore'
export const getStores = (query: StoreQuery) => http.read<FlagshipStore[] | null>(root, query)
export const getStoreTradeNames = async () => recordsOf<TradeName>(await http.read(`${root}TradeName`, { keyword: '', tradeNameId: '' }))

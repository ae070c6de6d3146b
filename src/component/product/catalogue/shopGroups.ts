import { recordsOf } from '@/utils/records'
import type { Facet } from '../../list/facets'

interface ShopChoice { loginName?: string, flagshipStore?: number }
interface Store { loginName: string, logo: string }

/** The filter for one row per supplier (合并) or all his offers. */
export const merging: Facet<{ mergeSupplier?: number }> = { title: '供应商', field: 'mergeSupplier', options: [{ label: '不合并', value: 0 }, { label: '合并', value: 1 }] }
/** The filters for one flagship store, or for all of them; `flagship` is the server's value for that. */
export const shops = (stores?: readonly Store[], flagship = 1): Facet<ShopChoice>[] => [
  { title: '旗舰店', field: 'loginName', options: recordsOf<Store>(stores).map(({ loginName, logo }) => ({ label: '', value: loginName, picture: logo })) },
  { title: '店铺类型', field: 'flagshipStore', options: [{ label: '旗舰店', value: flagship }] },
]

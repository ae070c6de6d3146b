import type { Product } from '@/component/product/listBox/productCard'
import { aesFormBody } from '@/core/aesHelper'
import { type PageReply, requestData } from '@/core/request'
import { sessionId } from '@/core/session'
import { fromWhere } from '@/platform/device'
import { askedFor, type ModifiedChoice, type ModifiedOptions } from './categories'

export interface ModifiedSearch {
  keyword: string
  tradeName: string
  /** 1 and 2: by how often a product was seen; 3 and 4: by its age. */
  sort: number | ''
  /** Undefined until the person has used a filter. */
  choice?: ModifiedChoice
}
export interface ModifiedReply extends ModifiedOptions { list?: PageReply<Product> | null }

export async function getModifiedPlastics({ keyword, tradeName, sort, choice }: ModifiedSearch, currentPage: number, size: number) {
  const query = {
    currentPage,
    size,
    keyword,
    fromWhere: fromWhere(),
    ph: 1,
    ...askedFor(choice ?? {}),
    // Until then the server expects an empty text here, not an empty list.
    ...!choice && { comparisons: '' },
    tradeName,
    dateSort: sort,
    pageViewSort: '',
  }
  const headers = { 'content-type': 'application/x-www-form-urlencoded', 'Authorization': sessionId() }
  const reply = await requestData<ModifiedReply | null>('/search/modified/m/getModifiedList', aesFormBody.data(query), 'POST', headers)
  const { list, ...options } = reply ?? {}
  return { records: list?.records ?? [], total: list?.total ?? 0, options: options as ModifiedOptions }
}

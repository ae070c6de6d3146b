import { onLoad } from '@dcloudio/uni-app'
import { watch } from 'vue'
import { type PageOptions, usePage } from '@/core/page'
import { userId } from '@/core/session'
import { buryPoint } from '@/core/usage'
import { platformName } from '@/platform/device'
import { type Loaded, useLoad } from '@/utils/useLoad'
import { type ProductDetail, type ProductKind, productKinds } from './productKinds'

export interface ProductRecord extends ProductDetail {
  tradeNameId?: number | string
  manufacturerId?: number | string
  modelId?: number | string
  cityId?: number | string
  pageView?: number | string
}

interface Options<R> {
  type: ProductKind
  fetch: (query: Record<string, string>) => Promise<R>
  /** The record that the supplier's bars read. */
  detailOf: (reply: R) => ProductRecord
  title: (reply: R) => string
  /** Is told of every failure. */
  tell?: (text: string) => void
  /** The page as usage records name it; nothing is counted without. */
  counted?: {
    page: string
    view: PageOptions['view']
    /** Where it isn't the catalogue's usual page. */
    route?: string
    /** Where it isn't the record's. */
    cityId?: string
  }
}

/** The page of one product in a catalogue: loads it, names the window after it and counts that it was seen. */
export function useProduct<R>({ type, fetch, detailOf, title, tell, counted }: Options<R>): Loaded<R> {
  let query: Record<string, string> = {}
  const product = useLoad(async () => {
    const reply = await fetch(query)
    // Without its record there is no product, whatever else has come.
    return reply && detailOf(reply) ? reply : undefined
  }, tell) as Loaded<R>
  usePage({}, { reload: () => product.data || product.load(), view: counted?.view ?? false })
  onLoad((given) => {
    query = (given ?? {}) as Record<string, string>
    product.load()
  })

  watch(() => product.data, (reply) => {
    if (!reply) return
    const name = title(reply as R)
    uni.setNavigationBarTitle({ title: name })
    if (!counted) return
    const { id, userId: seller, tradeNameId, manufacturerId, modelId, cityId } = detailOf(reply as R)
    buryPoint({
      cityId: counted.cityId ?? cityId ?? '',
      ifFupai: '',
      keyword: '',
      loginUserId: userId(),
      tradeNameId,
      manufacturerId,
      modelId,
      pageName: counted.page,
      pageUrl: `/${counted.route ?? productKinds[type].detail}`,
      platform: platformName(),
      productId: id,
      productName: '',
      productTypeId: type,
      resultIndex: 0,
      title: name,
      userId: seller,
    })
  })
  return product
}

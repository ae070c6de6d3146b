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
  /** Gives the part of the reply with the product's own record. */
  detailOf: (reply: R) => ProductRecord
  title: (reply: R) => string
  /** Shows every failure. */
  tell?: (text: string) => void
  /** The page in usage records; without it nothing is counted. */
  counted?: {
    page: string
    view: PageOptions['view']
    /** The route, if it isn't the catalogue's usual page. */
    route?: string
    /** The city, if it isn't that of the record. */
    cityId?: string
  }
}

/** Loads the product of a detail page, sets the window's title and counts the view. */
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

import type { ShareData } from '@/platform/share'
import { joined } from '@/utils/joined'
import { type ProductDetail, type ProductKind, productKinds } from '../productKinds'

/** Gives what `openShareSheet` needs to share a product. */
export function productShare(product: ProductDetail, type: ProductKind, kind: number, appId: string): ShareData {
  const { detail, pictures } = productKinds[type]
  // The mini program has another route for raw materials.
  const path = type === 0
    ? `/packageHysj/detail2/detail2?id=${product.eid}&typeId=0&com_id=${product.userId}`
    : `/${detail}?id=${product.eid}${type === 1 ? `&kind=${kind}` : ''}`
  return {
    shareUrl: path,
    shareTitle: joined(product.tradeName, product.manufacturerName, product.modelName),
    shareContent: '',
    shareImg: product[pictures]?.[0] ?? '',
    appId,
    appPath: path,
    appWebUrl: path,
  }
}

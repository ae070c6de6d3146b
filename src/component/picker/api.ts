import { baseUrl } from '@/core/endpointBases'
import { pathTo } from '@/core/path'
import { dataOf, gateway, send } from '@/core/request'
import { olderGateway } from '@/core/requestHelpers'
import { servletReply } from '@/core/servlet'
import { sessionId, userId } from '@/core/session'
import { namedOf } from '@/utils/records'
import { withLoading } from '@/utils/useAction'

/** Anything that is picked by its name. */
export interface Named { id: number | string, name: string }
type Id = number | string | undefined

const list = async (path: string, query?: object) => namedOf<Named>(await gateway.get(path, query))

export const getAdditiveProducers = (additiveClass: Id) => list(pathTo`/portal/adjuvant/getManufacturerList/${additiveClass}`)
export const getAdditiveModels = (additiveClass: Id) => list(pathTo`/portal/adjuvant/getModelList/${additiveClass}`)
export const getMasterbatchTypes = () => list('/member/masterbatchType/getList')
export const getMasterbatchProducers = () => list('/member/masterbatch/getOtherManufacturer')
export const getMasterbatchModels = (producer: Id) => list('/member/masterbatch/getModel', { type: 'smlxh', manufacturerId: producer })
/** Gives the classes for 0, otherwise the entries of a class. */
export const getCertificationClasses = (parent: Id) => list(pathTo`/admin/authCenterType/getAuthCenterTypeList/${parent}`)
/** Gives the provinces for 1, otherwise the cities or counties of a region. */
export const getRegions = (parent: Id) => list(pathTo`/core/address/selectByParentId/${parent}`)

const trimmedList = async (path: string) => namedOf<Named>(await olderGateway.get(path)).map(row => ({ ...row, name: row.name.trim() }))

export const getTradeNames = () => trimmedList('/core/tradeProduct/selectProductAll')
export const getProducers = (tradeName: Id) => trimmedList(pathTo`/core/tradeFactoryProduct/getManufacturerList/${tradeName}`)
export const getModels = (tradeName: Id, producer: Id) => trimmedList(pathTo`/core/tradeFactoryProduct/getModelList/${tradeName}/${producer}`)
export const getAdditiveClasses = () => trimmedList('/portal/adjuvant/getAdjuvantTypeListAll')
/** Gives the property classes for 0, otherwise the test items of a class. */
export const getPropertyClasses = (parent: Id) => trimmedList(pathTo`/portal/physicalProperty/classification/getListByParentId/${parent}`)

const servlet = async (type: number, query?: object) => namedOf<Named>((await servletReply(type, query)).data)

const asMember = () => ({ sessionid: sessionId(), user_id: userId() })

export const getQuoteProducers = (type: 714 | 948, pm_id: Id) => servlet(type, { ...asMember(), pm_id })
export const getQuoteModels = (pm_id: Id, zz_id: Id) => servlet(723, { ...asMember(), pm_id, zz_id })
/** This operation wants the producer's id as `user_id`, too. */
export const getRecycledModels = (pm_id: Id, zz_id: Id) => servlet(949, { ...asMember(), pm_id, zz_id, user_id: zz_id })
export const getCompanyTypes = () => servlet(155)
export const getCompanySubtypes = (typeid: Id) => servlet(156, { typeid })

async function anonymous(type: number, query: object = {}) {
  return namedOf<Named>(dataOf(await withLoading(send(baseUrl, { type, ...query }, 'GET', {}))))
}

export const getBenchmarkProducers = (pm_id: Id) => anonymous(102, { pm_id })
export const getBenchmarkModels = (pm_id: Id, zz_id: Id) => anonymous(103, { pm_id, zz_id })
/** Like `getRegions`, but from the older servlet. */
export const getServletRegions = (addr_id: Id) => anonymous(104, { addr_id })
export const getGrades = (tradeName: Id, producer: Id) => anonymous(2004, { ...tradeName && { pm_id: tradeName }, ...producer && { zz_id: producer } })

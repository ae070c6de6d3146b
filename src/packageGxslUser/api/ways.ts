import { openPage } from '@/core/route'
import { type Id, productName } from './library'

/** Opens the form of a material at step `tab`; without an id for a new one. */
export const openMaterialForm = (id?: Id, tab?: number) => openPage('packageGxslUser/gxsladd/gxsladd', { id, tab })

/** Opens the form in which a material of the library gets its price, to put it on sale. */
export const openSalesForm = (id: Id, named: Parameters<typeof productName>[0]) =>
  openPage('packageGxslUser/saleInfo/index', { id, deep: 1, name: productName(named), edit: 1 })

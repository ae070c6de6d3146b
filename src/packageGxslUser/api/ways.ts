import { openPage } from '@/core/route'
import { type Id, productName } from './library'

/** The form of a material, at one of its steps; without an id for a new one. */
export const openMaterialForm = (id?: Id, tab?: number) => openPage('packageGxslUser/gxsladd/gxsladd', { id, tab })

/** Where a material of the library gets its price. */
export const openSalesForm = (id: Id, named: Parameters<typeof productName>[0]) =>
  openPage('packageGxslUser/saleInfo/index', { id, deep: 1, name: productName(named), edit: 1 })

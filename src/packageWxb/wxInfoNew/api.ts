import type { PropertyClass } from '@/component/product/properties'
import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'

export interface Certificate {
  id: number | string
  name: string
  dateTime?: string | null
  /** The address of its picture, if it is free. */
  url?: string | null
}

/** The paths for a kind of material. `paid`: its certificates cost points. */
interface Source { properties: string, certificates: string, paid?: boolean }

const rawMaterial: Source = { properties: '/portal/physicalProperty/data/getDetails', certificates: '/portal/wuxingAuthData/getAuthentication', paid: true }
const ofSupplier = (root: string): Source => ({ properties: `${root}/getDetails`, certificates: `${root}/getPhysicalPictures` })
const sources: Record<string, Source> = { 0: rawMaterial, 1: ofSupplier('/portal/physicalProperty/modifiedData'), 4: rawMaterial }
const recycled = ofSupplier('/portal/physicalProperty/rebirthData')
export const sourceOf = (type: string) => sources[type] ?? recycled

export const getProperties = ({ properties }: Source, id: string) => gateway.get<PropertyClass[]>(pathTo`${properties}/${id}`)
export const getCertificates = ({ certificates }: Source, id: string) => gateway.get<Certificate[]>(pathTo`${certificates}/${id}`)

/** The address of a certificate that costs points. */
export const getFileUrl = (id: Certificate['id']) => gateway.get<string>(pathTo`/portal/wuxingAuthData/getUrl/${id}`, { id })

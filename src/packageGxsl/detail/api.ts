import type { AuthDocument } from '@/component/product/auths/api'
import type { PropertyClass } from '@/component/product/properties'
import type { ProductRecord } from '@/component/product/useProduct'
import { baseUrl } from '@/core/endpointBases'
import { pathTo } from '@/core/path'
import { gateway, send, type ServletReply } from '@/core/request'

type Figure = number | string | null

export interface ModifiedPlastic extends ProductRecord {
  title?: string
  picture?: string[]
  /** 1: holds recycled plastic, `pcrPercent` of it. */
  pcr?: number
  pcrPercent?: Figure
  /** Yuan a tonne, or 面议; empty where it isn't for sale. */
  price?: Figure
  materialBehaviors?: string[]
  applicationAreas?: string[]
  color?: string
  compareManufacturerName?: string
  compareModelName?: string
  filler?: string
  /** Its share in percent. */
  flBili?: Figure
  /** 1 new, 2 recycled, 3 second-grade. */
  baseMaterial?: Figure
  /** Kilograms for a trial. */
  trial?: Figure
  authentications?: { name: string }[]
  /** 1: its factory was visited. */
  factoryInspection?: number
  productDesc?: string
}
export interface ModifiedPage {
  id: number | string
  details: ModifiedPlastic
  physicalProperty?: PropertyClass[] | null
  auth?: AuthDocument[] | null
}

/** Gives an offer, or for `kind` 1 a material of a supplier's library. */
export const getModifiedPlastic = (kind: number, id: string) =>
  gateway.get<ModifiedPage>(pathTo`/portal/modified/m/${kind === 1 ? 'getPhModifiedDetails' : 'getModifiedDetails'}/${id}`)

interface Film { fileUrl: string, imageUrl?: string, reviewStatus?: string }
/** Gives the product's film once it has passed its review. It is public: no session is sent. */
export async function getFilm(gx_id: number | string) {
  const { success, data } = await send(baseUrl, { type: 725, gx_id }, 'GET', {}) as ServletReply<Film[] | null>
  const film = success === '1' ? data?.[0] : undefined
  return film?.reviewStatus === 'SUCCESS' ? { url: film.fileUrl, cover: film.imageUrl } : undefined
}

import type { AuthDocument } from '@/component/product/auths/api'
import type { PropertyClass } from '@/component/product/properties'
import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { isAndroid } from '@/platform/device'
import type { ListedGrade } from '../api/grades'

/** What the datasheet says of the grade itself. */
export interface GradeInfo extends Omit<ListedGrade, 'groupId' | 'indicators'> {
  /** The datasheet's own id. */
  phId: number | string
  pageView?: number
  processMethod?: string
  color?: string
  auths?: AuthDocument[] | null
}
export interface Datasheet { baseInfo: GradeInfo, list?: PropertyClass[] | null }

const root = '/search/physicalProperty/m'
export const getDatasheet = (groupId: string) => gateway.get<Datasheet | null>(pathTo`${root}/getDetails/${groupId}`)

/** Whom a datasheet is sent to, or comes from. */
export interface Sender { companyName?: string, email?: string, name?: string, phoneNum?: string }

/** What is known of the member; nothing of a visitor. */
export const getSender = () => gateway.get<Sender | null>(`${root}/getDownloadInfo`)

export const mailDatasheet = (email: string, groupId: string) =>
  gateway.post<unknown>(`${root}/downloadPdf`, { email, groupId, clientSide: isAndroid() ? 2 : 3 })

import type { AuthDocument } from '@/component/product/auths/api'
import type { PropertyClass } from '@/component/product/properties'
import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { isAndroid } from '@/platform/device'
import type { ListedGrade } from '../api/grades'

/** The head of the datasheet: the details of the grade itself. */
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

/** The person to whom a datasheet is sent, or who shares it. */
export interface Sender { companyName?: string, email?: string, name?: string, phoneNum?: string }

/** The member's own details; a visitor has none. */
export const getSender = () => gateway.get<Sender | null>(`${root}/getDownloadInfo`)

export const mailDatasheet = (email: string, groupId: string) =>
  gateway.post<unknown>(`${root}/downloadPdf`, { email, groupId, clientSide: isAndroid() ? 2 : 3 })

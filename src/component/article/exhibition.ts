import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'

/** The details of an exhibition. Fields that the service doesn't know are empty texts. */
export interface ExhibitionRecord {
  name: string
  propagandaPicture: string
  startTime: string
  endTime: string
  /** Days until it opens. */
  countDown: number
  address: string
  /** Of a standard booth, in square metres. */
  boothArea: number | string
  boothPrice: number | string
  memberPrice: number | string
  /** HTML. */
  introduce: string
  /** What may be shown there, as HTML. */
  exhibitionScope: string
  /** The floor plan's picture. */
  boothPlan: string
  organizer: string
  sponsor: string
  coOrganizer: string
  /** Who pays for it. */
  subsidizedFlat: string
  media: string
  linkman: string
  phoneNumber: string
  contactAddress: string
  websiteAddress: string
  /** The web page for signing up. */
  baoMingUrl?: string | null
}

export const getExhibition = (id: string) => gateway.get<ExhibitionRecord>(pathTo`/portal/exhibition/getExhibitionDetailsM/${id}`)

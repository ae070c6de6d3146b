import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { memberServlet, memberServletReply } from '@/core/servlet'
import { recordsOf } from '@/utils/records'

/** A stored picture; test reports also have a type. Further fields of the server are sent back to it unchanged. */
export interface Picture {
  url: string
  /** 4: ROHS, 17: physical properties, any other: another report. */
  type?: number | string
  name?: string
  /** The offer that it belongs to. */
  priceId?: string
}

interface BatchReply { data?: Partial<Record<'img1' | 'img2' | 'img3' | 'img4', string | null>> | null }

/** The pictures of a batch of idle stock. */
export async function getBatchPictures(id: string): Promise<Picture[]> {
  const { img1, img2, img3, img4 } = (await memberServletReply<BatchReply>(552, { id, v: 1 })).data ?? {}
  return [img1, img2, img3, img4].flatMap(url => url ? { url } : [])
}
/** Gives the text to show. */
export const saveBatchPictures = (pictures: Picture[], id: string) => memberServlet(556, { id, str: pictures.map(({ url }) => url).join(',') })

/** The test reports of an offer of recycled plastic. */
export const getTestReports = async (id: string) => recordsOf<Picture>(await gateway.get(pathTo`/member/rebirth/getGxTjZsAuthData/${id}`))
export const saveTestReports = (reports: Picture[]) => gateway.post('/member/rebirth/updateGxtjZsAuthData', reports)

import { aesFormBody } from '@/core/aesHelper'
import { memberServlet, memberServletReply } from '@/core/servlet'
import { userId } from '@/core/session'
import { recordsOf } from '@/utils/records'
import type { VideoOwner } from '../film/videoOwners'

export interface MemberVideo {
  fileId: string
  fileUrl: string
  /** The cover's address. */
  imageUrl: string
  fileName: string
  /** "SUCCESS", "FAIL", or anything else while it is being reviewed. */
  reviewStatus: string
}

/** A category of the member's films. */
export interface FilmTag { name: string, selected: boolean }

interface Films { data?: MemberVideo[] | null }

/** All films of the member; undefined when the server sends no list. */
export async function getLibrary() {
  const { data } = await memberServletReply<Films>(724, {}, 'user_id')
  return Array.isArray(data) ? recordsOf<MemberVideo>(data) : undefined
}

/** The film shown for the company, or for a listing of modified plastics (`category` 2). */
export async function getCurrentVideo(category: string, id: string) {
  if (category === '2') return recordsOf<MemberVideo>((await memberServletReply<Films>(725, { gx_id: id })).data)[0]
  const sign = aesFormBody.sign(timestamp => ({ type: 671, com_id: userId(), timestamp }))
  const { data } = await memberServletReply<{ data?: MemberVideo | null }>(671, sign)
  return data?.fileUrl ? data : undefined
}

/** Makes a film that of a company or a listing. Gives the server's text, as `deleteVideo` does. */
export const setVideo = (fileId: string, { fid, v_type }: Pick<VideoOwner, 'fid' | 'v_type'>) =>
  memberServlet(726, { fid, fileId, v_type, viewStatus: 1 })

export const deleteVideo = (fileId: string) => memberServlet(681, { fileId })

export const getTags = async () => recordsOf<FilmTag>((await memberServletReply<{ data_label?: unknown }>(683, {})).data_label)

/** Gets the signature without which the video store takes no film; `film` tells what the film is for. */
export async function getSignature(film: object) {
  const { data, desc } = await memberServletReply<{ data?: { signature?: string } | null }>(680, film, 'user_id')
  if (!data?.signature) throw new Error(desc)
  return data.signature
}

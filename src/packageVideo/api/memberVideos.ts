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
  /** "SUCCESS", "FAIL", or on its way. */
  reviewStatus: string
}

/** What a member's films can be filed under. */
export interface FilmTag { name: string, selected: boolean }

interface Films { data?: MemberVideo[] | null }

/** All films of the member; nothing when the server doesn't say. */
export async function getLibrary() {
  const { data } = await memberServletReply<Films>(724, {}, 'user_id')
  return Array.isArray(data) ? recordsOf<MemberVideo>(data) : undefined
}

/** The film that stands for the company, or for a listing of modified plastics. */
export async function getCurrentVideo(category: string, id: string) {
  if (category === '2') return recordsOf<MemberVideo>((await memberServletReply<Films>(725, { gx_id: id })).data)[0]
  const sign = aesFormBody.sign(timestamp => ({ type: 671, com_id: userId(), timestamp }))
  const { data } = await memberServletReply<{ data?: MemberVideo | null }>(671, sign)
  return data?.fileUrl ? data : undefined
}

/** Gives what the server says to it, as `deleteVideo` does. */
export const setVideo = (fileId: string, { fid, v_type }: Pick<VideoOwner, 'fid' | 'v_type'>) =>
  memberServlet(726, { fid, fileId, v_type, viewStatus: 1 })

export const deleteVideo = (fileId: string) => memberServlet(681, { fileId })

export const getTags = async () => recordsOf<FilmTag>((await memberServletReply<{ data_label?: unknown }>(683, {})).data_label)

/** The leave to store a film; `film` says what is to become of it. */
export async function getSignature(film: object) {
  const { data, desc } = await memberServletReply<{ data?: { signature?: string } | null }>(680, film, 'user_id')
  if (!data?.signature) throw new Error(desc)
  return data.signature
}

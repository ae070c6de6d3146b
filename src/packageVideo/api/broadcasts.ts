import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { settings } from '@/core/settings'

export interface Broadcast {
  id: number | string
  subject: string
  /** The cover's address. */
  pic?: string
  introduce?: string | null
  /** "↵" stands for a line break, as in `process`. */
  lecturer?: string | null
  /** The programme. */
  process?: string | null
  pptPic?: string[] | null
  /** YYYY-MM-DD and the time of day, as `endTime`. */
  startTime: string
  endTime: string
}

export interface SignUp {
  name: string
  company: string
  position: string
  phoneNumber: string
  /** The broadcast's id. */
  liveStreamingId: string
  /** An SMS code, and the token that came with it. */
  code: string
  token: string
}

const root = '/portal/liveStreaming'

export const getBroadcast = (id: string) => gateway.get<Broadcast | null>(pathTo`${root}/details/${id}`)

export const isSignedUp = async (id: string, phone: string) =>
  Boolean(await gateway.get(pathTo`${root}/whetherToSignUp/${id}/${phone}`))

export const checkPhoneCode = (phoneNumber: string, code: string, token: string) =>
  gateway.post<unknown>(`${root}/validateCode`, { code, phoneNumber, token })

export const signUp = ({ company, name, phoneNumber, position, liveStreamingId, code, token }: SignUp) =>
  gateway.post<unknown>(`${root}/liveApply/add`, { clientSide: 1, company, name, phoneNumber, position, liveStreamingId, code, token })

/** The address of the web page that shows the broadcast of this room. */
export const watchAddress = (room: string) => pathTo`${settings.liveWatchBase}/v3/lives/watch/${room}`

import { http } from '@/core/http'
import { userId } from '@/core/session'

export interface MenuNode {
  name: string
  children?: MenuNode[] | null
  /** The action of the app on a tap, or the membership that the entry needs. */
  flag?: string | null
  pic?: string | null
  url?: string | null
}

export const fetchAppMenu = () => http.get<MenuNode[] | null>('/portal/appMenu/getMenu')
export const updateHeadPortrait = (headPortrait: string) => http.post('/member/leaguer/m/updateMemberHeadPortrait', { headPortrait, userId: userId() })
export const setTrialMember = () => http.put('/member/leaguer/m/setTrialMember')
/** Ends the session on the server. If it has lapsed already, no login is offered. */
export const endServerSession = () => http.get('/user/login/logout', undefined, { skipAuthModal: true })

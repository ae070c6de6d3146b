import { http } from '@/core/http'
import { pathTo } from '@/core/path'
import type { PageReply } from '@/core/request'

/** Messages of one kind. */
export interface NoticeType {
  pushTypeName?: string | null
  /** How many are unread. */
  unread?: number | null
  /** A summary of the newest one. */
  contentIntro?: string | null
  time?: string | null
  pushType?: number | string | null
}

export interface Notice {
  id: number | string
  messageTypeName?: string | null
  title?: string | null
  contentIntro?: string | null
  time?: string | null
  createTime?: string | null
  /** 0: unread. */
  isRead: number
  /** The page that it leads to. */
  wxUrl?: string | null
}

export const getNoticeTypes = (currentPage: number, size: number) => http.read<PageReply<NoticeType>>('/member/messages/getMessageTypeList', { currentPage, size })
export const getNotices = (pushType: string, currentPage: number, size: number) => http.read<PageReply<Notice>>('/member/messages/getMessageList', { currentPage, size, pushType })
export const markAllAsRead = () => http.put('/member/messages/markAllAsRead', {})
export const setAsRead = (id: Notice['id']) => http.put(pathTo`/member/messages/setAsRead/${id}`)

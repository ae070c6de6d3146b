import { userId } from '@/core/session'

export interface VideoOwner {
  fid: string
  /** The server's number for this kind of owner. */
  v_type: 1 | 2 | 3
  /** The place where buyers can see the film, for messages. */
  place: string
}

/** Gives whose film it is: a listing of modified plastics (`category` 2) or of idle stock (3), else the member's company. */
export function videoOwner(category: string, id: string): VideoOwner {
  if (category === '2') return { fid: id, v_type: 2, place: '改性新材料搜索自己的产品' }
  if (category === '3') return { fid: id, v_type: 3, place: '呆滞塑料搜索自己的产品' }
  return { fid: userId(), v_type: 1, place: '首页搜索自己的企业' }
}

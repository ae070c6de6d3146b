import { menuPicUrl } from '@/component/basic/appMenu'
import type { MemberInfo } from '@/component/member/memberInfo'
import type { MenuNode } from './api'

/** The values of `flag` for which the app itself does something on a tap. */
const actions = ['contact', 'manager', 'follow'] as const
type MenuAction = typeof actions[number]

export interface MemberMenuItem {
  text: string
  image: string
  action: MenuAction | ''
  /** The field of the member's record that holds his right to this entry. */
  key: string
  url: string
}
export interface MemberMenuGroup { title: string, menus: MemberMenuItem[] }
interface MenuBadge { count: string, color: string }

/** The member centre's cards in the app's menu. */
export function memberMenuGroups(menu?: MenuNode[] | null): MemberMenuGroup[] {
  const cards = menu?.find(({ name }) => name === '会员中心')?.children ?? []
  return cards.filter(({ children }) => children?.length).map(({ name, children }) => ({ title: name, menus: children!.map(menuItem) }))
}

function menuItem({ name, flag, pic, url }: MenuNode): MemberMenuItem {
  const action = actions.find(action => action === flag) ?? ''
  return { text: name, image: menuPicUrl(pic), action, key: action ? '' : flag ?? '', url: url ?? '' }
}

const green = '#52c41a'
const states: Record<string, MenuBadge> = {
  0: { count: '未开通', color: '#bbbbbb' },
  2: { count: '试用会员', color: green },
}

/** The badge for the member's right `key`: not opened, on trial or expired. A full member has none. */
export function menuBadge(key: string, member?: MemberInfo): MenuBadge | undefined {
  if (!key || !member) return
  const rights = member as Record<string, unknown>
  if (Number(rights[key.replace(/(Permission)?$/, 'Expires')]) === 1) return { count: '已过期', color: '#e34d59' }
  if (key === 'rawMaterialPermission' && Number(member.eastChinaPermission) === 1) return { count: '华东', color: green }
  return states[String(rights[key])]
}

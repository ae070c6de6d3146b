import { type MenuNode, menuPicUrl } from '@/component/basic/appMenu'
import { recordsOf } from '@/utils/records'

interface MenuEntry {
  label: string
  url: string
  pic: string
  /** The letter in place of a missing picture. */
  mark: string
}
export interface MenuGroup { label: string, children: MenuEntry[] }

/** Leaves out nodes without a name, with all that is below them. */
const named = (nodes?: (MenuNode | null)[] | null) => recordsOf<MenuNode & { name: string }>(nodes).filter(node => node.name)

const buildEntry = ({ name, pageUrl, url, pic }: MenuNode & { name: string }): MenuEntry =>
  ({ label: name, url: (pageUrl || url || '').trim(), pic: menuPicUrl(pic), mark: name[0]! })

/** The functions below a node, at any depth; a node without any is one itself. */
function leavesOf(node: MenuNode & { name: string }): MenuEntry[] {
  const below = named(node.children)
  return below.length ? below.flatMap(leavesOf) : [buildEntry(node)]
}

/** A card for each top node of the menu; a menu without levels is one card. */
export function buildMenuGroups(menu: (MenuNode | null)[]): MenuGroup[] {
  const top = named(menu)
  if (top.length && top.every(node => named(node.children).length === 0)) return [{ label: '全部', children: top.map(buildEntry) }]
  return top.map(node => ({ label: node.name, children: leavesOf(node) }))
}

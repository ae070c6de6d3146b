import type { MenuNode } from '@/component/basic/appMenu'
import { http } from '@/core/http'

type Nodes = (MenuNode | null)[]

export async function getIndustryDataMenu(): Promise<Nodes> {
  const reply = await http.get<Nodes | { list?: Nodes, records?: Nodes, menu?: Nodes } | null>('/portal/appMenu/getIndustryDataMenu')
  const menu = Array.isArray(reply) ? reply : reply?.list ?? reply?.records ?? reply?.menu
  return Array.isArray(menu) ? menu : []
}

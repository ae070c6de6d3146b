import { http } from '@/core/http'
import { pathTo } from '@/core/path'
import { recordsOf } from '@/utils/records'

/** A contact as the cell reads it; more fields come along. */
export interface CellContact { id: string | number, linkman?: string, name?: string }

const asked = new Map<string, Promise<CellContact[]>>()

/** The member's contacts of a kind. Cells that ask at the same time share one request. */
export function getLinkman(kind: string) {
  const running = asked.get(kind) ?? http.get<unknown>(pathTo`/member/leaguerLinkman/getLinkman/${kind}`)
    .then(contacts => recordsOf<CellContact>(contacts))
    .finally(() => asked.delete(kind))
  asked.set(kind, running)
  return running
}

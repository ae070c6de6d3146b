import type { CellContact } from '../../src/component/form/linkman/api'
import type { Contact } from '../../src/packageUser/api/contacts'
import { type Asked, gateway, resource } from '../core'
import type { Member } from '../members'

type Owned = Contact & { memberId: number }

const contacts = resource<Owned>([
  { id: 1, memberId: 102, linkman: '周禾', phoneNumber: '13800000002', officeNumber: '0512-6810001', type: 0, isDefault: 1, certification: 1 },
  { id: 2, memberId: 102, linkman: '欧阳思远（华东大客户部）', phoneNumber: '13800000012', officeNumber: '', type: 1, isDefault: 0, certification: 0 },
  { id: 3, memberId: 102, linkman: '苏晓', phoneNumber: '13800000013', officeNumber: '0512-6810003', type: 3, isDefault: 0, certification: 0 },
  { id: 4, memberId: 101, linkman: '林岚', phoneNumber: '13800000001', officeNumber: '0769-8100001', type: 0, isDefault: 1, certification: 1 },
])

/** The member's contacts. The default one comes first, since new quotes take the first. */
const own = ({ me }: Asked, kind: string) => contacts.rows
  .filter(contact => contact.memberId === me.id && (!kind || contact.type === Number(kind)))
  .sort((a, b) => b.isDefault - a.isDefault)

/** Finds a contact of the member who asks; refuses others'. */
const ownOne = ({ me }: Asked, id: unknown) => contacts.find(contacts.find(id).memberId === me.id ? id : -1)

function save(asked: Asked) {
  const contact: Contact = asked.body
  const certification = contact.id ? ownOne(asked, contact.id).certification : 0
  // Each kind has one default contact.
  if (contact.isDefault) own(asked, String(contact.type)).forEach(other => (other.isDefault = 0))
  contacts.save({ ...contact, certification, memberId: asked.me.id })
}

/** Marks the member's contacts with this number as certified. */
export function certifyContact(member: Member, phone: string) {
  for (const contact of contacts.rows) if (contact.memberId === member.id && contact.phoneNumber === phone) contact.certification = 1
}

/** The contact that a member has chosen for a listing. */
export const contactWith = ({ id: memberId }: Member, id: unknown) => contacts.rows.find(contact => contact.id === Number(id) && contact.memberId === memberId)

const root = '/member/leaguerLinkman'
gateway.get(`${root}/getLinkmanList`, asked => own(asked, asked.query('type')))
gateway.get(`${root}/getLinkman/:type`, (asked): CellContact[] => own(asked, asked.param('type')).map(contact => ({ ...contact, name: contact.linkman })))
gateway.post(`${root}/addLinkman`, save)
gateway.put(`${root}/updateLinkman`, save)
gateway.delete(`${root}/deleteLinkman/:id`, asked => contacts.remove(ownOne(asked, asked.param('id')).id))

import { gateway, Refusal } from '../core'
import { suppliers } from '../materials'
import { members } from '../members'
import { servePdf } from '../pdf'
import { contactWith } from './contacts'

gateway.post('/user/leaguer/m/getMemberContactInformation', ({ me, sealed }) => {
  const { linkmanId, userId } = me && sealed
  const contact = suppliers.find(supplier => supplier.linkmanId === Number(linkmanId) && supplier.userId === Number(userId))
    ?? members.filter(({ id }) => id === Number(userId)).map(member => contactWith(member, linkmanId) ?? { phoneNumber: member.phone })[0]
  if (!contact) throw new Refusal(500, '联系人不存在')
  return { phoneNumber: contact.phoneNumber }
})

const documents = '/portal/wuxingAuthData/file'
for (const path of ['m/getUrl', 'getUrl']) gateway.get(`/portal/wuxingAuthData/${path}/:id`, asked => asked.me && `/gateway${documents}/${Number(asked.param('id'))}.pdf`)
servePdf(`${documents}/:name`, name => `Certificate ${name}`)

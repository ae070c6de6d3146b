import type { Notice, NoticeType } from '../../src/packageNews/notice/api'
import { gateway, paged } from '../core'
import { leads } from '../leads'
import { daysAgo, tradeNames } from '../materials'
import type { Member } from '../members'

type Message = Notice & { pushType: number, time: string }
const kinds: Record<number, string> = { 1: '系统通知', 2: '商机提醒', 3: '行情订阅' }

const welcome: Message = { id: 1, pushType: 1, messageTypeName: '系统通知', title: '欢迎加入岚禾通', contentIntro: '完成企业认证后，即可发布报价并查看采购商的联系方式。', time: daysAgo(90), isRead: 1, wxUrl: '/packageUser/aboutUs/index' }

/** The messages of the second sample member; he has read the older half. */
const told: Message[] = [
  { id: 2, pushType: 1, messageTypeName: '系统通知', title: '服务升级公告', contentIntro: '本周六 23:00 至次日 2:00 系统维护，期间报价暂停更新，已发布的报价不受影响。', time: daysAgo(1), isRead: 0 },
  ...leads.filter(({ kind }) => kind === 0).slice(0, 24).map(({ id, origin, material, company, day }, n): Message => ({
    id: 100 + n,
    pushType: 2,
    messageTypeName: '采购线索',
    title: `有采购商在找 ${material.tradeName} ${material.modelName}`,
    contentIntro: `${company.cityName || company.provinceName || company.countryName}的采购商正在寻找供应商，点击查看采购线索。`,
    time: day,
    isRead: n < 12 ? 0 : 1,
    wxUrl: `/packageMaterial/materialDetail/materialDetail?id=${id}&type=${origin}`,
  })),
  ...tradeNames.slice(0, 5).map(({ name }, n): Message => ({ id: 200 + n, pushType: 3, messageTypeName: '行情订阅', title: `${name} 今日参考价已更新`, contentIntro: '', time: daysAgo(n), isRead: 1 })),
]

const boxes = new Map<number, Message[]>()
function messagesOf({ id }: Member) {
  const messages = boxes.get(id) ?? structuredClone(id === 102 ? [...told, welcome] : [welcome])
  boxes.set(id, messages)
  return messages
}
/** Sends a member a message that opens a page of the app. */
export function notify(member: Member, { title, contentIntro, wxUrl }: Pick<Message, 'title' | 'contentIntro' | 'wxUrl'>) {
  const messages = messagesOf(member)
  messages.unshift({ id: 1000 + messages.length, pushType: 1, messageTypeName: '系统通知', title, contentIntro, time: daysAgo(0), isRead: 0, wxUrl })
}
export const hasUnread = (member: Member) => messagesOf(member).some(({ isRead }) => isRead === 0)

gateway.post('/member/messages/getMessageTypeList', ({ me, body }) => {
  const messages = messagesOf(me)
  const types = Object.entries(kinds).flatMap(([pushType, pushTypeName]): NoticeType[] => {
    const own = messages.filter(message => message.pushType === Number(pushType))
    return own[0] ? [{ pushType: Number(pushType), pushTypeName, unread: own.filter(({ isRead }) => isRead === 0).length, contentIntro: own[0].contentIntro || own[0].title, time: own[0].time }] : []
  })
  return paged(types, body)
})
gateway.post('/member/messages/getMessageList', ({ me, body }) => paged(messagesOf(me).filter(({ pushType }) => !body.pushType || pushType === Number(body.pushType)), body))
gateway.put('/member/messages/markAllAsRead', ({ me }) => messagesOf(me).forEach(message => (message.isRead = 1)))
gateway.put('/member/messages/setAsRead/:id', (asked) => {
  const message = messagesOf(asked.me).find(({ id }) => String(id) === asked.param('id'))
  if (message) message.isRead = 1
})

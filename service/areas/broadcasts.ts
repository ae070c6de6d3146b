import type { Broadcast, SignUp } from '../../src/packageVideo/api/broadcasts'
import { gateway, Refusal } from '../core'
import { timeText } from '../materials'
import { pictureOf } from '../pictures'
import { checkCode } from '../sms'
import { webPages } from '../webPages'

const minute = 60_000
const inMinutes = (minutes: number) => timeText(Date.now() + minutes * minute)

/** The next half hour that begins in three days and three hours. */
const outlook = Math.ceil((Date.now() + (3 * 1440 + 180) * minute) / (30 * minute)) * 30 * minute
const clock = (minutesLater: number) => timeText(outlook + minutesLater * minute).slice(11, 16)

/** `room` is its number at the live-streaming service. */
export const broadcasts: (Broadcast & { id: number, room: string })[] = [
  {
    id: 1,
    room: '860100001',
    subject: '2026 下半年聚丙烯行情展望：供需再平衡下的采购策略',
    pic: pictureOf('聚丙烯行情展望'),
    introduce: '新增产能集中释放，下游需求缓慢恢复。本场直播与您一起看清装置检修、进出口与库存的变化，并给出可操作的采购节奏。',
    lecturer: '周禾，聚烯烃分析师，从业十二年↵林岚，采购顾问，服务过三十余家注塑企业',
    process: `${clock(0)} 上半年行情回顾↵${clock(30)} 供需与成本分析↵${clock(70)} 采购策略↵${clock(90)} 在线答疑`,
    pptPic: [pictureOf('供需平衡表'), pictureOf('成本曲线')],
    startTime: timeText(outlook),
    endTime: timeText(outlook + 120 * minute),
  },
  {
    id: 2,
    room: '860100002',
    subject: '改性工程塑料在新能源汽车上的应用',
    pic: pictureOf('新能源汽车用料'),
    introduce: '从电池包到充电枪：阻燃、耐热与低析出材料怎么选。',
    lecturer: '',
    process: '材料选型↵案例分享↵在线答疑',
    pptPic: [pictureOf('电池包用料')],
    startTime: inMinutes(-30),
    endTime: inMinutes(7 * 1440),
  },
  {
    id: 3,
    room: '860100003',
    subject: '再生塑料认证入门',
    pic: pictureOf('再生塑料认证'),
    introduce: '',
    lecturer: null,
    process: null,
    pptPic: [],
    startTime: inMinutes(-2 * 1440),
    endTime: inMinutes(-2 * 1440 + 90),
  },
]

/** Finds a broadcast by its id. */
function broadcastOf(id: unknown) {
  const broadcast = broadcasts.find(broadcast => broadcast.id === Number(id))
  if (!broadcast) throw new Refusal(500, '直播不存在')
  return broadcast
}

const root = '/portal/liveStreaming'
gateway.get(`${root}/details/:id`, (asked): Broadcast => {
  const { room: _, ...broadcast } = broadcastOf(asked.param('id'))
  return broadcast
})

/** The phone numbers that have signed up, by the broadcast's id. */
const viewers = new Map<number, Set<string>>()
const viewersOf = (id: number) => viewers.get(id) ?? viewers.set(id, new Set()).get(id)!
gateway.get(`${root}/whetherToSignUp/:id/:phone`, asked => viewersOf(broadcastOf(asked.param('id')).id).has(asked.param('phone')))

/** Codes that were checked already: the sign-up sends them once more. */
const checked = new Set<string>()
gateway.post(`${root}/validateCode`, ({ body: { code, phoneNumber, token } }) => {
  try {
    checkCode(token, phoneNumber, code, 36)
  }
  catch (error) {
    throw new Refusal(3029, (error as Refusal).message)
  }
  checked.add([token, phoneNumber, code].join())
  return true
})

gateway.post(`${root}/liveApply/add`, ({ body }) => {
  const { name, company, phoneNumber, liveStreamingId, code, token } = body as SignUp
  const { id, endTime } = broadcastOf(liveStreamingId)
  if (!name || !company || !phoneNumber) throw new Refusal(500, '请填写完整的报名信息')
  if (new Date(`${endTime}+08:00`) < new Date()) throw new Refusal(500, '直播已结束')
  if (viewersOf(id).has(phoneNumber)) throw new Refusal(500, '该手机号已报名')
  if (!checked.delete([token, phoneNumber, code].join())) checkCode(token, phoneNumber, code, 36)
  viewersOf(id).add(phoneNumber)
  return true
})

webPages.get('/live/v3/lives/watch/:room', (context) => {
  const broadcast = broadcasts.find(({ room }) => room === context.req.param('room'))
  const body = broadcast ? `<h1>${broadcast.subject}</h1><video controls muted loop autoplay playsinline src="/mobile/m/video/pellets.webm"></video>` : '<h1>直播间不存在</h1>'
  return context.html(`<!DOCTYPE html><html lang="zh-CN"><meta charset="UTF-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>直播间</title><style>body{margin:0;background:#1f2733;color:#fff;font:16px/1.6 sans-serif}h1{font-size:18px;padding:0 16px}video{width:100%}</style>${body}</html>`)
})

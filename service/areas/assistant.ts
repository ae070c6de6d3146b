import { Readable } from 'node:stream'
import { setTimeout as pause } from 'node:timers/promises'
import type { Sent, StoredExchange } from '../../src/packageNews/newAi/conversation'
import { eventsOf } from '../answers'
import { type Asked, gateway, paged, Refusal } from '../core'
import { timeText } from '../materials'
import { memberOf } from '../members'

interface Session { id: string, memberId: number, exchanges: (StoredExchange & { createTime: string })[] }

let ids = 880000
/** The newest first. */
const sessions: Session[] = []

function open(memberId: number) {
  // A session without questions is used again.
  const unused = sessions.find(session => session.memberId === memberId && !session.exchanges.length)
  const session = unused ?? { id: String(++ids), memberId, exchanges: [] }
  if (!unused) sessions.unshift(session)
  return session
}

const textOf = (events: Sent[], kind: string) => events.filter(({ type }) => type === kind).map(({ v }) => v).join('')

/** Stores the part of an answer that was sent. */
function keep(session: Session, question: string, events: Sent[], at = Date.now()) {
  session.exchanges.unshift({
    id: ++ids,
    question,
    content: textOf(events, 'content'),
    think: textOf(events, 'reasoning'),
    contentJson: JSON.stringify(events.filter(({ type }) => type?.startsWith('tool'))),
    userConfirm: 0,
    createTime: timeText(at),
  })
  return ids
}

const seeds: [days: number, question: string][] = [[70, '塑料助剂怎么在平台上发布？'], [12, '哪里有 ABS 供应商'], [3, 'PA66 注塑前要干燥多久，温度多少合适？'], [0, '哪里有 PC/ABS 供应商，要求阻燃 V0，苏州附近能送货']]
for (const memberId of [101, 102]) {
  for (const [days, question] of seeds) keep(open(memberId), question, eventsOf(question, days === 3, `http://127.0.0.1:${process.env.PORT || 5180}`), Date.now() - days * 86_400_000)
}

const own = ({ me }: Asked) => sessions.filter(({ memberId }) => memberId === me.id)

function remove(unwanted: Session[]) {
  for (const session of unwanted) sessions.splice(sessions.indexOf(session), 1)
}

function exchangeOf(asked: Asked, id: unknown) {
  const exchange = own(asked).flatMap(({ exchanges }) => exchanges).find(exchange => String(exchange.id) === String(id))
  if (!exchange) throw new Refusal(500, '回答不存在')
  return exchange
}

const greeting = `您好，我是 **Orvane AI助手**。可以问我塑料原料的价格、供应商和加工工艺，例如：

- PP 今天多少钱？
- 哪里有 ABS 供应商？
- PA66 注塑前怎么干燥？`

const root = '/search/agent/ai'
gateway.get(`${root}/getAiInit`, () => ({ greetingStr: greeting }))
gateway.get(`${root}/getSessionId`, ({ me }) => open(me.id).id)
gateway.get(`${root}/addSession`, ({ me }) => open(me.id).id)
/** A session is called after its first question. */
gateway.post(`${root}/getUserHistorySession`, asked => paged(own(asked).flatMap(({ id, exchanges }) => exchanges.slice(-1).map(({ question, createTime }) => ({ sessionId: id, question, createTime }))), asked.body))
gateway.post(`${root}/getUserAnswerHistory`, asked => paged(own(asked).find(({ id }) => id === String(asked.body.sessionId))?.exchanges ?? [], asked.body))
gateway.delete(`${root}/deleteAllSession`, asked => remove(own(asked)))
gateway.post(`${root}/deleteBySessionIds`, asked => remove(own(asked).filter(({ id }) => asked.body.includes(id))))
gateway.put(`${root}/aiFeedBackCorrect`, (asked) => {
  exchangeOf(asked, asked.query('historyId')).userConfirm = 1
})
gateway.post(`${root}/aiFeedBack`, (asked) => {
  exchangeOf(asked, asked.body.historyId).userConfirm = 2
})

/** Splits thoughts and texts into small pieces, as an assistant sends them. Those of a long report are larger, so that it ends within half a minute. */
function piecesOf(event: Sent, length: number): Sent[] {
  if (event.type !== 'reasoning' && event.type !== 'content') return [event]
  return (String(event.v).match(new RegExp(`.{1,${length}}`, 'gsu')) ?? []).map(v => ({ ...event, v }))
}

/** Sends an answer about as fast as a person reads. For tests, a question with 失败 gets an error, and one with 断网 breaks the connection. */
async function* answer(session: Session, question: string, thinks: boolean, site: string): AsyncGenerator<object> {
  const cited = session.exchanges.flatMap(({ contentJson }) => JSON.parse(contentJson!) as Sent[]).flatMap(({ output }) => output ?? []).length
  const events = eventsOf(question, thinks, site, cited)
  const length = Math.max(3, Math.ceil(textOf(events, 'content').length / 400))
  const sent: Sent[] = []
  let id = 0
  try {
    await pause(400)
    for (const event of events.flatMap(event => piecesOf(event, length))) {
      if (sent.length > 8 && question.includes('失败')) return yield { type: 'error', msg: '服务繁忙，请稍后再试' }
      if (sent.length > 20 && question.includes('断网')) throw new Error('The connection breaks, as it was asked to.')
      sent.push(event)
      yield event
      await pause(event.type === 'tool_start' ? 600 : 60)
    }
  }
  finally {
    // Stores the part that was sent also when the person stops the answer: he finds it in the history.
    id = keep(session, question, sent)
  }
  yield { type: 'id', v: id }
}

/** Cuts the events anywhere, even within a character, as a real network does. */
async function* ragged(events: AsyncIterable<object>) {
  let held = Buffer.alloc(0)
  for await (const event of events) {
    const bytes = Buffer.concat([held, Buffer.from(`data: ${JSON.stringify(event)}\n\n`)])
    yield bytes.subarray(0, -9)
    held = bytes.subarray(-9)
  }
  yield held
}

gateway.app.post(`${root}/getAiResult`, async (context) => {
  const { question, sessionId, useThink } = await context.req.json()
  const headers = { 'content-type': 'text/event-stream; charset=utf-8' }
  const member = memberOf(context.req.header('authorization'))
  if (!member) return context.body('data: 未登录或登录超时\n\ndata: [end]\n\n', 200, headers)
  const session = sessions.find(({ id, memberId }) => id === String(sessionId) && memberId === member.id) ?? open(member.id)
  const events = answer(session, question, useThink === 1, new URL(context.req.url).origin)
  return context.body(Readable.toWeb(Readable.from(ragged(events))) as ReadableStream, 200, headers)
})

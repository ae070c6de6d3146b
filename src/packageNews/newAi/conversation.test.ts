import { describe, expect, it } from 'vitest'
import { type Answer, apply, type ChatEvent, type Conversation, getQuoteIcons, isBusy, noConversation, type Sent, type StoredExchange, thinkingTitle } from './conversation'

const ask = (id = 1, question = '问'): ChatEvent => ({ type: 'ask', id, question })
const open = (id = 1): ChatEvent => ({ type: 'open', id })
const send = (data: Sent | string | number, id = 1): ChatEvent => ({ type: 'message', id, data: typeof data === 'string' ? data : JSON.stringify(data) })
const think = (v: string) => send({ type: 'reasoning', v })
const say = (v: string, id = 1) => send({ type: 'content', v }, id)
const finish = (id = 1): ChatEvent => ({ type: 'finish', id })
const error = (id = 1): ChatEvent => ({ type: 'error', id })
const stop: ChatEvent = { type: 'stop' }
const clear: ChatEvent = { type: 'clear' }
const restore = (...records: StoredExchange[]): ChatEvent => ({ type: 'restore', records, known: 0 })

const after = (...events: ChatEvent[]) => events.reduce(apply, noConversation)
const last = (chat: Conversation) => chat.messages.at(-1) as Answer

/** What stands on the page: questions, answers, thoughts under their title. */
const seen = ({ messages }: Conversation) => messages.flatMap(message => message.role === 'user'
  ? `问：${message.msg}`
  : [...message.thinkingContent ? [`${thinkingTitle(message)}：${message.thinkingContent}`] : [], ...message.msg ? [message.msg] : []])
/** The page's marks: an answer comes, one is waited for, answers can be rated. */
const marks = ({ showStop, showLoading, aiReplyCompleted }: Conversation) => [showStop && '停止', showLoading && '等待', aiReplyCompleted && '完成'].filter(Boolean).join()

const lost = '网络不稳定，请稍后再提问！'
const deepThink: ChatEvent = { type: 'deepThink' }

describe('a conversation', () => {
  it.each<[string, ChatEvent[], string[], string]>([
    ['a question that waits', [ask()], ['问：问'], '等待'],
    ['an answer that has begun', [ask(), open(), say('P'), say('P 涨')], ['问：问', 'PP 涨'], '停止'],
    ['an answer that is complete', [ask(), open(), say('涨'), finish()], ['问：问', '涨'], '完成'],
    ['thoughts', [ask(), open(), think('先查'), think('价格')], ['问：问', '思考中...：先查价格'], '停止'],
    ['thoughts that led to an answer', [ask(), open(), think('先查'), say('涨'), finish()], ['问：问', '✅ 已思考：先查', '涨'], '完成'],
    ['thoughts without an answer', [ask(), open(), think('先查'), finish()], ['问：问', '✅ 已思考：先查'], '完成'],
    ['deep thoughts', [deepThink, ask(), open(), think('先'), think('查'), say('涨'), finish()], ['问：问', '思考过程：先查', '涨'], '完成'],
    ['an older answer of bare text', [ask(), open(), send('PP '), send(''), send('涨'), send('[end]'), finish(), ask(2), open(2), send('跌', 2)], ['问：问', 'PP 涨', '问：问', '跌'], '停止'],
    ['an older answer after one that broke off', [ask(), open(), send('涨'), error(), ask(2), open(2), send('跌', 2), finish(2)], ['问：问', '涨', lost, '问：问', '跌'], '完成'],
    ['a failure of the service', [ask(), open(), think('先查'), send({ type: 'error', msg: '服务繁忙' })], ['问：问', '思考中断：先查', '服务繁忙'], ''],
    ['the end after it', [ask(), open(), send({ type: 'error' }), finish()], ['问：问', lost], '完成'],
    ['a connection that breaks', [ask(), open(), think('先查'), error()], ['问：问', '思考中断：先查', lost], '完成'],
    ['a connection that never opens', [ask(), error()], ['问：问', lost], '完成'],
    ['a stop', [ask(), open(), think('先查'), stop], ['问：问', '思考中断：先查'], '完成'],
    ['what comes after a stop', [ask(), open(), say('涨'), stop, say('了'), error()], ['问：问', '涨'], '完成'],
    ['a failure of the answer after a stopped one', [ask(), open(), stop, finish(), ask(2), open(2), error(2)], ['问：问', '问：问', lost], '完成'],
    ['a stop of nothing', [ask(), open(), say('涨'), finish(), stop], ['问：问', '涨'], '完成'],
    ['a second question while the first waits', [ask(), ask(2, '又'), open(), say('涨')], ['问：问', '涨'], '停止'],
    ['a second question during the answer', [ask(), open(), ask(2, '又'), say('涨')], ['问：问', '涨'], '停止'],
    ['another session meanwhile', [ask(), open(), say('涨'), clear, restore({ id: 5, question: '旧', content: '答' }), say('了'), finish()], ['问：旧', '答'], '完成'],
    ['a question there while the former answer still comes', [ask(), open(), clear, ask(2, '新'), open(2), say('涨', 1), error(1), say('跌', 2)], ['问：新', '跌'], '停止'],
    ['a late history, after a question', [ask(), restore({ id: 5, question: '旧' }), open(), say('涨')], ['问：旧', '问：问', '涨'], '停止'],
    ['a late history, after the answer', [ask(), open(), say('涨'), finish(), restore({ id: 5, question: '旧' })], ['问：旧', '问：问', '涨'], '完成'],
    ['the history of what stands there', [ask(), open(), say('涨'), finish(), { type: 'restore', records: [{ id: 5, question: '问', content: '涨' }], known: 2 }], ['问：问', '涨'], '完成'],
    ['an empty history', [ask(), open(), say('涨'), finish(), restore()], ['问：问', '涨'], '完成'],
  ])('shows %s', (_, events, lines, flags) => {
    const chat = after(...events)
    expect(seen(chat)).toEqual(lines)
    expect(marks(chat)).toBe(flags)
  })

  it('takes a question again after a failure of the service', () => {
    expect(isBusy(after(ask(), open(), send({ type: 'error' })))).toBe(false)
  })

  it.each([
    ['told', send({ type: 'id', v: 'a7' }), 'a7'],
    ['bare, longer than a number can be', send('1234567890123456789'), '1234567890123456789'],
    ['not in other data', send([7] as Sent), ''],
    ['not in nothing', send('null'), ''],
  ])('knows the id of an answer: %s', (_, event, id) => expect(last(after(ask(), open(), event)).historyId).toBe(id))

  it('ends one tool at a time, the first first', () => {
    const start = (name: string) => send({ type: 'tool_start', name })
    const chat = after(ask(), open(), start('web_search'), start('web_search'), start('新工具'), send({ type: 'tool_end', name: 'web_search' }))
    const calls = (chat: Conversation) => last(chat).toolCalls.map(({ label, status }) => `${label} ${status}`)
    expect(calls(chat)).toEqual(['联网查询 complete', '联网查询 running', '新工具 running'])
    expect(calls(apply(chat, stop))).toEqual(['联网查询 complete'])
  })

  it('keeps the first web page for each number, and only such as can be opened', () => {
    const found = (...output: Sent['output'] & {}) => send({ type: 'tool_end', name: 'web_search', output })
    const { quoteLinks } = after(
      ask(), open(),
      found({ url: 'https://a.cn/1', site_index: 1, site_icon: 'i' }, { site_index: 2 }, { url: 'javascript:x()', site_index: 3 }),
      found({ url: 'https://a.cn/9', site_index: 1 }, { url: 'https://a.cn/12', site_index: 12, site_icon: 'i' }, { url: 'https://a.cn/3', site_index: 3 }),
    )
    expect(quoteLinks.map(({ url }) => url)).toEqual(['https://a.cn/1', 'https://a.cn/12', 'https://a.cn/3'])
    expect(getQuoteIcons('涨[12]，跌[3][4]', quoteLinks).map(({ site_index }) => site_index)).toEqual([12])
  })

  it('comes back from the service\'s records', () => {
    const tools = JSON.stringify([null, { type: 'tool_end', output: [{ url: 'https://a.cn/1', site_index: 1 }] }])
    const chat = after(restore(
      { id: 3, question: ' ', content: '三', think: '想', contentJson: '{"', userConfirm: 2 },
      { id: 2, question: '二', content: '', contentJson: tools },
      { id: 1, question: '一', content: '答[1]' },
    ))
    expect(seen(chat)).toEqual(['问：一', '答[1]', '问：二', '✅ 已思考：想', '三'])
    expect(chat).toMatchObject({ showHello: false, quoteLinks: [{ site_index: 1 }] })
    expect(last(chat)).toMatchObject({ historyId: 3, userConfirm: 2, thinkingExpanded: true })
    expect(last(apply(chat, { type: 'rate', historyId: 3, userConfirm: 1 })).userConfirm).toBe(1)
  })
})

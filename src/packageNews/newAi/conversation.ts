import type { StreamEvent } from '@/platform/EventStream.vue'

/** A web page that a tool of the service has found. Answers cite it by its number in square brackets. */
export interface Source { url: string, site_index: number, site_icon?: string, site_name?: string, title?: string, snippet?: string }
interface ToolCall { name: string, label: string, status: 'running' | 'complete', input: object }

interface Question { role: 'user', msg: string, createTime?: string | number }
export interface Answer {
  role: 'ai'
  /** Markdown. */
  msg: string
  /** Empty until the service has sent it. */
  historyId: string | number
  /** The member's rating; 0: none, 1: correct, 2: wrong. */
  userConfirm: number
  thinkingContent: string
  thinkingStarted: boolean
  isThinking: boolean
  thinkingCompleted: boolean
  thinkingInterrupted: boolean
  thinkingExpanded: boolean
  toolCalls: ToolCall[]
  createTime?: string | number
}
type Message = Question | Answer

export interface Conversation {
  /** The oldest first. The answer that is coming in is the last. */
  messages: Message[]
  /** The id of the question that is being answered, or 0. Events of any other question come too late and are ignored. */
  exchange: number
  /** An answer is coming in. */
  showStop: boolean
  /** A question waits for its answer to begin. */
  showLoading: boolean
  /** Answers can be copied and rated. */
  aiReplyCompleted: boolean
  /** Shows the greeting of a new conversation. */
  showHello: boolean
  deepThinkActive: boolean
  quoteLinks: Source[]
}

/** A question with its answer, as the service keeps them. */
export interface StoredExchange {
  id: string | number
  question?: string | null
  content?: string | null
  think?: string | null
  /** The events of the answer. */
  contentJson?: string | null
  userConfirm?: number | null
  createTime?: string | number
}

/** One event of an answer. */
export interface Sent { type?: string, v?: string | number, msg?: string, name?: string, input?: object, output?: Partial<Source>[] }

export type ChatEvent = StreamEvent
  | { type: 'ask', id: number, question: string }
  | { type: 'stop' | 'clear' | 'deepThink' }
  /** `known`: how many messages there were when the records were asked for. */
  | { type: 'restore', records: StoredExchange[], known: number }
  | { type: 'unfold', at: number }
  | { type: 'rate', historyId: string | number, userConfirm: number }

export const noConversation: Conversation = {
  messages: [],
  exchange: 0,
  showStop: false,
  showLoading: false,
  aiReplyCompleted: false,
  showHello: true,
  deepThinkActive: false,
  quoteLinks: [],
}

const tools: Record<string, string> = {
  query_plastic_price: '价格查询',
  search_plastic_compare: '查找替代材料',
  search_help_documents: '平台帮助',
  search_plastic_materials: '材料查询',
  search_suppliers: '供应商查询',
  web_search: '联网查询',
}

/** True while a question waits or is being answered: no other can be sent. */
export const isBusy = ({ showStop, showLoading }: Conversation) => showStop || showLoading

/** Gives the conversation after an event. */
export function apply(chat: Conversation, event: ChatEvent): Conversation {
  switch (event.type) {
    case 'ask':
      return isBusy(chat) ? chat : { ...add(chat, { role: 'user', msg: event.question }), exchange: event.id, showLoading: true }
    case 'stop':
      return chat.exchange ? end(change(chat, { isThinking: false, thinkingInterrupted: true })) : chat
    case 'clear':
      return { ...noConversation, deepThinkActive: chat.deepThinkActive }
    case 'restore':
      return restore(chat, event.records, event.known)
    case 'deepThink':
      return { ...chat, deepThinkActive: !chat.deepThinkActive }
    case 'unfold':
      return changeAnswers(chat, (answer, at) => at === event.at && { thinkingExpanded: !answer.thinkingExpanded })
    case 'rate':
      return changeAnswers(chat, ({ historyId }) => historyId === event.historyId && { userConfirm: event.userConfirm })
  }
  if (event.id !== chat.exchange) return chat
  switch (event.type) {
    case 'open': return begin(chat)
    case 'message': return take(chat, event.data)
    case 'error': return fail(chat)
    case 'finish': return end(last(chat)?.isThinking ? endThinking(chat) : chat)
  }
}

const answer = (fields: Partial<Answer>): Answer => ({
  role: 'ai',
  msg: '',
  historyId: '',
  userConfirm: 0,
  thinkingContent: '',
  thinkingStarted: false,
  isThinking: false,
  thinkingCompleted: false,
  thinkingInterrupted: false,
  thinkingExpanded: true,
  toolCalls: [],
  ...fields,
})

const add = (chat: Conversation, message: Message): Conversation => ({ ...chat, messages: [...chat.messages, message] })

/** The last message, if it is an answer: the one that is coming in. */
function last({ messages }: Conversation) {
  const message = messages[messages.length - 1]
  return message?.role === 'ai' ? message : undefined
}

function change(chat: Conversation, fields: Partial<Answer>): Conversation {
  const current = last(chat)
  return current ? { ...chat, messages: [...chat.messages.slice(0, -1), { ...current, ...fields }] } : chat
}

const changeAnswers = (chat: Conversation, fields: (answer: Answer, at: number) => Partial<Answer> | false): Conversation => ({
  ...chat,
  messages: chat.messages.map((message, at) => message.role === 'ai' ? { ...message, ...fields(message, at) } : message),
})

/** Ends the exchange. Tools that still run are removed, since no event will end them. */
const end = (chat: Conversation): Conversation => ({
  ...changeAnswers(chat, ({ toolCalls }) => ({ toolCalls: toolCalls.filter(({ status }) => status === 'complete') })),
  exchange: 0,
  showStop: false,
  showLoading: false,
  aiReplyCompleted: true,
})

const begin = (chat: Conversation) => add({ ...chat, showStop: true }, answer({ thinkingStarted: chat.deepThinkActive }))

const endThinking = (chat: Conversation) => change(chat, { isThinking: false, thinkingCompleted: true })
const interruptThinking = (chat: Conversation) => last(chat)?.thinkingStarted ? change(chat, { isThinking: false, thinkingInterrupted: true }) : chat

const unstable = '网络不稳定，请稍后再提问！'
const fail = (chat: Conversation) => add(end(interruptThinking(chat)), answer({ msg: unstable }))

function take(given: Conversation, data: string): Conversation {
  const chat = { ...given, aiReplyCompleted: false, showLoading: false }
  const { msg = '', thinkingContent = '', thinkingStarted = false, isThinking = false, toolCalls = [] } = last(chat) ?? {}
  const sent = read(data)
  // Older answers come as bare text and end with a mark.
  if (sent === undefined) return data === '[end]' ? chat : change(chat, { msg: msg + data })
  // A bare number or text is the id under which the answer is kept. It stays a text: it may be too long for a number.
  if (typeof sent !== 'object') return change(chat, { historyId: data })
  const { type, v = '', name = '', input = {}, output } = sent
  switch (type) {
    case 'reasoning':
      return change(chat, { thinkingContent: thinkingContent + v, ...!thinkingStarted && { thinkingStarted: true, isThinking: true, thinkingExpanded: true } })
    case 'content':
      return change(isThinking ? endThinking(chat) : chat, { msg: msg + v })
    case 'tool_start':
      return change(chat, { toolCalls: [...toolCalls, { name, label: tools[name] ?? name, status: 'running', input }] })
    case 'tool_end': {
      const ended = toolCalls.find(call => call.name === name && call.status === 'running')
      const calls = toolCalls.map(call => call === ended ? { ...call, status: 'complete' as const } : call)
      return { ...change(chat, { toolCalls: calls }), quoteLinks: withSources(chat.quoteLinks, output) }
    }
    case 'id':
      return change(chat, { historyId: v })
    case 'error':
      return { ...add(interruptThinking(chat), answer({ msg: sent.msg || unstable })), showStop: false }
    default:
      return chat
  }
}

/** Parses JSON; undefined for any other text. */
function read(data: string): Sent | string | number | undefined {
  try {
    const value = JSON.parse(data)
    return value === null || typeof value === 'boolean' ? {} : value
  }
  catch {
    return undefined
  }
}

/**
 * Adds the sources that a tool has found. A number stays with its first source. Sources without a web address are left out: they can't be
 * opened.
 */
function withSources(known: Source[], found: unknown): Source[] {
  if (!Array.isArray(found)) return known
  return found.reduce((sources: Source[], source: Source) => {
    const isNew = /^https?:\/\//i.test(source?.url) && !sources.some(({ site_index }) => site_index === source.site_index)
    return isNew ? [...sources, source] : sources
  }, known)
}

/** Puts stored exchanges into the conversation. Messages added while they loaded stay below them. */
function restore(chat: Conversation, records: StoredExchange[], known: number): Conversation {
  if (!records.length) return chat
  const exchanges = [...records].reverse()
  return {
    ...chat,
    messages: [...exchanges.flatMap(messagesOf), ...chat.messages.slice(known)],
    quoteLinks: exchanges.flatMap(eventsOf).reduce((links, { type, output }) => type === 'tool_end' ? withSources(links, output) : links, chat.quoteLinks),
    showHello: false,
    aiReplyCompleted: !chat.exchange || chat.aiReplyCompleted,
  }
}

function messagesOf({ id, question, content, think, userConfirm, createTime }: StoredExchange) {
  const messages: Message[] = []
  const hasThought = Boolean(think?.trim())
  const thoughts = { thinkingContent: think ?? '', thinkingStarted: hasThought, thinkingCompleted: hasThought }
  if (question?.trim()) messages.push({ role: 'user', msg: question, createTime })
  if (content?.trim()) messages.push(answer({ msg: content, historyId: id, userConfirm: userConfirm ?? 0, createTime, ...thoughts }))
  return messages
}

function eventsOf({ contentJson }: StoredExchange): Sent[] {
  const events = read(contentJson || '[]')
  return Array.isArray(events) ? events.filter(Boolean) : []
}

/** The title above an answer's thoughts. */
export function thinkingTitle({ thinkingInterrupted, isThinking, thinkingCompleted }: Answer) {
  if (thinkingInterrupted) return '思考中断'
  if (isThinking) return '思考中...'
  return thinkingCompleted ? '✅ 已思考' : '思考过程'
}

/** The cited sources that have an icon. */
export function getQuoteIcons(text: string, sources: Source[]) {
  const cited = new Set([...text.matchAll(/\[(\d+)\]/g)].map(([, number]) => Number(number)))
  return sources.filter(({ site_index, site_icon }) => site_icon && cited.has(site_index))
}

import { type Context, Hono } from 'hono'
import { decipher } from '../src/core/aes'
import type { PageReply } from '../src/core/request'
import { has, isApproved, type Member, memberOf, type Right } from './members'

/** Throw this to refuse a request: a reply code other than 200, with its text. */
export class Refusal extends Error {
  constructor(readonly code: number, message = '', readonly data: unknown = null) {
    super(message)
  }
}

/** The request that an operation answers. */
export class Asked {
  constructor(readonly context: Context, readonly body: any) {}

  /** The member who asks; refuses a visitor. So an operation for members needs no other check than to read this. */
  get me(): Member {
    const member = this.visitor
    if (!member) throw new Refusal(8011, '请先登录')
    return member
  }

  get session() {
    return this.context.req.header('authorization') ?? ''
  }

  /** The member who asks, or undefined for a visitor. */
  get visitor(): Member | undefined {
    return memberOf(this.session)
  }

  /** The member who asks; refuses one who hasn't bought `right`. */
  entitled(right: Right): Member {
    if (!has(this.me, right)) throw new Refusal(8001, '该功能仅限会员使用，开通会员即可解锁。')
    return this.me
  }

  /** The member who asks; refuses one whose company may not publish. */
  get seller(): Member {
    if (!isApproved(this.me)) throw new Refusal(500, '您的企业资料未审核通过，无法报价，请联系客服。')
    return this.me
  }

  /** The deciphered parameters in the body's `data`. */
  get sealed() {
    return unsealed(this.body.data)
  }

  param(name: string) {
    return this.context.req.param(name) ?? ''
  }

  query(name: string) {
    return this.context.req.query(name) ?? ''
  }
}

/** Deciphers parameters from the app; gives an empty record if it can't. */
export function unsealed(hex?: string): any {
  const { VITE_AES_TEXT_KEY = '', VITE_AES_IV = '' } = process.env
  return JSON.parse(decipher(String(hex), VITE_AES_TEXT_KEY, VITE_AES_IV) || '{}')
}

type Operation = (asked: Asked) => unknown
type Verb = 'get' | 'post' | 'put' | 'delete'

async function bodyOf(context: Context) {
  if (context.req.method === 'GET') return {}
  const text = await context.req.text()
  if (context.req.header('content-type')?.includes('form-urlencoded')) return Object.fromEntries(new URLSearchParams(text))
  return text ? JSON.parse(text) : {}
}

/** The API gateway. An operation returns its data or throws a `Refusal`; both become a reply with `code`, `msg` and `data` here. */
class Gateway {
  readonly app = new Hono()
  get = this.verb('get')
  post = this.verb('post')
  put = this.verb('put')
  delete = this.verb('delete')

  private verb(verb: Verb) {
    return (path: string, operation: Operation) => {
      this.app[verb](path, async (context) => {
        try {
          const data = await operation(new Asked(context, await bodyOf(context)))
          return context.json({ code: 200, msg: '操作成功', data: data ?? null })
        }
        catch (error) {
          if (!(error instanceof Refusal)) throw error
          return context.json({ code: error.code, msg: error.message, data: error.data })
        }
      })
    }
  }
}
export const gateway = new Gateway()

type ServletOperation = (query: Record<string, string>, member?: Member) => unknown
const servlets = new Map<string, ServletOperation>()

/** Adds an operation of the older servlet. It returns its data, or a whole reply with `success`, or throws a `Refusal`. */
export function servlet(type: number | string, operation: ServletOperation) {
  servlets.set(String(type), operation)
}

/** For servlet operations that need a member: refuses a visitor. */
export function signedIn(member?: Member): Member {
  if (!member) throw new Refusal(-1, '登录过期')
  return member
}

export async function answerServlet(context: Context) {
  const query = { ...context.req.query(), ...await bodyOf(context) as Record<string, string> }
  const operation = servlets.get(query.type ?? '')
  if (!operation) {
    console.log(`No servlet operation ${query.type}`)
    return context.json({ success: '0', desc: `没有此操作：${query.type}`, data: null })
  }
  try {
    const data = await operation(query, memberOf(query.sessionid || context.req.header('authorization')))
    return context.json(data && typeof data === 'object' && 'success' in data ? data : { success: '1', desc: '', data: data ?? null })
  }
  catch (error) {
    if (!(error instanceof Refusal)) throw error
    return context.json({ success: String(error.code), desc: error.message, data: null })
  }
}

/** Gives the page of the rows that `currentPage` and `size` ask for. */
export function paged<T>(rows: T[], { currentPage = 1, size = 20 }: { currentPage?: number | string, size?: number | string } = {}): PageReply<T> {
  const [page, length] = [Number(currentPage) || 1, Number(size) || 20]
  return { records: rows.slice((page - 1) * length, page * length), total: rows.length, current: page, pages: Math.ceil(rows.length / length) }
}

/** The rows that have the keyword in one of the fields; letter case doesn't count. */
export function matching<T extends object>(rows: T[], keyword: unknown, ...fields: (keyof T)[]) {
  const word = String(keyword ?? '').trim().toLowerCase()
  return word ? rows.filter(row => fields.some(field => String(row[field] ?? '').toLowerCase().includes(word))) : rows
}

/** True if the text contains every word of the keyword; letter case doesn't count. */
export function saysAll(text: string, keyword: unknown) {
  const said = text.toLowerCase()
  return String(keyword ?? '').toLowerCase().split(/\s+/).every(word => said.includes(word))
}

/** True if the value matches the filter `wanted`; an empty filter matches everything. */
export const fits = (wanted: unknown, value: unknown) => wanted == null || wanted === '' || String(wanted) === String(value)

/** The first row with each value of `key`. */
export const unique = <T>(rows: T[], key: keyof T) => rows.filter((row, at) => rows.findIndex(other => other[key] === row[key]) === at)
/** The trade names that occur in the rows, for a filter. */
export const tradeNamesOf = (rows: { tradeNameId?: unknown, tradeName?: string | null }[]) =>
  unique(rows, 'tradeNameId').map(({ tradeNameId, tradeName }) => ({ id: tradeNameId, name: tradeName }))

/** A store of records that can be found, saved and deleted. */
export function resource<T extends { id: number }>(seed: T[] = []) {
  const rows = [...seed]
  return {
    rows,
    find(id: unknown): T {
      const row = rows.find(row => row.id === Number(id))
      if (!row) throw new Refusal(500, '记录不存在')
      return row
    },
    /** Adds a record, or changes the one with its id. Give all fields, so that none is forgotten. */
    save(record: Omit<T, 'id'> & { id?: number }): T {
      if (record.id) return Object.assign(this.find(record.id), record)
      const added = { ...record, id: Math.max(0, ...rows.map(row => row.id)) + 1 } as T
      rows.unshift(added)
      return added
    },
    remove(id: unknown) {
      rows.splice(rows.indexOf(this.find(id)), 1)
    },
  }
}

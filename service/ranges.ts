import type { Context } from 'hono'

/** Sends a file, or the part of it that a player asks for, for instance when the person skips in a film. */
export function sendRange(context: Context, file: ArrayBuffer | Uint8Array, headers: Record<string, string>) {
  const bytes = new Uint8Array(file)
  const [, from = '', to = ''] = /^bytes=(\d*)-(\d*)$/.exec(context.req.header('range') ?? '') ?? []
  const all = { ...headers, 'accept-ranges': 'bytes' }
  if (!from && !to) return context.body(bytes, 200, all)
  // "-500" asks for the last 500 bytes.
  const start = from ? Number(from) : Math.max(0, bytes.length - Number(to))
  const end = Math.min(from && to ? Number(to) : Infinity, bytes.length - 1)
  if (start > end) return context.body(null, 416, { 'content-range': `bytes */${bytes.length}` })
  return context.body(bytes.slice(start, end + 1), 206, { ...all, 'content-range': `bytes ${start}-${end}/${bytes.length}` })
}

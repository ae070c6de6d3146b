import { Failure } from './failure'

/**
 * The path of a server's operation: pathTo`${root}/getDetails/${id}`. Values are encoded, since an id may come from a link that
 * anybody can write; only what a path begins with, like `root`, stands as it is.
 */
export const pathTo = ([start = '', ...texts]: TemplateStringsArray, ...values: (string | number | undefined)[]) =>
  texts.reduce((path, text, at) => path + (path ? encodeURIComponent(String(values[at])) : values[at]) + text, start)

/** Refuses an address that leads out of its place: it would ask for something else, in the member's name. */
export function checkPath(address: string) {
  const path = address.split('?')[0]!.replace(/%([0-7][\da-f])/gi, (_, code) => String.fromCharCode(parseInt(code, 16)))
  // Browsers drop control characters and take "\" for "/"; some servers drop what follows ";".
  if (/[\0-\x1F\x7F]|[/\\]\.{1,2}(?:[/\\;]|$)/.test(path)) throw new Failure('链接有误')
}

import { Failure } from './failure'

/**
 * Builds the path of a server's operation: pathTo`${root}/getDetails/${id}`. Values are encoded, since an id may come from a link
 * that anybody can write. Only a value at the very start, like `root`, isn't.
 */
export const pathTo = ([start = '', ...texts]: TemplateStringsArray, ...values: (string | number | undefined)[]) =>
  texts.reduce((path, text, at) => path + (path ? encodeURIComponent(String(values[at])) : values[at]) + text, start)

/** Throws if a path contains "..": it would reach another operation, in the member's name. */
export function checkPath(address: string) {
  const path = address.split('?')[0]!.replace(/%([0-7][\da-f])/gi, (_, code) => String.fromCharCode(parseInt(code, 16)))
  // Browsers drop control characters and take "\" for "/"; some servers drop what follows ";".
  if (/[\0-\x1F\x7F]|[/\\]\.{1,2}(?:[/\\;]|$)/.test(path)) throw new Failure('链接有误')
}

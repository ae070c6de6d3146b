import { baseUrl, cplyUrl, newBaseUrl } from '@/core/endpointBases'
import { dataOf, type Headers, send } from '@/core/request'
import { namedOf, recordsOf } from '@/utils/records'

export interface Word { name: string, count?: number | string | null }

/** Asks without the member's session: these words are the same for everybody. */
const ask = async (url: string, query: object, headers: Headers = {}) => dataOf(await send(url, query, 'GET', headers))
const menu = async (url: string) => namedOf<Word>(await ask(url, {}, { 'content-type': 'application/x-www-form-urlencoded' }))

type Block = 'pm' | 'cply' | 'tx'
export type FrequentWords = { [B in Block as `${B}_num`]?: number | string } & { [B in Block as `${B}_list`]?: Word[] }

/** The most searched words of each kind, and how many words each kind has. */
export const getFrequentWords = async () => (await ask(baseUrl, { type: 731 }) ?? {}) as FrequentWords

/** The kinds of words by which modified plastics can be searched; `all` loads every word of a kind. */
export const wordKinds = [
  {
    type: '701',
    block: 'pm',
    name: '品名',
    /** Query fields that tell the result page which kind of word it gets. */
    mark: { flag: 1, if_pm: 1, name: 'pm' },
    all: async () => namedOf<Word>(recordsOf<{ pm_name: string }>(await ask(baseUrl, { type: 701 })).map(({ pm_name: name }) => ({ name }))),
  },
  { type: '718', block: 'cply', name: '典型应用', mark: { flag: 5, if_pm: 0, name: 'cply' }, all: () => menu(cplyUrl) },
  { type: '732', block: 'tx', name: '材料特性', mark: { flag: 4, if_pm: 0, name: 'tx' }, all: () => menu(`${newBaseUrl}/core/gxTxuse/menu`) },
] as const
export const typed = { flag: 1, if_pm: 0, name: 'search' }

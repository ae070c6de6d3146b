import { handBack, openPage, type Query } from '@/core/route'

const searches = {
  all: 'packagePublic/search/search',
  modified: 'packageGxsl/gxsearch/gxsearch',
  grades: 'packageWxb/wxbSearch/wxbSearch',
  news: 'packageNews/search/index',
}

/** Lets the person change a list's keyword: goes back to the search page that has opened the list, or opens a new one. */
export function changeKeyword(keyword: string, search: keyof typeof searches = 'all', query: Query = {}) {
  const below = getCurrentPages().at(-2)?.route ?? ''
  if (Object.values(searches).includes(below)) handBack({ inputval: keyword })
  else openPage(searches[search], query)
}

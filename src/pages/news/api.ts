import type { Exhibition } from '@/component/article/exhibitionList/exhibitionList.vue'
import type { Article } from '@/component/article/newsList/newsList.vue'
import { http } from '@/core/http'
import type { PageReply } from '@/core/request'

interface Category { id: number | string, name: string }
export interface BlogMenuNode extends Category { children?: Category[] | null }
interface ArticleQuery { oneId?: Category['id'], twoId?: Category['id'] }
/** Everything empty: all exhibitions. */
interface ExhibitionQuery { type: string, startTime: string, addr: string }

const read = { dedupe: false }
const listOf = <T>(reply: unknown) => (Array.isArray(reply) ? reply : []) as T[]

export const getHotNews = async () => listOf<Article>(await http.get('/portal/blogInfo/getBlogInfoListByMonth'))
export const getMenu = async () => listOf<BlogMenuNode>(await http.get('/portal/blogInfo/getMenu'))
export const getNewsList = (query: ArticleQuery, currentPage: number, size: number) =>
  http.post<PageReply<Article> | Article[]>('/portal/blogInfo/m/getAllTheInformation', { currentPage, size, ...query }, read)

export const getExhibitionList = (query: ExhibitionQuery, currentPage: number, size: number) =>
  http.post<PageReply<Exhibition>>('/portal/exhibition/getExhibitionBBSM', { currentPage, size, keyword: '', ...query }, read)
export const getExhibitionAddr = async () => listOf<string>(await http.get('/portal/exhibition/getExhibitionAddr'))

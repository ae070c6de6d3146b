import type { Exhibition } from '@/component/article/exhibitionList/exhibitionList.vue'
import type { Article } from '@/component/article/newsList/newsList.vue'
import { http } from '@/core/http'
import type { PageReply } from '@/core/request'
import { recordsOf, textsOf } from '@/utils/records'

interface Category { id: number | string, name: string }
export interface BlogMenuNode extends Category { children?: Category[] | null }
interface ArticleQuery { oneId?: Category['id'], twoId?: Category['id'] }
/** Everything empty: all exhibitions. */
interface ExhibitionQuery { type: string, startTime: string, addr: string }


export const getHotNews = async () => recordsOf<Article>(await http.get('/portal/blogInfo/getBlogInfoListByMonth'))
export const getMenu = async () => recordsOf<BlogMenuNode>(await http.get('/portal/blogInfo/getMenu'))
export const getNewsList = (query: ArticleQuery, currentPage: number, size: number) =>
  http.read<PageReply<Article> | Article[]>('/portal/blogInfo/m/getAllTheInformation', { currentPage, size, ...query })

export const getExhibitionList = (query: ExhibitionQuery, currentPage: number, size: number) =>
  http.read<PageReply<Exhibition>>('/portal/exhibition/getExhibitionBBSM', { currentPage, size, keyword: '', ...query })
export const getExhibitionAddr = async () => textsOf(await http.get('/portal/exhibition/getExhibitionAddr'))

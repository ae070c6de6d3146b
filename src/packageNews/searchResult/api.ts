import type { Exhibition } from '@/component/article/exhibitionList/exhibitionList.vue'
import type { Article } from '@/component/article/newsList/newsList.vue'
import { http } from '@/core/http'
import type { PageReply } from '@/core/request'

export const findArticles = (keyword: string, currentPage: number, size: number) =>
  http.get<PageReply<Article>>('/portal/blogInfo/m/list', { currentPage, size, keyword })
export const findExhibitions = (keyword: string, currentPage: number, size: number) =>
  http.read<PageReply<Exhibition>>('/portal/exhibition/getExhibitionBBSM', { currentPage, size, keyword })

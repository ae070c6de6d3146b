import type { Article } from '@/component/article/newsList/newsList.vue'
import { pathTo } from '@/core/path'
import { gateway, gatewayKeeping } from '@/core/request'
import { recordsOf } from '@/utils/records'

export interface ArticleDetail {
  title: string
  enterpriseAbbreviation: string
  clickRate: number | string
  createTime: string
  labels?: string[] | null
  /** The name of its category. */
  oneName: string
  titleImg?: string | null
  /** 2: price series, 4: stock series, anything else: HTML. */
  contentType: number | string
  content?: string | object | null
}
/** `wxUrl`: the page that it opens. */
export interface ArticleAdvert { pictureUrl: string, wxUrl?: string | null, title: string }

export const getArticle = (id: string) => gatewayKeeping('content').get<ArticleDetail>(pathTo`/portal/blogInfo/getDetails/${id}`)
export const getRecommended = async () => recordsOf<Article>(await gateway.get('/portal/blogInfo/getBlogInfoListByMonth'))
export const getAdverts = () => gateway.get<{ pic?: ArticleAdvert[] } | null>('/portal/slideshow/getAdvertising/m_bowen_bottom')

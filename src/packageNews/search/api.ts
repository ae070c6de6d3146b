import type { Article } from '@/component/article/newsList/newsList.vue'
import { http } from '@/core/http'
import { pathTo } from '@/core/path'
import { recordsOf } from '@/utils/records'

const getArticles = async (path: string) => recordsOf<Article>(await http.get(pathTo`/portal/blogInfo/${path}`))
/** Articles shown before a search: those that the service recommends, and the most read. */
export const getDiscoveries = async () => {
  const [推荐, 热门] = await Promise.all([getArticles('getRecommendBlogInfoList'), getArticles('getBlogInfoListByMonth')])
  return { 推荐, 热门 }
}

import { gateway, type PageReply } from '@/core/request'

export interface Grade {
  id: number | string
  tradeNameId: number | string
  tradeName: string
  manufacturerId: number | string
  manufacturerName: string
  modelId: number | string
  modelName: string
}
interface GradeQuery { keyword: string, manufacturerId: number | '' }

export async function findGrades(query: GradeQuery, currentPage: number, size: number) {
  const reply = await gateway.post<PageReply<Grade> & { data?: PageReply<Grade> }>('/search/model/m/list', { ...query, tradeNameId: '', modelId: '', currentPage, size })
  return reply?.data ?? reply
}

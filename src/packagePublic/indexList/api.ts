import { http } from '@/core/http'
import type { PageReply } from '@/core/request'

/** An entry of a list. Its other fields are handed back with it. */
export interface Entry { id?: string | number, name: string, desc?: string }

/** The lists that the service searches: they are too long to be passed to the page. */
const paths: Record<string, string> = {
  测试方法: '/member/physicalPropertyTestMethods/getList',
  测试单位: '/member/physicalPropertyUnit/getList',
}

export const getEntries = async (list: string, keyword: string, currentPage: number, size: number) =>
  paths[list] ? http.read<PageReply<Entry>>(paths[list], { currentPage, keyword, size }) : []

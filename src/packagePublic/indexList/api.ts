import { http } from '@/core/http'
import type { PageReply } from '@/core/request'

/** Anything that is picked by its name; its other fields go back with it. */
export interface Entry { id?: string | number, name: string, desc?: string }

/** The lists that are too long for a page's address. */
const paths: Record<string, string> = {
  测试方法: '/member/physicalPropertyTestMethods/getList',
  测试单位: '/member/physicalPropertyUnit/getList',
}

export const getEntries = async (list: string, keyword: string, currentPage: number, size: number) =>
  paths[list] ? http.read<PageReply<Entry>>(paths[list], { currentPage, keyword, size }) : []

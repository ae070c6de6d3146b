import { cells } from './cells'
import { filters } from './filters'
import { figures } from './figures'
import { lists } from './lists'
import { products } from './products'
import type { Show } from './show'

export const groups: Record<string, Show[]> = { 列表: lists, 筛选与搜索: filters, 表单: cells, 产品: products, 数据: figures }

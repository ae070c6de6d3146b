import { article } from './article'
import { basic } from './basic'
import { chart } from './chart'
import { form } from './form'
import { list } from './list'
import { member } from './member'
import { picker } from './picker'
import { poster } from './poster'
import { product } from './product'
import type { Show } from './show'

/** One for each room of `src/component`. */
export const groups: Record<string, Show[]> = { basic, form, picker, list, chart, member, product, article, poster }

import { expect, it } from 'vitest'
import { contentOf } from './articleContent'

const stock = { text: '本周减少', title: '周报', startTime: '2024-05-01', pp: { title: 'PP', data: [1, 2] }, note: { title: '注' } }

it.each([
  ['series as text', 2, '{"a":{"title":"PP","data":[1]}}', 'price', '', ['PP']],
  ['series as an object', '2', { a: { title: 'PP', data: [1] } }, 'price', '', ['PP']],
  ['stock with its summary', 4, JSON.stringify(stock), 'stock', '本周减少', ['PP']],
  ['series that can\'t be read', 4, '{', 'stock', '', []],
  ['no series', 2, null, 'price', '', []],
])('reads %s', (_, contentType, content, kind, text, titles) => {
  const read = contentOf({ contentType, content })
  expect([read.kind, read.chartText, read.chartData.map(({ title }) => title)]).toEqual([kind, text, titles])
})

import type { Sent } from '../src/packageNews/newAi/conversation'
import { gradePrice, grades, suppliers, today, tradeNames, yesterday } from './materials'
import { icon } from './pictures'

/** An answer of the assistant: its thoughts, the tool that it uses, and its text as Markdown. */
interface Answer { thoughts: string, tool: string, content: string }

const signed = (change: number) => change > 0 ? `↑ ${change}` : change < 0 ? `↓ ${-change}` : '—'

function priceRows(trade: string, count: number) {
  return grades.filter(({ tradeName }) => tradeName === trade).slice(0, count).map((grade) => {
    const price = gradePrice(grade, today())
    return { name: grade.modelName, maker: grade.manufacturerName, price, change: price - gradePrice(grade, yesterday()) }
  })
}
const table = (heads: string[], rows: (string | number)[][]) => [heads, heads.map(() => '---'), ...rows].map(row => `| ${row.join(' | ')} |`).join('\n')

function prices(trade: string): Answer {
  const rows = priceRows(trade, 6)
  const all = rows.map(({ price }) => price)
  const rising = rows.filter(({ change }) => change > 0).length
  return {
    thoughts: `用户想了解 ${trade} 的价格。先查今日各牌号的市场参考价，再与昨日比较，最后看看近期资讯里有没有影响供需的消息。`,
    tool: 'query_plastic_price',
    content: `**结论：**今日 ${trade} 主流牌号参考价 ${Math.min(...all)}~${Math.max(...all)} 元/吨，${rows.length} 个牌号中 ${rising} 个上涨，市场${rising > rows.length / 2 ? '偏强' : '以稳为主'}[1]。

${table(['牌号', '生产商', '今日（元/吨）', '较昨日'], rows.map(({ name, maker, price, change }) => [name, maker, price, signed(change)]))}

### 影响因素

- **供应**：部分装置计划检修，石化库存处于中等水平[2]。
- **需求**：下游按需补库，大单成交不多。
- **成本**：原油窄幅波动，单体价格变化不大。

### 采购建议

1. 刚需可以分批采购，不必一次备足。
2. 询价时确认是否含税、自提还是送到。
3. 关注本周石化出厂价调整。

> 以上为市场参考价，成交价以供应商确认为准。`,
  }
}

function offers(trade: string): Answer {
  const makers = [...new Set(grades.filter(({ tradeName }) => tradeName === trade).map(({ manufacturerName }) => manufacturerName))]
  return {
    thoughts: `用户要找 ${trade} 的供应商。按所在城市和现货情况挑几家。`,
    tool: 'search_suppliers',
    content: `为您找到以下 ${trade} 供应商：

${table(['供应商', '所在地', '主营品牌'], suppliers.slice(trade.length, trade.length + 5).map(({ supplierName, city }, at) => [supplierName, city, makers[at % makers.length]!]))}

联系前建议先核对**牌号、数量和交货地**，报价会更准确。`,
  }
}

const drying: Answer = {
  thoughts: '用户在问注塑工艺。先讲干燥，再讲温度，最后给出检查方法。',
  tool: 'search_plastic_materials',
  content: `注塑前的干燥取决于材料的吸水性[1]：

${table(['材料', '温度', '时间', '含水率上限'], [['PA66', '80°C', '4 小时', '0.2%'], ['PC', '120°C', '3 小时', '0.02%'], ['ABS', '80°C', '2 小时', '0.1%'], ['PP', '一般不用', '—', '—']])}

判断是否干燥充分，可以对空射出：

\`\`\`
料条光滑、无气泡  → 可以生产
料条有银丝、气泡  → 继续干燥
\`\`\`

如果仍有疑问，请告诉我具体牌号[2]。`,
}

const help = (site: string): Answer => ({
  thoughts: '这个问题和平台的使用有关，查一下帮助文档。',
  tool: 'search_help_documents',
  content: `我可以帮您：

- 查询塑料原料的**今日价格**和涨跌，例如“PP 今天多少钱”
- 寻找**供应商**，例如“哪里有 ABS 供应商”
- 解答**注塑和改性**问题，例如“PA66 怎么干燥”
- 说明平台规则，例如[用户协议](${site}/mobile/m/help/agreement.html)

请把品名或牌号写进问题里，回答会更准确。`,
})

/** A long answer, of about ten thousand characters. */
const report = (): Answer => ({
  thoughts: '用户需要一份完整的市场报告。逐个品种整理价格、供需和建议。',
  tool: 'query_plastic_price',
  content: `# 塑料原料市场报告\n\n${tradeNames.map(({ name }, at) => `## ${at + 1}. ${name}\n\n${prices(name).content.replace(/^###/gm, '####')}`).join('\n\n')}`,
})

function answerTo(question: string, site: string): Answer {
  const trade = [...tradeNames].sort((a, b) => b.name.length - a.name.length).find(({ name }) => question.toUpperCase().includes(name))?.name
  if (/报告|5000/.test(question)) return report()
  if (/干燥|注塑|工艺/.test(question)) return drying
  if (/供应商|哪里有/.test(question)) return offers(trade ?? 'PP')
  return trade || /价/.test(question) ? prices(trade ?? 'PP') : help(site)
}

/** Gives the answer as the events that are sent. `site` is the host of the cited pages, `cited` the number of pages that the conversation has cited so far. */
export function eventsOf(question: string, thinks: boolean, site: string, cited = 0): Sent[] {
  const { thoughts, tool, content } = answerTo(question, site)
  const pages = [['PP 市场日评：报价整理，成交以刚需为主', '石化出厂价多数持稳，贸易商随行出货，下游按需补库。', 9000], ['华东两套聚丙烯装置计划下月检修', '业内人士认为，市场竞争将更加集中在品质与交付上。', 9054]] as const
  const output = pages.map(([title, snippet, id], at) => ({
    url: `${site}/mobile/m/news/newsDetail.html?id=${id}`,
    site_index: cited + at + 1,
    site_icon: icon('news', '#2598df'),
    site_name: '禾通资讯',
    title,
    snippet,
  }))
  const cites = /\[\d\]/.test(content)
  return [
    ...thinks ? [{ type: 'reasoning', v: thoughts }] : [],
    { type: 'tool_start', name: tool, input: { question } },
    { type: 'tool_end', name: tool },
    ...cites ? [{ type: 'tool_start', name: 'web_search', input: { question } }, { type: 'tool_end', name: 'web_search', output }] : [],
    { type: 'content', v: content.replace(/\[(\d)\]/g, (_, number) => `[${Number(number) + cited}]`) },
  ]
}

import type { ArticleDetail } from './api'

export interface ArticleChartSeries {
  title: string
  data: number[]
  dateTime?: string[]
  dataTime?: string[]
  amountOfIncrease?: (number | string | null)[]
  changepercent?: (number | string | null)[]
}
interface ArticleContent {
  html: string
  kind?: 'price' | 'stock'
  /** A summary above the charts. */
  chartText: string
  chartData: ArticleChartSeries[]
}

const kinds = { 2: 'price', 4: 'stock' } as const

/** Gives an article's HTML, or the series for its charts. Series that can't be read are left out. */
export function contentOf({ contentType, content }: Pick<ArticleDetail, 'contentType' | 'content'>): ArticleContent {
  const kind = kinds[Number(contentType) as keyof typeof kinds]
  if (!kind) return { html: String(content ?? ''), chartText: '', chartData: [] }
  const members = parsed(content)
  return {
    html: '',
    kind,
    chartText: kind === 'stock' && typeof members.text === 'string' ? members.text : '',
    chartData: Object.values(members).filter(isSeries),
  }
}

const isSeries = (member: unknown): member is ArticleChartSeries => Array.isArray((member as ArticleChartSeries | null)?.data)

function parsed(content: ArticleDetail['content']) {
  try {
    return (typeof content === 'string' ? JSON.parse(content) : content) as Record<string, unknown> ?? {}
  }
  catch {
    return {}
  }
}

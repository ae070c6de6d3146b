import { dayText } from '@/component/chart/periods'
import { settings } from '@/core/settings'
import { openDocument, saveDocument } from '@/platform/files'
import { callNumber } from '@/platform/phone'
import { alert, confirm, errorText, showInfo } from '@/utils/dialog'
import { toNumber } from '@/utils/numberFormat'
import { withLoading } from '@/utils/useAction'
import { whileHere } from '@/utils/useIsHere'
import { type ExportDay, type ExportQuota, getExportDays, getExportQuota, type PriceQuestion } from './api'
import { type Cell, workbook } from './workbook'

interface Exported {
  question: PriceQuestion
  title: string
  offerMembership: (card: 3 | 4) => void
}

/** Asks how many downloads are left today, and writes the prices into a spreadsheet when the person agrees. */
export async function exportPrices({ question, title, offerMembership }: Exported) {
  const tell = (instead: string) => (error: unknown) => showInfo(errorText(error, instead))
  const quota = await withLoading(getExportQuota(), '请稍候').catch(tell('加载失败'))
  if (!quota) return
  const offer = offerOf(quota)
  if (!await confirm(offer.title, offer.text, { ok: offer.ok, cancel: '我知道了' })) return
  if (offer.leadsTo === 'service') return callNumber(settings.hotline)
  if (offer.leadsTo !== 'file') return offerMembership(offer.leadsTo)

  const name = fileName(question.cityName, title)
  const saved = await withLoading(save(question, name), '正在生成表格').catch(tell('导出失败'))
  if (!saved) return
  await whileHere(openDocument(saved.path, name)).catch(() => alert(
    '表格已保存',
    `文件已保存${saved.published ? '到系统「下载」目录' : ''}。当前没有可打开的表格软件，安装 WPS 或 Excel 后即可查看。`,
    '我知道了',
  ))
}

async function save(question: PriceQuestion, name: string) {
  const rows = sheetRows(await whileHere(getExportDays(question)))
  if (rows.length === 1) throw new Error('暂无数据')
  // Lets the phone draw the loading mark before the work begins.
  await new Promise(done => setTimeout(done, 32))
  return saveDocument(name, workbook('历史参考价', rows), 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet')
}

export const fileName = (city: string, title: string) => `${`${city && `（${city}）`}${title}历史价格表`.replace(/[\\/:*?"<>|]/g, '')}.xlsx`

/** The sheet with its heads, the newest day first. */
export function sheetRows(told: readonly ExportDay[]): Cell[][] {
  const days = new Map<string, ExportDay>()
  for (const row of told) {
    const day = row.dateTime && dayText(row.dateTime)
    if (day && !days.has(day)) days.set(day, row)
  }
  const cell = (value: unknown) => toNumber(value) ?? String(value ?? '')
  const percent = (value: unknown) => toNumber(value) === null ? String(value ?? '') : `${Number(value).toFixed(2)}%`
  return [
    ['日期', '价格(元/吨)', '涨跌值', '涨跌幅', '关注度', '昨日价格'],
    ...[...days].sort(([a], [b]) => a < b ? 1 : -1).map(([day, { price, amountOfIncrease, changepercent, pv, yesterdayPrice }]) =>
      [day, cell(price), cell(amountOfIncrease), percent(changepercent), cell(pv), cell(yesterdayPrice)]),
  ]
}

/** The question before a download, with what is left today. `leadsTo`: what its button does. */
export function offerOf(quota: ExportQuota) {
  const [told, total, left] = [quota.permission, quota.total, quota.surplus].map(value => toNumber(value) ?? 0) as [number, number, number]
  const isUntold = quota.permission == null || quota.permission === ''
  const level = isUntold ? total || left ? 2 : 0 : told
  const limit = total || (level >= 3 ? 100 : 20)
  const kind = level === 1 ? '试用' : level === 2 ? 'VIP' : 'SVIP'
  const vip = { ok: '升级VIP', leadsTo: 3 } as const

  if (level <= 0) return { title: '下载历史价格数据', text: '当前账号暂无历史价格数据下载权限。升级VIP会员，每日可下载20次历史价格数据', ...vip }
  if (left > 0) return { title: '下载历史价格数据', text: `${kind}专享下载额度：今日剩余${left}/${limit}次`, ok: '确认下载', leadsTo: 'file' } as const
  const title = '今日下载额度已用完'
  if (level === 1) {
    return { title, ...vip, text: total
      ? `您的试用历史价格数据下载额度已达到${limit}次上限。升级VIP会员，每日可下载20次历史价格数据。`
      : '当前账号为行业数据试用会员，暂无历史价格数据下载权限。升级VIP会员，每日可下载20次历史价格数据' }
  }
  if (level === 2) return { title, text: `您的VIP历史价格数据下载额度已达到${limit}次上限。升级SVIP会员，每日下载额度提升至100次。`, ok: '升级SVIP', leadsTo: 4 } as const
  return { title, text: '您的SVIP历史价格数据下载额度已达到上限，将于次日恢复。如需更高下载额度，请联系客服。', ok: '联系客服', leadsTo: 'service' } as const
}

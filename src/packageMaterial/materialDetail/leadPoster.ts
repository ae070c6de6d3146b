import type { Board, BoardPart } from '@/component/poster/board'
import { hostPicture } from '@/core/endpointBases'
import { joined } from '@/utils/joined'
import { type Lead, origins } from '../api/leads'
import { demandUnit } from '../leadTexts'

/** The material in one line; without its model when it would get too long. */
export function materialLine(lead: Lead) {
  const [kind, trade, producer, model] = [Number(lead.type) === 0 ? '' : lead.typeName, lead.tradeName, lead.manufacturerName, lead.modelName].map(name => name ?? '')
  const start = kind && `${kind} `
  return [...`${start} ${trade} ${producer} ${model}`].length > 20 ? `${start}${trade}${producer}...` : `${kind} ${trade} ${producer} ${model}`
}

type Row = [top: number, label: string, value?: string]

function rowsOf(lead: Lead, source: number): Row[] {
  const product = lead.productName ?? ''
  const province = lead.provinceName ?? ''
  const company = '企业名称：************'
  const contact = '联系方式：************'
  if (source === origins.vietnam) {
    const demand = Number(lead.monthDemand) ? `${lead.monthDemand}${demandUnit(lead)}` : '--'
    return [[324, '月需求量：', demand], [376, company], [428, contact], [480, '终端产品：', product], [532, '所  在 地：', province]]
  }
  const place = source === origins.china ? joined(province, lead.cityName) : province
  return [[324, company], [380, contact], [428, '终端产品：', product], [480, '所  在 地：', place]]
}

/** The poster by which a lead is shared. It hides the company, and has a `code` that opens the lead. */
export function leadPoster(lead: Lead, source: number, code: string): Board {
  const country = source === origins.china ? '中国' : (source === origins.abroad && lead.countryName) || '越南'
  return {
    width: 600,
    height: 754,
    radius: 20,
    parts: [
      { x: 0, y: 0, width: 600, height: 764, picture: hostPicture('images/postBg.png') },
      { x: 35, y: 164, width: 40, height: 40, picture: '/static/images/build.png' },
      { x: 30, y: 228, width: 540, height: 374, radius: 10, color: '#eff9ff' },
      { x: 76, y: 168, text: `${country}制品企业采购线索`, size: 28, color: '#666666' },
      { x: 52, y: 260, text: materialLine(lead), size: 32, color: '#333333', width: 508, lines: 1 },
      ...rowsOf(lead, source).flatMap(([y, label, value]): BoardPart[] => [
        { x: 48, y, text: label, size: 28, color: '#666666' },
        ...value ? [{ x: 190, y, text: value, size: 28, color: '#333333', width: 370, lines: 1 }] : [],
      ]),
      { x: 50, y: 654, text: '长按图片识别二维码查看联系方式', size: 28, color: '#333333', width: 260 },
      { x: 418, y: 610, width: 128, height: 128, picture: code },
    ],
  }
}

/** The text with which a lead is sent to a friend. */
export function shareText({ tradeName, manufacturerName, modelName, phone }: Lead, source: number, vietnamPhone: string) {
  const [country, number] = source === origins.china ? ['国内', phone ?? ''] : ['越南', vietnamPhone]
  return `叮!<${joined(tradeName, manufacturerName, modelName)}>${country}采购需求送达，有货的老板联系${number}`
}

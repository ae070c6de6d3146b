import type { Check, Field, Section } from '@/component/form/fields'
import { containerCodes, containerName, containerNames } from '@/component/product/containers'
import type { Port } from '@/component/station/api'
import { product } from '@/utils/decimals'
import { withoutGaps } from '@/utils/records'
import type { HomeStationQuote, SyncCenterInfo } from '../api/quoteImport'

type Figure = number | string

/** The rule that the page shows until the member's own has loaded. */
export const usualRule = () => ({
  exchangeRate: 7 as Figure,
  taxRefundPercent: 13 as Figure,
  standardContainers: 30 as Figure,
  schemeType: 1 as Figure,
  containerWeight: 28 as Figure,
  towingFee: 0 as Figure,
  customsClearanceFee: 0 as Figure,
  portSundryFee: 0 as Figure,
  oceanFreight: 0 as Figure,
  otherFee: 0 as Figure,
  portId: '' as Figure,
  portName: '',
})
export type RuleForm = ReturnType<typeof usualRule>

/** Turns the member's own rule into fields. If its port no longer exists, the first one is taken. */
export function ruleForm(saved: SyncCenterInfo | null, ports: Port[]): Partial<RuleForm> {
  const { taxRefund, portId, portName, ...rule } = withoutGaps(saved ?? {} as SyncCenterInfo)
  const port = ports.find(({ id }) => String(id) === String(portId)) ?? ports.find(port => port.portName === portName) ?? ports[0]
  return {
    ...rule,
    ...taxRefund !== undefined && taxRefund !== '' && { taxRefundPercent: Number(product(taxRefund, 100).toFixed(2)) },
    ...port && { portId: port.id, portName: port.portName },
  }
}

const number = (text: Figure) => Number(text) || 0

export const ruleOf = (form: RuleForm): SyncCenterInfo => ({
  exchangeRate: number(form.exchangeRate),
  taxRefund: product(number(form.taxRefundPercent), 0.01),
  standardContainers: number(form.standardContainers),
  portId: form.portId,
  schemeType: number(form.schemeType) || 1,
  towingFee: number(form.towingFee),
  customsClearanceFee: number(form.customsClearanceFee),
  portSundryFee: number(form.portSundryFee),
  otherFee: number(form.otherFee),
  oceanFreight: number(form.oceanFreight),
  containerWeight: number(form.containerWeight),
})

const sent = ['id', 'cityId', 'cityName', 'leaguerLinkmanId', 'manufacturerId', 'manufacturerName', 'modelId', 'modelName', 'price', 'quantity', 'tradeName', 'tradeNameId', 'pType'] as const
/** The quotes in the form that the server expects. All quotes of an import are of one kind. */
export const priceListOf = (quotes: HomeStationQuote[]) => quotes.map(quote =>
  ({ ...Object.fromEntries(sent.map(field => [field, quote[field]])), priceType: quotes[0]?.priceType ?? quote.priceType }) as HomeStationQuote)

export const checks = (form: RuleForm): Check<RuleForm>[] => [
  [!(Number(form.exchangeRate) > 0), '请输入汇率', 'exchangeRate'],
  [!(Number(form.containerWeight) > 0), '请输入每柜装运重量', 'containerWeight'],
  [!form.portId, '请选择港口', 'portId'],
]

async function pickContainer(form: RuleForm) {
  const { tapIndex } = await uni.showActionSheet({ itemList: containerNames }).catch(() => ({ tapIndex: -1 }))
  if (tapIndex >= 0) form.standardContainers = containerCodes[tapIndex]!
}

const amount = (key: keyof RuleForm, label: string, unit: string, hint = '0'): Field<RuleForm> => ({ of: 'text', type: 'digit', key, label, unit, hint })

export const sections: Section<RuleForm>[] = [
  {
    title: '报价换算规则',
    fields: [
      { of: 'fact', key: 'schemeType', label: '币种', text: () => '人民币 → 美元' },
      amount('exchangeRate', '汇率', 'USD/CNY', '请输入'),
      amount('taxRefundPercent', '退税率', '%', '请输入'),
      { of: 'page', key: 'standardContainers', label: '柜型', text: ({ standardContainers }) => containerName(standardContainers), open: pickContainer },
      { of: 'own', key: 'portId', label: '报价方式' },
    ],
  },
  {
    title: '费用模板',
    hint: '费用将按装运量分摊至单吨报价中。',
    fields: [
      amount('containerWeight', '每柜装运重量', '吨'),
      amount('towingFee', '国内运输费', '元/柜'),
      amount('customsClearanceFee', '报关费', '元/票'),
      amount('portSundryFee', '港杂费', '元/柜'),
      amount('oceanFreight', '海运费', '美元/柜'),
      amount('otherFee', '其他费用', '元/柜'),
    ],
  },
]

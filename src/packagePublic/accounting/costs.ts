import type { Field, Section } from '@/component/form/fields'
import { containerNames } from '@/component/product/containers'
import { defaults, type ExportCosts, thcFees } from './exportPrice'

export const blank = () => ({ ...defaults, ExchangeRate: '', hgIndex: 0, gzIndex: 0, insuranceIndex: 0 })
export type Costs = ReturnType<typeof blank>

const amount = (key: keyof ExportCosts, label: string, unit: string, more: { star?: true, when?: (form: Costs) => boolean } = {}): Field<Costs> =>
  ({ of: 'text', type: 'digit', key, label, unit, ...more })

const inOneSum = { when: ({ gzIndex }: Costs) => gzIndex === 0 }
const byItem = { when: ({ gzIndex }: Costs) => gzIndex === 1 }

export const sections: Section<Costs>[] = [
  { fields: [
    { of: 'radio', label: '货柜尺寸', key: 'hgIndex', star: true, options: containerNames, set: chooseSize },
    amount('priceInput', '含税报价', '元/吨', { star: true }),
    amount('weightInput', '每柜装运重量', '吨', { star: true }),
    amount('ExchangeRate', '汇率', 'USD/CNY'),
    { of: 'percent', label: '增值税率(%)', key: 'VATrate' },
    { of: 'percent', label: '退税率(%)', key: 'TRrate', set: (TRrate: number, form) => Object.assign(form, { TRrate }, TRrate === 0 && { trsFee: '0' }) },
    amount('trsFee', '退税服务费率', '%'),
  ] },
  { title: '国内费用', fields: [amount('truckFee', '拖车费', '元')] },
  { title: '出口费用', fields: [
    amount('customsFee', '报关费', '元'),
    amount('thcFee', 'THC', '元'),
    { of: 'radio', label: '港杂计费类型', key: 'gzIndex', star: true, options: ['统一计费', '分项计费'] },
    amount('portFee', '港杂费', '元', inOneSum),
    amount('bookingFee', '订舱费', '元', byItem),
    amount('documentFee', '文件费', '元', byItem),
    amount('manifestFee', '舱单费', '元', byItem),
    amount('sealFee', 'SEAL', '元', byItem),
    amount('vgmFee', 'VGM', '元', byItem),
    amount('equipFee', '设备交接单费', '元', byItem),
    amount('terminalFee', '码头单证费', '元', byItem),
    amount('telexFee', '电放费', '元'),
    amount('otherFee', '其他费用', '元'),
  ] },
  { title: '海运费用', fields: [
    amount('shippingFee', '海运费', '美元'),
    { of: 'radio', label: '保险计算方式', key: 'insuranceIndex', star: true, options: ['保险费', '保险费率'] },
    amount('insuranceFee', '保险费', '美元', { when: ({ insuranceIndex }) => insuranceIndex === 0 }),
    amount('insuranceRate', '保险费率', '%', { when: ({ insuranceIndex }) => insuranceIndex === 1 }),
  ] },
]

/** Sets the container size, and the terminal charge that is usual for it. */
export function chooseSize(hgIndex: number, form: Costs) {
  Object.assign(form, { hgIndex, thcFee: thcFees[hgIndex] })
}

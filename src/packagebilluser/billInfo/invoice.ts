import { placeFields, placeOf } from '@/component/form/deliveryPlace'
import type { Check, Section } from '@/component/form/fields'
import type { InvoiceInfo } from '@/component/form/invoiceBook'
import { regionRow } from '@/component/form/regionRow'

type Fields = Pick<InvoiceInfo, 'title' | 'phone' | 'isDefault'> & ReturnType<typeof placeFields> & {
  /** 1: a special VAT invoice. */
  fpType: 1 | 2
  sbNum: string
  comAddr: string
  comTel: string
  bankName: string
  bankCard: string
  linkman: string
  content: string
  /** For a membership order: a special VAT invoice must name the company's address and bank. */
  isForMembership: boolean
  /** The membership order that the new details are for. */
  orderId: string
}

export const blank = (): Fields => ({
  fpType: 1, title: '', sbNum: '', comAddr: '', comTel: '', bankName: '', bankCard: '', linkman: '', phone: '',
  s_id: '', s_name: '', city_id: '', city_name: '', area_id: '', area_name: '', content: '', isDefault: 1,
  isForMembership: false, orderId: '',
})

export const fieldsOf = (invoice: InvoiceInfo): Partial<Fields> => ({
  ...placeFields(invoice),
  fpType: Number(invoice.type) === 1 ? 1 : 2,
  title: invoice.title,
  sbNum: invoice.number,
  comAddr: invoice.comAddress,
  comTel: invoice.comPhone,
  bankName: invoice.depositBank,
  bankCard: invoice.bankAccount,
  linkman: invoice.receiver,
  phone: invoice.phone,
  content: invoice.addrDetail,
  isDefault: invoice.isDefault,
})

export const invoiceOf = (fields: Fields): Omit<InvoiceInfo, 'id'> => ({
  ...placeOf(fields),
  type: fields.fpType,
  title: fields.title,
  number: fields.sbNum,
  comAddress: fields.comAddr,
  comPhone: fields.comTel,
  depositBank: fields.bankName,
  bankAccount: fields.bankCard,
  receiver: fields.linkman,
  phone: fields.phone,
  addrDetail: fields.content,
  isDefault: fields.isDefault,
})

const isSpecial = ({ fpType }: Fields) => fpType === 1

export const sections: Section<Fields>[] = [
  { title: '发票信息', fields: [
    { of: 'text', label: '发票抬头：', key: 'title', star: true, hint: '请输入发票抬头' },
    { of: 'text', label: '纳税识别号：', key: 'sbNum', star: true, type: 'id', hint: '请输入纳税识别号' },
    { of: 'text', label: '公司注册地址：', key: 'comAddr', star: true, hint: '请输入公司注册地址', when: isSpecial },
    { of: 'text', label: '公司联系电话：', key: 'comTel', star: true, type: 'tel', hint: '请输入公司联系电话', when: isSpecial },
    { of: 'text', label: '开户银行：', key: 'bankName', star: true, hint: '请输入开户银行', when: isSpecial },
    { of: 'text', label: '银行账号：', key: 'bankCard', star: true, type: 'id', hint: '请输入银行账号', when: isSpecial },
  ] },
  { title: '收票人信息', fields: [
    { of: 'text', label: '收件人：', key: 'linkman', star: true, hint: '请输入收件人' },
    { of: 'text', label: '手机号：', key: 'phone', star: true, type: 'phone', max: 11, hint: '请输入手机号' },
    regionRow('发票收件地址：'),
    { of: 'note', label: '详细地址：', key: 'content', star: true, hint: '请填写详细地址' },
    { of: 'radio', label: '设为默认开票：', key: 'isDefault', options: ['否', '是'] },
  ] },
]

export function checks(fields: Fields): Check<Fields>[] {
  const needsCompany = fields.isForMembership && isSpecial(fields)
  return [
    [!fields.title, '请输入发票抬头！', 'title'],
    [!fields.sbNum, '请输入纳税识别号！', 'sbNum'],
    [needsCompany && !fields.comAddr, '请输入公司注册地址！', 'comAddr'],
    [needsCompany && !fields.comTel, '请输入公司联系电话！', 'comTel'],
    [needsCompany && !fields.bankName, '请输入开户银行！', 'bankName'],
    [needsCompany && !fields.bankCard, '请输入银行账号！', 'bankCard'],
    [!fields.linkman, '请输入收件人！', 'linkman'],
    [!fields.phone, '请输入手机号！', 'phone'],
    [!fields.s_name, '请输入选择收件地址！', 's_name'],
  ]
}

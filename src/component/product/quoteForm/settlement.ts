import type { Field } from '@/component/form/fields'
import { gateway } from '@/core/request'
import { alert, errorText, showInfo } from '@/utils/dialog'
import { withLoading } from '@/utils/useAction'

interface Settlement {
  /** 1 with a VAT invoice, 2 with other papers. */
  ptype: number
}

/** 2: the company's bank account is verified. */
const getMemberHead = () => gateway.get<{ homeTradeBankVerify?: number | string } | null>('/user/leaguer/getChinaPriceMemberHead')

/** Only a company with a verified bank account may offer prices with tax. */
export const settlementCell: Field<Settlement> = {
  of: 'pick',
  label: '结算方式',
  key: 'ptype',
  first: 1,
  options: ['B2B-13%增值税发票', 'C2C-其它商业票据（供应方确定）'],
  async set(ptype: number, form) {
    try {
      if (ptype === 1 && Number((await withLoading(getMemberHead()))?.homeTradeBankVerify) !== 2) {
        return await alert('提示', '发布B2B含税报价需验证银行账户，您的企业银行账户正在验证中，请先完成验证！')
      }
      form.ptype = ptype
    }
    catch (error) {
      showInfo(errorText(error))
    }
  },
}

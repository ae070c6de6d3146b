import type { Balances, DeductionType, Remaining } from '../api/leadCounts'

interface Deduction {
  type: DeductionType
  label: string
  of: (balances: Balances) => Remaining | null | undefined
  /** The message when none are left. Lead counts don't need one: the member can buy more. */
  none?: string
}

/** The ways to pay for seeing a lead's company. The memberships are only for leads in China. */
export const deductions: Deduction[] = [
  { type: '6', label: '"采购线索"数量抵扣', of: ({ counts }) => counts },
  { type: '0', label: '原料会员服务抵扣', of: ({ memberships }) => memberships?.rawMaterial, none: '您暂无可用原料会员服务抵扣数！' },
  { type: '1', label: '新材料会员服务抵扣', of: ({ memberships }) => memberships?.modified, none: '您暂无可用新材料会员服务抵扣数！' },
]

/** How many are left; undefined until the server has sent it. */
export const remainingIn = (deduction: Deduction, balances: Balances) => {
  const remaining = deduction.of(balances)?.remainingQuantity
  return remaining == null || remaining === '' ? undefined : Number(remaining)
}
export const remainingText = (remaining?: number) => remaining === undefined ? '' : remaining ? `${remaining}条` : '暂无可用'

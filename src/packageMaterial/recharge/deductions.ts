import type { Balances, DeductionType, Remaining } from '../api/leadCounts'

interface Deduction {
  type: DeductionType
  label: string
  of: (balances: Balances) => Remaining | null | undefined
  /** What a member without any is told; lead counts can be bought. */
  none?: string
}

/** What a look into a lead's company is taken from. The memberships serve for leads in China alone. */
export const deductions: Deduction[] = [
  { type: '6', label: '"采购线索"数量抵扣', of: ({ counts }) => counts },
  { type: '0', label: '原料会员服务抵扣', of: ({ memberships }) => memberships?.rawMaterial, none: '您暂无可用原料会员服务抵扣数！' },
  { type: '1', label: '新材料会员服务抵扣', of: ({ memberships }) => memberships?.modified, none: '您暂无可用新材料会员服务抵扣数！' },
]

/** Undefined until the server has said it. */
export const remainingIn = (deduction: Deduction, balances: Balances) => {
  const remaining = deduction.of(balances)?.remainingQuantity
  return remaining == null || remaining === '' ? undefined : Number(remaining)
}
export const remainingText = (remaining?: number) => remaining === undefined ? '' : remaining ? `${remaining}条` : '暂无可用'

import { sumText } from '@/component/trade/sumText'

const parts: Record<string, string> = { 0: '(定金)', 2: '(尾款)' }

/** The text with the amount due. Only presale orders are paid in parts, which it names. */
export const dueText = ({ status = '', price = '' }: { status?: string, price?: string }) => `待付款${parts[status] ?? ''}：${sumText(price)}`

/** The deadline of the payment by `buyway`: 0 for earnest money, 1 for a deposit. */
export const deadlines: Record<string, string> = {
  0: '说明：货到码头前，销售方将通知采购方付款，采购方在收到通知后2个工作日付清全部货款。否则，采购方的交易诚意金将作为定金赔付给销售方。',
  1: '说明：请48小时内完成支付定金，超时未支付将影响商家备货。',
}

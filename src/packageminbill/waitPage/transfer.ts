import { sumText } from '@/component/trade/sumText'

const parts: Record<string, string> = { 0: '(定金)', 2: '(尾款)' }

/** What is due. Only a presale order is paid in parts. */
export const dueText = ({ status = '', price = '' }: { status?: string, price?: string }) => `待付款${parts[status] ?? ''}：${sumText(price)}`

/** How long the buyer has, by what the seller is guaranteed: earnest money or a deposit. */
export const deadlines: Record<string, string> = {
  0: '说明：货到码头前，销售方将通知采购方付款，采购方在收到通知后2个工作日付清全部货款。否则，采购方的交易诚意金将作为定金赔付给销售方。',
  1: '说明：请48小时内完成支付定金，超时未支付将影响商家备货。',
}

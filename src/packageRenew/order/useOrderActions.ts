import { reactive, ref } from 'vue'
import { openFile } from '@/component/product/openFile'
import { openPage } from '@/core/route'
import { alert, confirm, showInfo } from '@/utils/dialog'
import { callService } from '@/utils/orCallService'
import { orLoadAnew, useAction, withLoading } from '@/utils/useAction'
import * as api from '../api/memberOrders'
import type { MemberOrder } from '../api/memberOrders'
import { type Deed, stageOf } from './orderRules'

/** The actions for membership orders, in their list or on the page of one. `OrderButtons` and `ContractPopup` draw them. */
export function useOrderActions(reload: () => unknown, isOnItsPage = false) {
  const cancel = useAction(async (order: MemberOrder) => {
    if (!await confirm('提示', '请确认是否取消该订单？')) return
    await withLoading(orLoadAnew(api.cancelOrder(order.id)))
    showInfo('订单已取消！')
    reload()
  })

  const askForPaper = useAction(async (order: MemberOrder) => {
    if (!await confirm('提示', '请确认是否申请纸质合同？')) return
    await withLoading(orLoadAnew(api.askForPaperContract(order.id)))
    if (isOnItsPage) showInfo('已为您申请纸质合同！', 'success')
    else await alert('提示', '申请成功，稍后会有客户经理电话联系！')
    reload()
  })

  const openInvoice = useAction(async (order: MemberOrder, name: '添加' | '查看') => {
    const { fileUrl, invoiceId } = await withLoading(orLoadAnew(api.getOrderInvoice(order.orderNo)))
    if (fileUrl) uni.previewImage({ urls: [fileUrl] })
    else if (Number(invoiceId)) openPage('packagebilluser/billInfo/billInfo', { id: invoiceId, type: 1, name })
    else openPage('packagebilluser/addBill/addBill', { type: 1, apply: 'add', orderid: order.id })
  }, text => alert('提示', text, '知道了'))

  const pay = useAction(async ({ id }: MemberOrder) => {
    const order = await withLoading(api.getOrder(id))
    if (stageOf(order) !== 'waiting') {
      reload()
      return showInfo('订单状态已变化，请核对后再付款')
    }
    const { orderNo, price, name: kindname, method: kindtype, payMethod } = order
    if (Number(payMethod) === 1) openPage('packageRenew/InvoiceInfo/InvoiceInfo', { orderNo, price, submit: isOnItsPage ? 1 : undefined, kindname, kindtype })
    else openPage('packageRenew/waitPage/waitPage', { orderno: orderNo, kindname, price, kindtype })
  })

  /** The order whose contract waits for the account manager's code. */
  const reading = ref<MemberOrder>()
  const openContract = useAction(async (code: string) => {
    const { orderNo } = reading.value!
    reading.value = undefined
    const { contractUrl } = await withLoading(api.getContract(orderNo, code))
    await openFile(contractUrl)
  })

  const deeds: Record<Deed, (order: MemberOrder) => unknown> = {
    call: callService,
    cancel,
    readContract: order => (reading.value = order),
    askForPaper,
    addInvoice: order => openInvoice(order, '添加'),
    showInvoice: order => openInvoice(order, '查看'),
    pay,
  }
  return reactive({ deeds, reading, openContract, leaveContract: () => (reading.value = undefined) })
}
export type OrderActions = ReturnType<typeof useOrderActions>

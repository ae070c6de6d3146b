import type { MemberInfo } from '@/component/member/memberInfo'
import { settings } from '@/core/settings'
import { openOutside } from '@/platform/outsideLink'
import { callNumber } from '@/platform/phone'
import { confirm, showInfo } from '@/utils/dialog'
import { callService } from '@/utils/orCallService'
import { withLoading } from '@/utils/useAction'

/** Opens the customer-service chat in WeChat; where that doesn't work, offers the telephone. */
export async function onContact() {
  const chat = openOutside(settings.serviceDeskUrl).catch(() => openOutside(settings.serviceChatUrl))
  try {
    await withLoading(chat, '正在打开微信客服...')
    uni.showToast({ title: '正在连接客服...', icon: 'none', duration: 2000 })
  }
  catch {
    if (await confirm('提示', '无法打开微信客服\n\n是否拨打客服电话？', { ok: '拨打电话' })) callService()
  }
}

export async function callCustomerManager({ customerManager: managers }: MemberInfo) {
  if (!managers?.length) return showInfo('暂无客户经理信息')
  const chosen = managers.length === 1 ? 0 : await choose(managers.map(({ managerName }) => managerName))
  const manager = managers[chosen]
  if (!manager) return
  if (manager.phoneNumber) callNumber(manager.phoneNumber)
  else showInfo('该客户经理暂无电话')
}

const choose = (itemList: string[]) => uni.showActionSheet({ itemList }).then(({ tapIndex }) => tapIndex, () => -1)

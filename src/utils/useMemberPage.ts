import { onShow } from '@dcloudio/uni-app'
import { userId } from '@/core/session'

/** For a page that holds a member's own data: it closes when somebody else has logged in above it. */
export function useMemberPage() {
  let owner = userId()
  onShow(() => {
    owner ||= userId()
    if (userId() && userId() !== owner) uni.switchTab({ url: '/pages/userCenter/index' })
  })
}

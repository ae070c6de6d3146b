import { onHide, onShow, onUnload } from '@dcloudio/uni-app'
import { reactive } from 'vue'
import { fetchMemberInfo, type MemberInfo } from '@/component/member/memberInfo'
import { sessionId } from '@/core/session'
import { fetchAppMenu } from './api'
import { type MemberMenuGroup, memberMenuGroups } from './memberMenu'

interface MemberCenter {
  isLogin: boolean
  loading: boolean
  memberInfo?: MemberInfo
  menuGroups: MemberMenuGroup[]
  /** The menu couldn't be loaded, and no earlier one shows. */
  lacksMenu: boolean
}

/** The data of the member centre. Its tab stays open after a logout: nothing of one member may remain for the next. */
export function useMemberCenter() {
  const center = reactive<MemberCenter>({ isLogin: false, loading: false, menuGroups: [], lacksMenu: false })
  let loadSeq = 0
  let latest: Promise<void>
  let owner = ''

  function forgetFormer() {
    if (owner === sessionId()) return
    owner = sessionId()
    Object.assign(center, { isLogin: owner !== '', memberInfo: undefined, menuGroups: [] })
  }

  /** Ends when the newest load has ended. */
  const loadMemberCenter = () => (latest = load(++loadSeq))

  async function load(seq: number): Promise<void> {
    forgetFormer()
    const asker = owner
    center.loading = true
    const [menu, memberInfo] = await Promise.all([
      fetchAppMenu().then(memberMenuGroups).catch(() => undefined),
      asker ? fetchMemberInfo().catch(() => undefined) : undefined,
    ])
    if (seq !== loadSeq) return latest
    if (asker !== sessionId()) return loadMemberCenter()
    center.loading = false
    if (memberInfo) center.memberInfo = memberInfo
    if (menu?.length || !asker) center.menuGroups = menu ?? []
    center.lacksMenu = !menu && !center.menuGroups.length
  }

  onShow(loadMemberCenter)
  onHide(forgetFormer)
  uni.$on('loginSuccess', loadMemberCenter)
  onUnload(() => uni.$off('loginSuccess', loadMemberCenter))

  return Object.assign(center, { loadMemberCenter })
}

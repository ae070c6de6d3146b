import { computed, reactive, ref } from 'vue'
import { Failure } from '@/core/failure'
import { alert, confirm, errorText, showInfo } from '@/utils/dialog'
import { useAction, withLoading } from '@/utils/useAction'
import { whileHere } from '@/utils/useIsHere'
import { getWeChatCode, isWeChatBound, unbindWeChat } from '../api/company'

const pause = () => new Promise(done => setTimeout(done, 1000))

/** Binds the member's account to WeChat, by a code that he scans, or unbinds it. `changed` runs after either. */
export function useWeChat(changed: () => unknown) {
  const code = ref<{ qrcodeUrl: string, token: string }>()
  const isWaitingFor = (token: string) => code.value?.token === token

  async function unbind() {
    if (!await confirm('提示', '确认解绑后，您不能再使用该微信登录当前账号，是否确定解绑？')) return
    await withLoading(unbindWeChat())
    showInfo('账号已解除微信绑定！')
    changed()
  }

  async function bind() {
    const given = await withLoading(getWeChatCode())
    if (!given?.qrcodeUrl || !given.token) throw new Failure('获取二维码失败')
    code.value = given
    waitForScan(given.token)
  }

  async function waitForScan(token: string) {
    try {
      let isBound: unknown = false
      while (!isBound) {
        await whileHere(pause())
        if (!isWaitingFor(token)) return
        isBound = await whileHere(isWeChatBound(token))
      }
      code.value = undefined
      showInfo('微信已绑定！')
      changed()
    }
    catch (error) {
      if (isWaitingFor(token)) alert('提示', errorText(error))
    }
  }

  return reactive({
    /** The picture to scan. */
    picture: computed(() => code.value?.qrcodeUrl ?? ''),
    isShown: computed({ get: () => Boolean(code.value), set: () => (code.value = undefined) }),
    change: useAction((isBound: boolean) => isBound ? unbind() : bind()),
  })
}

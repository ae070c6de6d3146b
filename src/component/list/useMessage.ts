import { onScopeDispose, reactive } from 'vue'
import type { Tell } from '@/utils/useTask'

/** A message at the top of the page, for texts that are too long for a toast. `MessageTip` shows it. */
export function useMessage(duration = 5000) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const tell: Tell = (text, icon = 'none') => {
    if (!text) return
    clearTimeout(timer)
    Object.assign(message, { text, icon })
    timer = setTimeout(hide, duration)
  }
  const hide = () => (message.text = '')
  const message = reactive({ text: '', icon: 'none' as 'none' | 'success' | 'error', tell, hide })
  onScopeDispose(() => clearTimeout(timer))
  return message
}
export type Message = ReturnType<typeof useMessage>

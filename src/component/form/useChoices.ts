import { markRaw, onMounted } from 'vue'
import { openPage } from '@/core/route'
import { showInfo } from '@/utils/dialog'
import { recordsOf } from '@/utils/records'
import { useAction, withLoading } from '@/utils/useAction'
import { useLoad } from '@/utils/useLoad'

/** Loads a list for a form and gives an action that lets the person pick from it. If loading has failed, the action tries again. */
export function useChoices(name: string, fetch: () => Promise<object[]>) {
  const choices = useLoad(async () => markRaw(recordsOf(await fetch())), text => showInfo(text, 'error'))
  onMounted(choices.load)

  return useAction(async () => {
    if (!choices.data) await withLoading(choices.load())
    if (choices.data) openPage('packagePublic/indexList/index', { name }, { entries: choices.data })
  })
}

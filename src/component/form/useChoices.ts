import { markRaw, onMounted } from 'vue'
import { openPage } from '@/core/route'
import { showInfo } from '@/utils/dialog'
import { recordsOf } from '@/utils/records'
import { useAction, withLoading } from '@/utils/useAction'
import { useLoad } from '@/utils/useLoad'

/** A list that a form lets pick from; gives what opens the pick list. Where the list is still missing then, it is asked for again. */
export function useChoices(name: string, fetch: () => Promise<object[]>) {
  const choices = useLoad(async () => markRaw(recordsOf(await fetch())), text => showInfo(text, 'error'))
  onMounted(choices.load)

  return useAction(async () => {
    if (!choices.data) await withLoading(choices.load())
    if (choices.data) openPage('packagePublic/indexList/index', { name }, { entries: choices.data })
  })
}

import { onLoad } from '@dcloudio/uni-app'
import { computed, markRaw, ref } from 'vue'
import { type PageOptions, usePage } from '@/core/page'
import { handBack, openPage, writeBelow } from '@/core/route'
import { useAction } from '@/utils/useAction'
import { silent, useLoad } from '@/utils/useLoad'
import { useReturn } from '@/utils/useReturn'
import type { Named } from './api'
import type { Asked, Picker } from './picker'

interface PickerPage<P> {
  pickerOf: (asked: Asked) => P | undefined
  /** The page that opens for the next list. Without it the next list shows on this page. */
  nextPage?: string
  view?: PageOptions['view']
}

/** A page with a list to pick from. It writes the pick into the form that has opened it. */
export function usePicker<P extends Picker>({ pickerOf, nextPage, view }: PickerPage<P>) {
  const asked = ref<Asked>({})
  const picker = computed(() => pickerOf(asked.value))
  const rows = useLoad(async () => markRaw(await picker.value?.rows(asked.value) ?? []), silent)
  const shownAgain = useReturn()
  usePage({}, { reload: rows.load, view })

  onLoad((query) => {
    show(query as Asked)
    uni.setNavigationBarTitle({ title: asked.value.mtitle ?? asked.value.name ?? '' })
  })

  function show(list: Asked) {
    asked.value = list
    rows.data = undefined
    rows.load()
  }

  /** Writes the fields and goes back to the form. */
  async function finish(fields: Record<string, unknown>) {
    handBack(fields, picker.value?.depth)
    await shownAgain()
  }

  const pick = useAction(async (row: Named) => {
    const { fields, depth, next } = picker.value!
    writeBelow(fields(row, asked.value), depth)
    const here = getCurrentPages().at(-1)
    const following = await next?.(row, asked.value)
    // The person may have gone back meanwhile.
    if (getCurrentPages().at(-1) !== here) return
    if (!following) return finish({})
    if (!nextPage) return show(following)
    openPage(nextPage, following)
    await shownAgain()
  })

  return { asked, picker, rows, pick, finish: useAction(finish) }
}

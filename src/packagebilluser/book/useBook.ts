import { reactive, ref } from 'vue'
import { fieldsOf, loadOnShow, usePage } from '@/core/page'
import { handBack, openPage, pageBelow, type Query, writeBelow } from '@/core/route'
import type { PageReply } from '@/core/request'
import { confirm, showInfo } from '@/utils/dialog'
import { recordsOf } from '@/utils/records'
import { orLoadAnew, useAction, withLoading } from '@/utils/useAction'
import { useLoad } from '@/utils/useLoad'

interface Options<T> {
  load: () => Promise<PageReply<T>>
  /** Runs before the chosen entry is handed back. */
  take?: (entry: T) => Promise<unknown>
  remove: (id: number) => Promise<unknown>
  /** The field of the page below that holds the chosen entry's id. */
  key: string
  /** The route of the page that adds or changes an entry. */
  form: string
  /** More query fields for that page. */
  query?: (isNew: boolean) => Query
  words: { take: string, remove: string, add: string, none: string, hint: string }
}

/** A member's book of addresses or invoice details: he edits it, and other pages open it to choose an entry. `BookList` draws it. */
export function useBook<T extends { id: number }>({ load, take, remove, key, form, query, words }: Options<T>) {
  const entries = useLoad(async () => recordsOf<T>(await load()))
  usePage({})
  loadOnShow(entries.load)

  const chosen = ref<number>()
  const pick = useAction(async (entry: T) => {
    chosen.value = entry.id
    try {
      if (!await confirm('提示', words.take)) return
      if (take) await withLoading(orLoadAnew(take(entry)))
      handBack({ reload: true, [key]: entry.id })
    }
    finally {
      chosen.value = undefined
    }
  })

  const erase = useAction(async ({ id }: T) => {
    if (!await confirm('提示', words.remove)) return
    await withLoading(orLoadAnew(remove(id)))
    showInfo('删除成功！')
    // The page below must not keep a deleted entry as its choice.
    if (fieldsOf(pageBelow())?.[key] === id) writeBelow({ [key]: '' })
    entries.load()
  })

  const edit = ({ id }: T) => openPage(form, { name: '修改', id, ...query?.(false) })
  const add = () => openPage(form, { name: '添加', id: '', ...query?.(true) })

  return reactive({ entries, chosen, words, pick, erase, edit, add })
}

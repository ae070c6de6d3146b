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
  /** The page of one entry. */
  form: string
  /** Reaches the form of a changed entry, and of a new one. */
  query?: (isNew: boolean) => Query
  words: { take: string, remove: string, add: string, none: string, hint: string }
}

/** A member's book of addresses or the like: he keeps it, and a form has him choose from it. `BookList` draws it. */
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
    // Whoever had it chosen must choose again.
    if (fieldsOf(pageBelow())?.[key] === id) writeBelow({ [key]: '' })
    entries.load()
  })

  const edit = ({ id }: T) => openPage(form, { name: '修改', id, ...query?.(false) })
  const add = () => openPage(form, { name: '添加', id: '', ...query?.(true) })

  return reactive({ entries, chosen, words, pick, erase, edit, add })
}

import { confirm, errorText, showInfo } from './dialog'
import { useAction, withLoading } from './useAction'

/** How a page tells something in passing; a toast where it has no way of its own. */
export type Tell = (text: string, icon?: 'none' | 'success' | 'error') => void

/** Something done to a member's records, with all that is said about it. */
export interface Task<R> {
  /** Asked before, under this title. */
  ask?: string
  title?: string
  busy?: string
  send: () => Promise<R>
  /** Told afterwards. A reply that leaves it empty means that nothing was done: then `undone` is told. */
  done: string | ((reply: R) => string | null | undefined)
  undone?: string
  /** Told of a failure that has no text of its own. */
  failed: string
  /** Follows a success. */
  next?: () => unknown
}

/** Runs one task at a time: asks, sends, and tells how it went. */
export function useTask(tell: Tell = showInfo) {
  const act = useAction(async ({ ask, title = '提示', busy, send, done, failed, undone = failed, next }: Task<any>) => {
    if (ask && !await confirm(title, ask)) return
    try {
      const reply = await withLoading(send(), busy)
      const text = typeof done === 'function' ? done(reply) : done
      tell(text || undone, text ? 'success' : 'error')
      if (text) next?.()
    }
    catch (error) {
      tell(errorText(error, failed), 'error')
    }
  })
  return <R>(task: Task<R>) => act(task)
}

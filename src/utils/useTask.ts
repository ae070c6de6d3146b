import { confirm, errorText, showInfo } from './dialog'
import { orLoadAnew, useAction, withLoading } from './useAction'

/** Shows a short message, as `showInfo` does. */
export type Tell = (text: string, icon?: 'none' | 'success' | 'error') => void

/** Something that is done to a member's records, with its question and messages. */
export interface Task<R> {
  /** The question before it begins; without one it begins at once. */
  ask?: string
  /** The question's title. */
  title?: string
  /** The text of the loading mark. */
  busy?: string
  send: () => Promise<R>
  /** The message after a success. If it is empty for this reply, nothing was done: then `undone` is shown. */
  done: string | ((reply: R) => string | null | undefined)
  undone?: string
  /** The message for a failure that has no text of its own. */
  failed: string
  /** Runs after a success. */
  next?: () => unknown
}

/** Gives a function that runs a task: asks, sends, and shows how it went. Only one task runs at a time. */
export function useTask(tell: Tell = showInfo) {
  const act = useAction(async ({ ask, title = '提示', busy, send, done, failed, undone = failed, next }: Task<any>) => {
    if (ask && !await confirm(title, ask)) return
    try {
      const reply = await withLoading(orLoadAnew(send()), busy)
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

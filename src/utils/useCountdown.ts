import { onScopeDispose, reactive } from 'vue'

export interface CountdownTexts {
  /** The button's text while seconds are left. */
  running: (left: number) => string
  idle?: string
  /** The text when the time has run out; by default `idle`. */
  done?: string
  /** True: the `running` text shows at once, not only after a second. */
  atOnce?: boolean
}

/** Counts the seconds until a button may be tapped again: show `text`, block the button while `counting`. */
export function useCountdown({ running, idle = '获取验证码', done = idle, atOnce = false }: CountdownTexts) {
  let timer: ReturnType<typeof setInterval>
  const countdown = reactive({ text: idle, counting: false, start, stop: () => stop(idle) })
  onScopeDispose(() => clearInterval(timer))
  return countdown

  function start(seconds: number) {
    clearInterval(timer)
    // By the clock: timers stop while the person reads the message in another app.
    const end = Date.now() + seconds * 1000
    countdown.counting = true
    if (atOnce) countdown.text = running(seconds)
    timer = setInterval(() => {
      const left = Math.round((end - Date.now()) / 1000)
      if (left > 0) countdown.text = running(left)
      else stop(done)
    }, 1000)
  }

  function stop(text: string) {
    clearInterval(timer)
    Object.assign(countdown, { text, counting: false })
  }
}

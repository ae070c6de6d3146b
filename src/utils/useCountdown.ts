import { onScopeDispose, reactive } from 'vue'

export interface CountdownTexts {
  /** What the button reads while so many seconds are left. */
  running: (left: number) => string
  idle?: string
  /** What it reads when the time has run out. */
  done?: string
  /** True: the first text stands at once, not after the first second. */
  atOnce?: boolean
}

/** The wait before something may be asked for again. */
export function useCountdown({ running, idle = '获取验证码', done = idle, atOnce = false }: CountdownTexts) {
  let timer: ReturnType<typeof setInterval>
  const countdown = reactive({ text: idle, counting: false, start, stop: () => stop(idle) })
  onScopeDispose(() => clearInterval(timer))
  return countdown

  function start(seconds: number) {
    clearInterval(timer)
    // Timers rest while the person reads the message in another app; the clock doesn't.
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

import { onPageScroll, onUnload } from '@dcloudio/uni-app'
import { nextTick, ref } from 'vue'
import { measurePage } from './measurePage'

/** Space between the tabs and the section below them, in pixels. */
const gap = 10

/** The index of the last section that begins above `position`; 0 when none does. */
export function sectionAt(tops: readonly number[], position: number) {
  const next = tops.findIndex(top => top > position)
  return Math.max(0, (next < 0 ? tops.length : next) - 1)
}

/**
 * Tabs that lead to sections of the page and follow its scrolling. `bar` selects the tabs that stick to
 * the page's top, `sections` their sections in order. Call `measure` after whatever moves the sections.
 */
export function useAnchors(bar: string, sections: () => string[]) {
  const current = ref(0)
  let tops: number[] = []
  let position = 0
  /** While a jump scrolls the page, the scrolling doesn't change the tab. */
  let jumping = false
  const timers: Record<'measure' | 'release' | 'follow', ReturnType<typeof setTimeout> | undefined> = { measure: undefined, release: undefined, follow: undefined }
  onUnload(() => Object.values(timers).forEach(clearTimeout))

  function after(delay: number, name: keyof typeof timers, run: () => void) {
    clearTimeout(timers[name])
    timers[name] = setTimeout(() => {
      timers[name] = undefined
      run()
    }, delay)
  }

  const measure = (delay = 80) => after(delay, 'measure', async () => {
    await nextTick()
    tops = await sectionTops()
  })

  /** For each section the scroll position that puts it right below the tabs, or as near as the page's end allows. */
  async function sectionTops() {
    const [page, [tabs] = [], ...boxes] = await measurePage(bar, ...sections())
    const end = page.scrollHeight - page.height
    return boxes.map(([box]) => box ? Math.max(0, Math.min(end, box.top + page.scrollTop - (tabs?.height ?? 0) - gap)) : Infinity)
  }

  const release = () => (jumping = false)

  async function jump(at: number) {
    if (at === current.value && !jumping) return
    current.value = at
    jumping = true
    tops = await sectionTops()
    const scrollTop = tops[at]
    if (scrollTop === undefined || scrollTop === Infinity) return release()
    after(600, 'release', release)
    uni.pageScrollTo({ scrollTop, duration: 300, fail: release, complete: () => measure(200) })
  }

  onPageScroll(({ scrollTop }) => {
    position = scrollTop
    if (timers.follow) return
    after(50, 'follow', () => {
      if (!jumping && tops.length) current.value = sectionAt(tops, position + gap)
    })
  })

  return { current, jump, measure }
}

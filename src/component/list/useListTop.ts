import { nextTick, watch } from 'vue'
import { measurePage } from '@/utils/measurePage'
import { useIsShown } from '@/utils/useIsShown'

/** Space between the headings and the first row, in pixels. */
const gap = 10

/**
 * Scrolls back to a list's first row, below the headings that stay in sight, whenever `anew` changes to something.
 * The list, or what stands in its place while it loads, has the class `list-top`.
 */
export function useListTop(anew: () => unknown) {
  const isShown = useIsShown()
  watch(anew, value => value && isShown() && nextTick(showTop))
}

async function showTop() {
  const [page, [list] = [], headings = []] = await measurePage('.list-top', '.sticky')
  // Narrow ones are menus beside the list: they cover none of it.
  const covered = headings.filter(({ width }) => width > page.width / 2)
    .reduce((end, { top, bottom }) => top <= end + 1 ? Math.max(end, bottom) : end, 0)
  if (list && list.top < covered) uni.pageScrollTo({ scrollTop: page.scrollTop + list.top - covered - gap, duration: 0 })
}

import { measurePage } from '@/utils/measurePage'

/** The id of a form's row on the screen. */
export const rowId = (key: string) => `row-${key}`

/** Scrolls the page so that a row of its form stands in the upper part of the screen. */
export async function goToRow(key: string) {
  const [page, [row] = []] = await measurePage(`#${rowId(key)}`)
  if (row) uni.pageScrollTo({ scrollTop: Math.max(0, page.scrollTop + row.top - page.height / 4) })
}

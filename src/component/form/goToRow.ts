/** The id of a form's row on the screen. */
export const rowId = (key: string) => `row-${key}`

/** Scrolls the page so that a row of its form stands in the upper part of the screen. */
export function goToRow(key: string) {
  const query = uni.createSelectorQuery()
  query.selectViewport().fields({ size: true, scrollOffset: true }, () => {})
  query.select(`#${rowId(key)}`).boundingClientRect(() => {})
  query.exec(([page, row]: [{ height: number, scrollTop: number }, { top: number } | null]) => {
    if (row) uni.pageScrollTo({ scrollTop: Math.max(0, page.scrollTop + row.top - page.height / 4) })
  })
}

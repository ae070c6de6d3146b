interface Viewport { width: number, height: number, scrollTop: number, scrollHeight: number }
interface Box { top: number, bottom: number, width: number, height: number }

/** Measures the page on the screen: its size and scrolling, then for each selector the boxes found; all in pixels. */
export const measurePage = (...selectors: string[]) => new Promise<[Viewport, ...Box[][]]>((done) => {
  const query = uni.createSelectorQuery()
  query.selectViewport().fields({ size: true, scrollOffset: true }, () => {})
  for (const selector of selectors) query.selectAll(selector).boundingClientRect(() => {})
  query.exec(done)
})

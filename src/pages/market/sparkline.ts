/** One stroke of a small price curve: a bar turned about its left end, in rpx. */
export interface Stroke { left: number, top: number, width: number, angle: number, colour: string }

/** The strokes that join the values within a box of 132 × 72. */
export function buildSparkline(values: readonly number[], colour: string): Stroke[] {
  const low = Math.min(...values)
  const range = Math.max(...values) - low || 1
  const points = values.map((value, at) => ({
    x: 4 + 124 * at / (values.length - 1),
    y: 10 + 52 * (1 - (value - low) / range),
  }))
  return points.slice(1).map((end, at) => {
    const { x, y } = points[at]!
    return {
      left: x,
      top: y,
      width: Math.hypot(end.x - x, end.y - y),
      angle: Math.atan2(end.y - y, end.x - x) * 180 / Math.PI,
      colour,
    }
  })
}

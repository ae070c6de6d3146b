/** Calls `turn` when a finger swipes sideways: 1 for the next tab or page, -1 for the one before. */
export function useSwipe(turn: (by: number) => void) {
  let finger = { clientX: 0, clientY: 0 }
  return {
    touch: ({ changedTouches }: TouchEvent) => (finger = changedTouches[0]!),
    letGo({ changedTouches }: TouchEvent) {
      const { clientX, clientY } = changedTouches[0]!
      const [across, down] = [clientX - finger.clientX, clientY - finger.clientY]
      if (Math.abs(across) > 60 && Math.abs(across) > 2 * Math.abs(down)) turn(-Math.sign(across))
    },
  }
}

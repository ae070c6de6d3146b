/** The card that scrolling has come to, and how far the page was scrolled then. */
interface Reading { card: number, scrollTop: number }

/** Smaller moves back up are the finger's own. */
const steady = 15

/** Where a scroll leads, among cards whose upper edges lie at `tops`: one card further at most. */
export function readOn({ card, scrollTop: last }: Reading, scrollTop: number, tops: number[]): Reading {
  if (scrollTop <= 0) return { card: 0, scrollTop: 0 }
  if (scrollTop >= last) return { card: card + 1 < tops.length && scrollTop >= 0.9 * tops[card]! ? card + 1 : card, scrollTop }
  if (last - scrollTop < steady) return { card, scrollTop: last }
  return { card: card >= 2 && scrollTop < tops[card - 1]! ? card - 1 : card, scrollTop }
}

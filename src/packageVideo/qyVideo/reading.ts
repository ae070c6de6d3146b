/** The card that the person has scrolled to, and how far the page was scrolled then. */
interface Reading { card: number, scrollTop: number }

/** Moves back up by fewer pixels don't count: a finger is never quite still. */
const steady = 15

/** Gives the card that is read after a scroll: at most one card further. `tops`: the upper edges of the cards. */
export function readOn({ card, scrollTop: last }: Reading, scrollTop: number, tops: number[]): Reading {
  if (scrollTop <= 0) return { card: 0, scrollTop: 0 }
  if (scrollTop >= last) return { card: card + 1 < tops.length && scrollTop >= 0.9 * tops[card]! ? card + 1 : card, scrollTop }
  if (last - scrollTop < steady) return { card, scrollTop: last }
  return { card: card >= 2 && scrollTop < tops[card - 1]! ? card - 1 : card, scrollTop }
}

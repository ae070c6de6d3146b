export interface ListingState { id: number, name: string, look: string }

/** The states of a material's review. */
export const reviews = [
  { id: 0, name: '待审核', look: 'is-waiting' },
  { id: 1, name: '审核通过', look: 'is-passed' },
  { id: 2, name: '审核不通过', look: 'is-refused' },
] as const satisfies ListingState[]

/** The states of an offer that has passed the review: buyers see it or not. */
export const validity = [
  { id: 0, name: '有效', look: 'is-passed' },
  { id: 1, name: '无效', look: 'is-refused' },
] as const satisfies ListingState[]

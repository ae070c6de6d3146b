/** A side of an identity card: the portrait's or the emblem's. */
export type CardSide = 'front' | 'back'

/** What the servers read from the picture of a side. */
export interface CardReading {
  /** "normal": the side was recognised. */
  image_status?: string
  name?: string
  idcardno?: string
  /** YYYYMMDD */
  start_date?: string
  /** YYYYMMDD; empty or in words for a card that never expires. */
  end_date?: string
}

const hasNoDate = (text = '') => ['', '长期', '永久'].includes(text)
const dated = (text = '') => hasNoDate(text) ? '' : text.replace(/^(.{4})(..)(..)$/, '$1-$2-$3')

/** Gives the validity as YYYY-MM-DD. For a card that never expires, `end` is the text `permanent`. */
export const cardValidity = ({ start_date, end_date }: CardReading, permanent: string) =>
  ({ start: dated(start_date), end: hasNoDate(end_date) ? permanent : dated(end_date) })

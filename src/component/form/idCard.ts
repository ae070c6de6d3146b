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
  /** The same; empty or in words for a card without end. */
  end_date?: string
}

const hasNoDate = (text = '') => ['', '长期', '永久'].includes(text)
const dated = (text = '') => hasNoDate(text) ? '' : text.replace(/^(.{4})(..)(..)$/, '$1-$2-$3')

/** The validity as YYYY-MM-DD; `permanent` is how the end of a card without end is written. */
export const cardValidity = ({ start_date, end_date }: CardReading, permanent: string) =>
  ({ start: dated(start_date), end: hasNoDate(end_date) ? permanent : dated(end_date) })

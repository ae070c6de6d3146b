import { formatTime } from '@/utils/dates'

/** The date in a folder's name: for most boxes without leading zeros. */
const dateIn = (box: string, day: Date) => box === 'zsImg' ? formatTime(day) : `${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}`

/** Where the pictures of a form are stored: a folder for each day. */
export const pictureFolder = (box: string, day = new Date()) => `vell-image/${box}/${dateIn(box, day)}/`

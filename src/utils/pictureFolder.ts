import { formatTime } from '@/utils/dates'

/** The boxes in whose folders the day stands as 2024-03-05. */
const padded = ['verify', 'zsImg', 'dzl', 'gxsl', 'jcbg']
const dateIn = (box: string, day: Date) => padded.includes(box) ? formatTime(day) : `${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}`

/** Where the pictures of a form are stored: a folder for each day. */
export const pictureFolder = (box: string, day = new Date()) => `vell-image/${box}/${dateIn(box, day)}/`

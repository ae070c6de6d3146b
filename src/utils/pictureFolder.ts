import { formatTime } from './dates'

/** The kinds whose folders write the day as 2024-3-5; the others write 2024-03-05. */
const unpadded = ['applyModel', 'authImg', 'enProductImg', 'ModifiedImg', 'smlImg', 'viProductImg', 'vismlImg', 'ZjProductImg']
const dateIn = (box: string, day: Date) => unpadded.includes(box) ? `${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}` : formatTime(day)

/** The folder in which pictures of one kind are stored that day. */
export const pictureFolder = (box: string, day = new Date()) => `vell-image/${box}/${dateIn(box, day)}/`

import { formatTime } from './dates'

/** The boxes in whose folders the day stands as 2024-3-5. */
const unpadded = ['applyModel', 'authImg', 'enProductImg', 'ModifiedImg', 'smlImg', 'viProductImg', 'vismlImg', 'ZjProductImg']
const dateIn = (box: string, day: Date) => unpadded.includes(box) ? `${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}` : formatTime(day)

/** Where pictures of one kind are stored: a folder for each day. */
export const pictureFolder = (box: string, day = new Date()) => `vell-image/${box}/${dateIn(box, day)}/`

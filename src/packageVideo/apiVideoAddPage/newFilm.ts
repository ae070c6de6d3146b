import type { PickedFilm } from '@/platform/filmStore'
import type { FilmTag } from '../api/memberVideos'

const largest = 104_857_600
export const mostTags = 10

/** Tells why a film can't be uploaded; empty when it can. Some phones don't know its duration: then the server judges it. */
export function filmFault({ size, duration }: Pick<PickedFilm, 'size' | 'duration'>) {
  if (duration && duration < 5) return `很抱歉，视频时长不能小于5s，当前为${Math.floor(duration * 10) / 10}s`
  return size > largest ? `很抱歉，视频最大允许100M，当前为${(size / 1_048_576).toFixed(2)}M` : ''
}

export const chosenTags = (tags: FilmTag[]) => tags.filter(({ selected }) => selected).map(({ name }) => name)

/** The chosen tags in the form that the server expects. */
export const labelOf = (tags: FilmTag[]) => chosenTags(tags).map(name => `@1@${name}`).join('')

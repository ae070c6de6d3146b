import { pickPictures, upload } from '@/core/upload'
import { errorText, showInfo } from './dialog'
import { withLoading } from './useAction'

interface PickOptions {
  /** Ends in "/". */
  folder: string
  count?: number
  /** Replaces the choice of pictures, for instance by other files. */
  pick?: () => Promise<string[]>
  pickFailText?: string
  loading?: string
  okText?: string
  failText?: string
  /** Called for each picture, in the order of the choice, as soon as it is stored. */
  onStored?: (address: string) => void
}

/** Lets the person choose pictures and uploads them; gives the addresses of those that were stored. */
export async function pickAndUpload({
  folder,
  count,
  pick = () => pickPictures({ count }),
  pickFailText = '选择图片失败',
  loading = '上传中...',
  okText = '上传成功',
  failText = '上传失败',
  onStored,
}: PickOptions) {
  const pictures = await pick().catch((error) => {
    if (errorText(error)) showInfo(pickFailText)
    return []
  })
  if (!pictures.length) return []
  let told = okText
  const uploads = pictures.map(picture => upload(picture, folder).catch((error) => {
    told = errorText(error) && failText
    return ''
  }))
  /** Keeps the order of the choice, whichever is stored first: the first picture becomes the listing's cover. */
  async function handOn() {
    const stored: string[] = []
    for (const uploading of uploads) {
      const address = await uploading
      if (!address) continue
      stored.push(address)
      onStored?.(address)
    }
    return stored
  }
  const stored = await withLoading(handOn(), loading)
  // Not `showInfo`, whose toast blocks taps: the next picture can be added at once.
  if (told) uni.showToast({ title: told, icon: 'none' })
  return stored
}

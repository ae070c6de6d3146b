import { pickPictures, upload } from '@/core/upload'
import { errorText, showInfo } from './dialog'
import { withLoading } from './useAction'

interface PickOptions {
  /** Ends in "/". */
  folder: string
  count?: number
  /** Lets the person choose something else than pictures. */
  pick?: () => Promise<string[]>
  pickFailText?: string
  loading?: string
  okText?: string
  failText?: string
  /** Told of each picture as soon as it is stored. */
  onStored?: (address: string) => void
}

/** Lets the person choose pictures and stores them; gives the addresses of those that were stored. */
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
  const store = async (picture: string) => {
    try {
      const address = await upload(picture, folder)
      onStored?.(address)
      return address
    }
    catch (error) {
      told = errorText(error) && failText
      return ''
    }
  }
  const stored = await withLoading(Promise.all(pictures.map(store)), loading)
  // The next picture can be added at once: unlike the app's usual toast this one keeps no taps from the page.
  if (told) uni.showToast({ title: told, icon: 'none' })
  return stored.filter(Boolean)
}

import { Failure, TakenElsewhere } from '@/core/failure'
import { http } from '@/core/http'
import { pickPictures, upload } from '@/core/upload'
import { errorText } from './dialog'
import { pictureFolder } from './pictureFolder'
import { withLoading } from './useAction'

interface OcrResult<T> {
  /** The address of the picture. */
  image: string
  /** What was read from it. */
  ocrData: T
}

/** Uploads a picture of a card and lets the service at `path` read it. Without `filePath` the person picks a picture. */
export async function getCardData<T>(path: string, method: 'get' | 'post', filePath?: string): Promise<OcrResult<T>> {
  const picture = filePath || (await pickPictures().catch((error) => {
    throw new Failure(`选择图片失败: ${JSON.stringify(error)}`)
  }))[0]!
  return withLoading(read(picture), '正在识别...')

  async function read(picture: string) {
    const image = await upload(picture, pictureFolder('ocrImage')).catch((error) => {
      if (error instanceof TakenElsewhere) throw error
      throw new Failure(`上传图片失败: ${errorText(error)}`)
    })
    return { image, ocrData: await http[method]<T>(path, { url: image }) }
  }
}

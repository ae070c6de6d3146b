import { download, openDocument } from '@/platform/files'
import { checkFileType } from '@/utils/checkHelpers'
import { showInfo } from '@/utils/dialog'
import { withLoading } from '@/utils/useAction'

/** Shows a stored picture large, or a document in the phone's viewer. */
export async function openFile(url: string) {
  if (!url) return showInfo('下载失败')
  if (checkFileType(url)) return uni.previewImage({ urls: [url] })
  try {
    await withLoading(download(url).then(openDocument), '正在打开...')
  }
  catch {
    showInfo('下载失败')
  }
}

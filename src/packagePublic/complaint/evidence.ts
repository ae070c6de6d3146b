import { linkAddress } from '@/component/article/richText/cleanHtml'
import { download, openDocument } from '@/platform/files'
import { openOutside } from '@/platform/outsideLink'
import { getNowDate } from '@/utils/dates'
import { showInfo } from '@/utils/dialog'
import { pickAndUpload } from '@/utils/pickAndUpload'
import { withLoading } from '@/utils/useAction'
import type { Evidence } from '../api/complaints'

export const isPicture = ({ type }: Evidence) => type === 'image'

/** Shows all pictures large, beginning with the one that was tapped; any other file opens outside the app. */
export async function openEvidence(list: Evidence[], at: number) {
  const tapped = list[at]!
  if (isPicture(tapped)) {
    const pictures = list.filter(isPicture)
    return uni.previewImage({ urls: pictures.map(({ file }) => file), current: pictures.indexOf(tapped), fail: () => showInfo('预览图片失败') })
  }
  // The other party has sent the address: it must not start anything on the phone.
  const address = linkAddress(tapped.file)
  if (!address) return showInfo('无法打开该文件')
  const path = await withLoading(download(address), '准备打开...').catch(() => '')
  if (!path) return showInfo('文件下载失败')
  await openDocument(path, address.split('/').pop()).catch(() => openOutside(path)).catch(() => showInfo('无法打开该文件'))
}

const ways = [
  {
    name: '选择图片',
    type: 'image',
    pickFailText: '选择图片失败',
    failText: '部分文件上传失败',
    pick: async () => [(await uni.chooseImage({ count: 8, sizeType: ['original', 'compressed'] })).tempFilePaths].flat(),
  },
  {
    name: '选视频',
    type: 'video',
    pickFailText: '选择视频失败',
    failText: '视频上传失败',
    pick: async () => [(await uni.chooseVideo({ maxDuration: 60, camera: 'back' })).tempFilePath],
  },
]

/** Lets the person choose pictures or a film; each is added as soon as it is stored. */
export async function addEvidence(add: (evidence: Evidence) => void) {
  const { tapIndex } = await uni.showActionSheet({ itemList: ways.map(({ name }) => name) }).catch(() => ({ tapIndex: -1 }))
  const way = ways[tapIndex]
  if (!way) return
  const { type, pick, pickFailText, failText } = way
  await pickAndUpload({ folder: `vell-files/complaintFiles/${getNowDate()}/`, pick, pickFailText, failText, onStored: file => add({ file, type }) })
}

import { openAppSetting } from '@/platform/appSettings'
import { savePicture } from '@/platform/files'
import { confirm, showInfo } from './dialog'
import { withLoading } from './useAction'

/** Saves a picture to the phone's album; true when it has worked. Without the permission it offers to open the phone's settings. */
export async function saveToAlbum(picture: string, name: string, loading = '正在保存...') {
  try {
    await withLoading(savePicture(picture), loading)
    return true
  }
  catch (error) {
    if (!/auth|deny|cancel/i.test(JSON.stringify(error))) showInfo('保存失败')
    else if (await confirm('提示', `需要相册权限才能保存${name}，是否前往设置开启？`)) openAppSetting()
    return false
  }
}

import { openAppSetting } from '@/platform/appSettings'
import { savePicture } from '@/platform/files'
import { confirm, showInfo } from './dialog'
import { withLoading } from './useAction'

/** Puts a picture into the album; true when it is there. Where the permission is missing, the phone's settings are offered. */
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

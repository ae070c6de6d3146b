import { openAppSetting } from '@/platform/appSettings'
import { requestCamera } from '@/platform/permissions'
import { confirm, errorText, showInfo } from '@/utils/dialog'
import { pickAndUpload } from '@/utils/pickAndUpload'
import { withLoading } from '@/utils/useAction'
import { updateHeadPortrait } from './api'

async function requestCameraAndAlbumPermission() {
  const permission = await requestCamera()
  const toSettings = permission === 'blocked' && await confirm('权限申请', '需要您开启相机权限，用于拍摄照片设置头像。是否前往设置开启？', { ok: '去设置' })
  if (toSettings) openAppSetting()
  return permission === 'granted'
}

/** Lets the member choose a new picture of himself; gives its address once it is saved. */
export async function doChooseAvatar() {
  if (!await confirm('头像设置', '需要使用相机或相册权限，用于拍摄或选择照片来设置您的头像。', { ok: '好的' })) return
  if (!await requestCameraAndAlbumPermission()) return showInfo('未获得相机权限，无法设置头像')
  const [address] = await pickAndUpload({ folder: 'vell-image/avatar/', okText: '' })
  if (!address) return
  try {
    await withLoading(updateHeadPortrait(address), '上传中...')
    showInfo('修改成功', 'success')
    return address
  }
  catch (error) {
    showInfo(errorText(error, '修改失败'))
  }
}

import { confirm } from '@/utils/dialog'

/** Asks before the phone does whether the album and the camera may be used. */
export const pictureConsent = () => confirm('提示', '请授权引用正常访问（存储，相机）等权限，用于企业信息上传并快速进行企业认证！')

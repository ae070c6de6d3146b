import { hmac } from '@noble/hashes/hmac.js'
import { sha1 } from '@noble/hashes/legacy.js'
import { extension } from '@/platform/files'
import { smallerPhoto } from '@/platform/pictures'
import { base64 } from './base64'
import { utf8 } from './bytes'
import { fileHost } from './endpointBases'
import { Failure, TakenElsewhere } from './failure'
import { http } from './http'

/** Credentials with which the app may write to the object store for a while. */
export interface UploadCredential {
  accesskeyId: string
  accessKeySecret: string
  securityToken: string
  expiration: string
}

const maxBytes = 10_485_760

const given = new Set<string>()

/** Makes a file name that wasn't used before: the time alone isn't enough, since several pictures are uploaded at once. */
function newName() {
  let name: string
  do name = `${Date.now()}${Math.floor(Math.random() * 150)}`
  while (given.has(name))
  given.add(name)
  return name
}

function form(key: string, credential: UploadCredential) {
  const policy = base64(utf8(JSON.stringify({
    expiration: credential.expiration,
    conditions: [['content-length-range', 0, maxBytes]],
  })))
  return {
    key,
    policy,
    'OSSAccessKeyId': credential.accesskeyId,
    'signature': base64(hmac(sha1, utf8(credential.accessKeySecret), utf8(policy))),
    'success_action_status': '200',
    'x-oss-security-token': credential.securityToken,
    'x-oss-content-type': 'image/jpg',
  }
}

/** Stores a picked file under `folder`, which ends in "/"; gives its address. */
export async function upload(picked: string, folder: string): Promise<string> {
  const credential = await http.get<UploadCredential>('/core/oss/sts/weChatApp').catch((error) => {
    if (error instanceof TakenElsewhere) throw error
    throw new Failure(`获取OSS凭证失败: ${JSON.stringify(error)}`)
  })
  if (!picked || picked.length < 9) {
    uni.showModal({ title: '图片错误', content: '请重试', showCancel: false })
    throw new Failure(`图片路径错误: ${picked}`)
  }
  const filePath = await smallerPhoto(picked)
  const key = folder + newName() + await extension(filePath)
  return new Promise((done, fail) => uni.uploadFile({
    url: fileHost,
    filePath,
    name: 'file',
    formData: form(key, credential),
    success: reply => reply.statusCode === 200 ? done(fileHost + key) : fail(new Failure(`上传错误:${JSON.stringify(reply)}`)),
    fail: lost => fail({ ...lost, wxaddinfo: fileHost }),
  }))
}

/** Like `upload`, for callers with callbacks. */
export function uploadToStorage(filePath: string, folder: string, onSuccess: (url: string) => void, onFail: (error: unknown) => void) {
  upload(filePath, folder).then(onSuccess, onFail)
}

/** Lets the person choose pictures from the album or take one. */
export async function pickPictures({ count = 1 } = {}) {
  return [(await uni.chooseImage({ count, sizeType: ['compressed'] })).tempFilePaths].flat()
}

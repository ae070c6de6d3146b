import { Hono } from 'hono'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { upload, uploadToStorage } from '../src/core/upload'
import { storageRoutes, uploadCredential } from './storage'

const store = new Hono().route('/files', storageRoutes)
const picked = '_doc/camera/coa.PNG'
let credential = uploadCredential(101)
let size = 5
const showModal = vi.fn()

async function post({ url, name, formData }: UniApp.UploadFileOption) {
  const body = new FormData()
  for (const [field, value] of Object.entries(formData!)) body.append(field, String(value))
  body.append(name!, new File([new Uint8Array(size).fill(7)], 'coa.png'))
  const reply = await store.request(url, { method: 'POST', body })
  return { statusCode: reply.status, data: await reply.text() }
}

beforeEach(() => {
  credential = uploadCredential(101)
  size = 5
  vi.stubGlobal('uni', {
    getStorageSync: () => 'x',
    getDeviceInfo: () => ({ platform: 'android' }),
    arrayBufferToBase64: (buffer: ArrayBuffer) => Buffer.from(buffer).toString('base64'),
    request: ({ success, complete }: UniApp.RequestOptions) => {
      success!({ statusCode: 200, data: { code: 200, data: credential } } as any)
      complete?.({} as any)
    },
    uploadFile: (options: UniApp.UploadFileOption) => post(options).then(options.success as () => void),
    showModal,
  })
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

describe('upload', () => {
  it('stores a file that can be fetched again', async () => {
    const url = await upload(picked, 'vell-image/dzl/2024-03-05/')
    expect(url).toMatch(/^\/files\/vell-image\/dzl\/2024-03-05\/\d{14,16}\.PNG$/)
    const kept = await store.request(url)
    expect(kept.headers.get('content-type')).toBe('image/png')
    expect(new Uint8Array(await kept.arrayBuffer())).toEqual(new Uint8Array(5).fill(7))
  })

  it('gives pictures of one moment addresses of their own', async () => {
    vi.useFakeTimers({ toFake: ['Date'] })
    vi.spyOn(Math, 'random').mockReturnValueOnce(0.5).mockReturnValueOnce(0.5)
    const urls = await Promise.all(Array.from({ length: 9 }, () => upload(picked, 'vell-image/dzl/')))
    expect(new Set(urls).size).toBe(9)
  })

  it.each([
    ['a file over 10 MiB', 'EntityTooLarge', () => { size = 10_485_761 }],
    ['a wrong secret', 'SignatureDoesNotMatch', () => { credential = { ...credential, accessKeySecret: 'guessed' } }],
    ['a foreign token', 'InvalidSecurityToken', () => { credential = { ...credential, securityToken: 'guessed' } }],
    ['an unknown key id', 'InvalidAccessKeyId', () => { credential = { ...credential, accesskeyId: 'guessed' } }],
    ['credentials that have run out', 'AccessDenied', () => { credential = { ...credential, expiration: '2020-01-01T00:00:00Z' } }],
  ])('is refused for %s', async (_, code, spoil) => {
    spoil()
    await expect(upload(picked, 'vell-image/dzl/')).rejects.toThrow(new RegExp(`^上传错误:.*${code}`))
  })

  it('takes a file of exactly 10 MiB', async () => {
    size = 10_485_760
    await expect(upload(picked, 'vell-image/dzl/')).resolves.toContain('vell-image/dzl/')
  })

  it('tells a path that cannot be one', async () => {
    const error = await new Promise<unknown>((done, fail) => uploadToStorage('12345678', 'vell-image/dzl/', fail, done))
    expect(error).toMatchObject({ message: '图片路径错误: 12345678' })
    expect(showModal).toHaveBeenCalledWith(expect.objectContaining({ title: '图片错误', content: '请重试' }))
  })
})

it('drops the oldest files when the store is full', async () => {
  size = 10_000_000
  const urls = []
  for (let n = 0; n < 11; n++) urls.push(await upload(picked, 'vell-image/full/'))
  expect((await store.request(urls[0]!)).status).toBe(404)
  expect((await store.request(urls[1]!)).status).toBe(200)
}, 30_000)

import { beforeEach, expect, it, vi } from 'vitest'
import { TakenElsewhere } from '@/core/failure'
import { upload } from '@/core/upload'
import { getCardData } from './cardData'
import { pickAndUpload } from './pickAndUpload'

vi.mock('@/core/upload', async () => ({
  upload: vi.fn(async (file: string, folder: string) => folder + file),
  pickPictures: async () => (await uni.chooseImage({})).tempFilePaths,
}))
const showToast = vi.fn()
const hideLoading = vi.fn()
const chooseImage = vi.fn(async () => ({ tempFilePaths: ['a.png', 'b.png', 'c.png'] }))
beforeEach(() => {
  vi.clearAllMocks()
  vi.stubGlobal('getCurrentPages', () => [])
  vi.stubGlobal('uni', { showToast, hideLoading, showLoading: vi.fn(), chooseImage })
})

it('keeps the pictures that were stored and tells that one was not', async () => {
  vi.mocked(upload).mockResolvedValueOnce('x/a.png').mockRejectedValueOnce({ errMsg: 'uploadFile:fail' })
  expect(await pickAndUpload({ folder: 'x/' })).toEqual(['x/a.png', 'x/c.png'])
  expect(showToast).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title: '上传失败' }))
  expect(hideLoading).toHaveBeenCalledOnce()
})

it('hands the pictures on in the order of the choice, whichever is stored first', async () => {
  vi.mocked(upload).mockReturnValueOnce(new Promise(done => setTimeout(done, 20, 'x/a.png')))
  const onStored = vi.fn()
  await pickAndUpload({ folder: 'x/', onStored })
  expect(onStored.mock.calls.flat()).toEqual(['x/a.png', 'x/b.png', 'x/c.png'])
})

it('says nothing when the person picks none', async () => {
  chooseImage.mockRejectedValueOnce({ errMsg: 'chooseImage:fail cancel' })
  expect(await pickAndUpload({ folder: 'x/' })).toEqual([])
  expect(showToast).not.toHaveBeenCalled()
})

it('says nothing over the login that an upload has asked for', async () => {
  chooseImage.mockResolvedValueOnce({ tempFilePaths: ['a.png'] })
  vi.mocked(upload).mockRejectedValueOnce(new TakenElsewhere(3003))
  expect(await pickAndUpload({ folder: 'x/' })).toEqual([])
  expect(showToast).not.toHaveBeenCalled()
})

it('ends the loading mark of a card that could not be uploaded', async () => {
  vi.mocked(upload).mockRejectedValueOnce({ errMsg: 'uploadFile:fail' })
  await expect(getCardData('/member/idCardAuth/imageA', 'get')).rejects.toThrow('上传图片失败: 网络出错')
  expect(hideLoading).toHaveBeenCalledOnce()
})

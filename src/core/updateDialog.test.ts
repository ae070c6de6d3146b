import { beforeEach, expect, it, vi } from 'vitest'
import { installFakeUni } from '../../test/fakeUni'
import type { UpdateInfo } from './updateConfig'

const updater = vi.hoisted(() => ({ installedVersion: async () => ({}), installVersion: vi.fn(), restart: vi.fn() }))
vi.mock('@/platform/updater', () => updater)
let updateType: UpdateInfo['updateType']
vi.mock('./updateConfig', () => ({ updateConfig: { getServerNo: (_installed: object, _asked: boolean, offer: (update: object) => void) => void offer({ updateType }) } }))

let uni: ReturnType<typeof installFakeUni>
let dialog: typeof import('./updateDialog')
const settle = () => new Promise(done => setTimeout(done))
beforeEach(async () => {
  vi.resetModules()
  vi.clearAllMocks()
  uni = installFakeUni()
  uni.answers.showModal = async () => ({ confirm: true })
  updater.installVersion.mockResolvedValue(false)
  dialog = await import('./updateDialog')
})

it('who comes back without a version that he must have is asked again, who may do without isn\'t', async () => {
  updateType = 'solicit'
  await dialog.checkUpdate()
  await settle()
  dialog.claimUpdate()
  expect(uni.calls('showModal')).toHaveLength(1)

  updateType = 'forcibly'
  await dialog.checkUpdate()
  await settle()
  dialog.claimUpdate()
  // One question at a time.
  dialog.claimUpdate()
  expect(uni.calls('showModal')).toHaveLength(3)
})

it('the back key doesn\'t lead past a version that he must have', async () => {
  updateType = 'forcibly'
  const answers = [{ confirm: false }, { confirm: false }, { confirm: true }]
  uni.answers.showModal = async () => answers.shift()
  await dialog.checkUpdate()
  await settle()
  expect(answers).toEqual([])
  expect(updater.installVersion).toHaveBeenCalledOnce()
})

it('a version that is on its way shows, and isn\'t fetched twice', async () => {
  updateType = 'forcibly'
  let arrive = () => {}
  updater.installVersion.mockImplementation((_, comes: () => () => void) => {
    const end = comes()
    return new Promise(done => (arrive = () => {
      end()
      done(true)
    }))
  })
  await dialog.checkUpdate()
  await settle()
  expect(uni.calls('showLoading')).toEqual([expect.objectContaining({ title: '正在下载...' })])
  dialog.claimUpdate()
  await dialog.checkUpdate(true)
  expect(uni.toasts()).toEqual(['正在下载新版本'])
  expect(uni.calls('showModal')).toHaveLength(1)
  arrive()
  await settle()
  expect(uni.calls('hideLoading')).toHaveLength(1)
  expect(updater.restart).toHaveBeenCalledOnce()
})

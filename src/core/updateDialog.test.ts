import { expect, it, vi } from 'vitest'
import { installFakeUni } from '../../test/fakeUni'
import type { UpdateInfo } from './updateConfig'

const uni = installFakeUni()
uni.answers.showModal = async () => ({ confirm: true })
let updateType: UpdateInfo['updateType']
vi.mock('@/platform/updater', () => ({ installedVersion: async () => ({}), installVersion: async () => {} }))
vi.mock('./updateConfig', () => ({ updateConfig: { getServerNo: (_installed: object, _asked: boolean, offer: (update: object) => void) => offer({ updateType }) } }))
const { checkUpdate, claimUpdate } = await import('./updateDialog')

it('who comes back without a version that he must have is asked again, who may do without isn\'t', async () => {
  updateType = 'solicit'
  await checkUpdate()
  await vi.waitFor(() => expect(uni.calls('showModal')).toHaveLength(1))
  claimUpdate()
  expect(uni.calls('showModal')).toHaveLength(1)

  updateType = 'forcibly'
  await checkUpdate()
  await new Promise(done => setTimeout(done))
  claimUpdate()
  // One question at a time.
  claimUpdate()
  expect(uni.calls('showModal')).toHaveLength(3)
})

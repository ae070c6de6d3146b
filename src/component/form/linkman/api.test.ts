import { expect, it, vi } from 'vitest'
import { getLinkman } from './api'

const get = vi.hoisted(() => vi.fn())
vi.mock('@/core/http', () => ({ http: { get } }))

it('asks once for cells of a kind that load at the same time, and anew afterwards, even after a failure', async () => {
  get.mockResolvedValueOnce(null)
  expect(await Promise.all([getLinkman('0'), getLinkman('0')])).toEqual([[], []])
  expect(get).toHaveBeenCalledTimes(1)

  get.mockRejectedValueOnce(new Error('网络出错'))
  await expect(getLinkman('0')).rejects.toThrow()
  get.mockResolvedValueOnce([{ id: 1 }])
  expect(await getLinkman('0')).toEqual([{ id: 1 }])
})

import { showInfo } from '@/utils/dialog'

type Id = number | string

/** A known material that the offered one can replace. */
export interface Benchmark { compareManufacturerId: Id, compareManufacturerName: string, compareModelId: Id, compareModelName: string }

/** The fields into which the pickers write the next one: first its producer, then its model. */
export const noBenchmark = () => ({ bd_zz_id: '' as Id, bd_zz_name: '', bd_xh_id: '' as Id, bd_xh_name: '' })
export type BenchmarkForm = ReturnType<typeof noBenchmark> & { compareInfo: Benchmark[] }

/** Moves a completely picked material into the form's list. */
export function takeBenchmark(form: BenchmarkForm) {
  const { bd_zz_id, bd_zz_name, bd_xh_id, bd_xh_name } = form
  if (!bd_zz_id || !bd_xh_id) return
  const isThere = form.compareInfo.some(({ compareManufacturerId, compareModelId }) => `${compareManufacturerId},${compareModelId}` === `${bd_zz_id},${bd_xh_id}`)
  if (isThere) showInfo('该比对型号已添加')
  else form.compareInfo.push({ compareManufacturerId: bd_zz_id, compareManufacturerName: bd_zz_name, compareModelId: bd_xh_id, compareModelName: bd_xh_name })
  Object.assign(form, { bd_zz_id: '', bd_xh_id: '' })
}

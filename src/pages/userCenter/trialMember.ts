import { openPage } from '@/core/route'
import { alert, confirm, errorText } from '@/utils/dialog'
import { withLoading } from '@/utils/useAction'
import { setTrialMember } from './api'

/** Offers the month of membership on trial. `opened` runs when the member has it. */
export async function openTrialMember(opened: () => void) {
  if (!await confirm('确认开通会员体验权益？', '开通后将获得1个月会员体验权益，可发布供应信息并对接采购商。体验期自开通之日起计算。', { ok: '确认开通' })) return
  try {
    await withLoading(setTrialMember(), '开通中...')
  }
  catch (error) {
    return alert('提示', errorText(error, '开通失败'), '好的')
  }
  opened()
  if (await confirm('会员体验权益已开通', '您现在可以发布供应信息并对接采购商。', { ok: '发布供应' })) openPage('packageUser/rawMateriaList/index')
}

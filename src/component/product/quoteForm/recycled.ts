import type { Field } from '@/component/form/fields'
import { BizError, http } from '@/core/http'
import { openPage } from '@/core/route'
import { confirm, errorText, showInfo } from '@/utils/dialog'
import { callService } from '@/utils/orCallService'
import { whileHere } from '@/utils/useIsHere'

interface Recycled {
  /** 1: holds recycled material. */
  pcr: number
  /** Stays while the switch is off. */
  pcrPercent: string | number | null
}

/** Fails for who may not offer recycled plastic, and says why. */
async function checkRecycler() {
  if (!await http.get('/member/authCenterData/getGrsStatus')) throw new BizError('未查询到您的GRS认证', {})
}
/** There is no certificate; anything else must be talked over. */
const needsCertificate = 10002

/** False where no answer came: a server that is down has refused nothing. */
const isAnswer = (error: unknown): error is BizError => error instanceof BizError && !error.statusCode

/** Recycled plastic is only for who has a certificate. */
async function setRecycled(pcr: number, form: Recycled) {
  form.pcr = pcr
  if (!pcr) return
  try {
    await whileHere(checkRecycler())
  }
  catch (error) {
    form.pcr = 0
    const text = errorText(error)
    if (!isAnswer(error)) return showInfo(text)
    const byPhone = error.code !== needsCertificate
    if (!text || !await confirm('提示', text, { ok: byPhone ? '联系客服' : '前往认证' })) return
    if (byPhone) callService()
    else openPage('packageUser/addverify/addverify')
  }
}

export const recycledCells: Field<Recycled>[] = [
  { of: 'switch', label: 'PCR材料', key: 'pcr', set: setRecycled },
  { of: 'text', label: 'PCR含量', key: 'pcrPercent', type: 'digit', unit: '%', when: ({ pcr }) => pcr === 1 },
]

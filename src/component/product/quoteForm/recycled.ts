import type { Field } from '@/component/form/fields'
import { BizError, http } from '@/core/http'
import { openPage } from '@/core/route'
import { confirm, errorText, showInfo } from '@/utils/dialog'
import { callService } from '@/utils/orCallService'
import { whileHere } from '@/utils/useIsHere'

interface Recycled {
  /** 1: holds recycled material. */
  pcr: number
  /** Keeps its value while the switch is off. */
  pcrPercent: string | number | null
}

/** Fails with the reason if the member may not offer recycled plastic. */
async function checkRecycler() {
  if (!await http.get('/member/authCenterData/getGrsStatus')) throw new BizError('未查询到您的GRS认证', {})
}
/** The code for a missing certificate, for which the member can apply. For any other reason he must call. */
const needsCertificate = 10002

/** True for a refusal; false if the server is down or can't be reached. */
const isAnswer = (error: unknown): error is BizError => error instanceof BizError && !error.statusCode

/** Sets the switch, but turns it off again if the member has no certificate. */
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

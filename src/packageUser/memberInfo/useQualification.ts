import { computed, reactive, ref } from 'vue'
import { userId } from '@/core/session'
import { confirm, errorText, showInfo } from '@/utils/dialog'
import { useAction, withLoading } from '@/utils/useAction'
import { useIsHere } from '@/utils/useIsHere'
import { getMemberAuthsInfo, type MemberAuthsInfo, updateMemberAuthsInfo } from '../api/qualification'
import { draftOf } from './draft'
import { handedIn, nextStep, type Qualification, qualificationOf, sectionsOf, submitFault } from './qualification'

/** The member's record, what he has changed in it, and the draft of the changes. */
export function useQualification() {
  const record = ref<MemberAuthsInfo>()
  const ready = ref(false)
  const form = reactive(qualificationOf({}))
  const sections = computed(() => sectionsOf(record.value ?? {}))
  const edited = new Set<keyof Qualification>()
  let draft = draftOf(userId())
  const isHere = useIsHere()

  const changes = () => Object.fromEntries([...edited].map(field => [field, form[field]])) as Partial<Qualification>

  function change(fields: Partial<Qualification>) {
    Object.assign(form, fields)
    for (const field of Object.keys(fields)) edited.add(field as keyof Qualification)
    draft.keep(changes())
  }

  function forget() {
    edited.clear()
    draft.drop()
  }

  /** What was typed meanwhile stays. */
  async function fetchRecord() {
    record.value = await getMemberAuthsInfo() ?? {}
    Object.assign(form, qualificationOf(record.value), changes())
  }

  async function load() {
    draft = draftOf(userId())
    await fetchRecord().catch(() => {})
    ready.value = true
    if (!edited.size) await offerDraft()
  }

  async function offerDraft() {
    const fields = isHere() && draft.read()
    if (!fields) return
    const text = '检测到未完成的录入信息，您上次录入的信息尚未提交，系统已为您保留草稿。是否继续填写？'
    if (await confirm('提示', text, { ok: '继续填写', cancel: '重新填写' })) change(fields)
    else forget()
  }

  const submit = useAction(async () => {
    if (!record.value) await withLoading(fetchRecord())
    // Only now may it show that everything is under review.
    if (nextStep(sections.value) !== 'submit') return
    const fault = submitFault(form, sections.value)
    if (fault) return showInfo(fault)
    if (!await confirm('提示', '确认提交审核？')) return
    try {
      await withLoading(updateMemberAuthsInfo(handedIn(form, qualificationOf(record.value!), sections.value)))
    }
    catch (error) {
      return showInfo(errorText(error, '提交失败，请重试'))
    }
    forget()
    showInfo('提交成功', 'success')
    await fetchRecord().catch(() => {})
  })

  return { record, ready, form, sections, change, load, submit }
}

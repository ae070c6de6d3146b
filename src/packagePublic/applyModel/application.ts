import type { Check, Section } from '@/component/form/fields'
import { Failure } from '@/core/failure'
import { showInfo } from '@/utils/dialog'
import { applyForGrade, getChoices } from '../api/gradeApplications'

type Id = string | number

export const blank = () => ({
  pm_name: '',
  pm_id: '' as Id,
  zz_name: '',
  zz_id: '' as Id,
  modelName: '',
  grade: '',
  gradeId: '' as Id,
  modelPic: [] as string[],
  frontPic: [] as string[],
  physicalProperty: [] as string[],
})
type Application = ReturnType<typeof blank>

const isShort = (name: string) => name.trim().length < 2
const short = '型号名称需至少2个字符'

async function nameModel(form: Application) {
  const answer = await uni.showModal({ title: '型号', editable: true, placeholderText: '请输入型号名称', content: form.modelName })
  if (!answer.confirm) return
  form.modelName = (answer.content ?? '').trim()
  if (isShort(form.modelName)) showInfo(short)
}

const box = 'applyModel'
export const sections: Section<Application>[] = [{ fields: [
  { of: 'list', label: '品名', key: 'pm_name', id: 'pm_id', star: true, stays: true, choices: () => getChoices('品名') },
  { of: 'list', label: '制造商', key: 'zz_name', id: 'zz_id', star: true, stays: true, choices: () => getChoices('制造商') },
  { of: 'page', label: '型号', key: 'modelName', star: true, open: nameModel, hint: '请输入' },
  { of: 'list', label: '等级', key: 'grade', id: 'gradeId', star: true, stays: true, choices: () => getChoices('等级') },
  { of: 'pictures', label: '带清晰型号包装图片', key: 'modelPic', star: true, box },
  { of: 'pictures', label: '正面包装图片', key: 'frontPic', star: true, box },
  { of: 'pictures', label: '物性表', key: 'physicalProperty', max: 1, box },
] }]

export const checks = (form: Application): Check<Application>[] => [
  [!form.pm_name, '请选择品名', 'pm_name'],
  [!form.zz_name, '请选择制造商', 'zz_name'],
  [isShort(form.modelName), short, 'modelName'],
  [!form.grade, '请选择等级', 'grade'],
  [!form.modelPic.length, '请上传带型号的包装图片', 'modelPic'],
  [!form.frontPic.length, '请上传正面包装图片', 'frontPic'],
]

export async function save(form: Application) {
  const taken = await applyForGrade({
    tradeName: form.pm_name,
    tradeNameId: form.pm_id,
    manufacturerName: form.zz_name,
    manufacturerId: form.zz_id,
    modelName: form.modelName,
    grade: form.grade,
    modelPic: form.modelPic,
    frontPic: form.frontPic,
    physicalProperty: form.physicalProperty[0] ?? '',
  })
  if (!taken) throw new Failure('提交失败')
}

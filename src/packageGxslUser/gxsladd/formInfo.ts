import type { Section } from '@/component/form/fields'
import { recycledCells } from '@/component/product/quoteForm/recycled'
import { alert, errorText, showInfo } from '@/utils/dialog'
import { whileHere } from '@/utils/useIsHere'
import { baseMaterials, isModelFree, shapes } from '../api/library'
import { type Material, modelKey } from './material'

/** Checks that the member doesn't have this model yet. If he has, it empties the model and goes back to its step. */
async function checkModel(form: Material) {
  const asked = modelKey(form)
  if (!form.modelName || !form.shape || !form.tradeNameId || asked === form.ownModel) return
  const refused = await whileHere(isModelFree(form)).then(isFree => isFree ? '' : '该型号已存在，请重新输入新型号！', async (error) => {
    await alert('提示', errorText(error))
    return ' '
  })
  // Another model may have been typed meanwhile.
  if (!refused || modelKey(form) !== asked) return
  showInfo(refused.trim())
  form.modelName = ''
  form.stepIndex = 0
}

function setTradeName(entry: { id: string | number, name: string } | undefined, form: Material) {
  form.tradeName = entry?.name ?? ''
  form.tradeNameId = entry?.id ?? ''
  // The comparable materials were picked for the former trade name.
  if (entry) form.compareInfo = []
}

export const formInfo: Section<Material>[] = [
  { title: '基础信息', fields: [
    { of: 'list', label: '品名', key: 'tradeName', star: true, set: setTradeName },
    { of: 'text', label: '型号', key: 'modelName', star: true, onBlur: checkModel },
    { of: 'pick', label: '形态', key: 'shape', options: shapes, first: 1 },
    { of: 'pick', label: '基材', key: 'baseMaterial', options: baseMaterials, first: 1 },
    ...recycledCells,
    { of: 'labels', label: '材料特性', key: 'cltx', type: 1000, star: true },
    { of: 'labels', label: '典型应用', key: 'cply', type: 924, star: true },
    { of: 'own', label: '国际对标', key: 'compareInfo' },
  ] },
  { title: '更多信息', fields: [
    { of: 'text', label: '颜色', key: 'color' },
    { of: 'list', label: '等级', key: 'grade', id: 'gradeId' },
    { of: 'list', label: '填充物', key: 'filler', id: 'fillerId' },
    { of: 'text', label: '填充物比例', key: 'flBili', type: 'digit', unit: '%', when: ({ filler }) => Boolean(filler) },
    { of: 'note', label: '更多描述', key: 'productDesc' },
  ] },
]

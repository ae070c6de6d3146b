import { openPage } from '@/core/route'
import { showInfo } from '@/utils/dialog'
import type { Asked } from './picker'

/** The lists that show under initial letters: the `type` of their page and its title. */
const byLetter = {
  tradeName: [118, '品名'],
  producer: [102, '制造商'],
  model: [103, '型号'],
  meltGrade: [2004, '等级'],
  additiveClass: [911, '类别'],
  benchmarkProducer: [1004, '比对制造商'],
  propertyClass: [200, '物性分类'],
  property: [201, '测试项目'],
  province: [104, '省份'],
} as const
/** The lists without initial letters. */
const byName = {
  modifiedProducer: [714, '选择生产商'],
  modifiedModel: [723, '型号'],
  recycledProducer: [948, '生产商'],
  recycledModel: [949, '型号'],
  additiveProducer: [912, '选择生产商'],
  additiveModel: [913, '型号'],
  masterbatchProducer: ['sml', '生产商'],
  masterbatchModel: ['smlxh', '选择型号'],
  companyType: [155, '企业类型'],
  certificate: [902, '认证大类'],
} as const
type List = keyof typeof byLetter | keyof typeof byName

/** Opens a list to pick from. The pick is written into the fields of the page that calls this. `title` replaces the list's usual title. */
export function openPicker(list: List, asked: Asked = {}, title?: string) {
  if (list in byName) {
    const [type, mtitle] = byName[list as keyof typeof byName]
    return openPage('pages/nameselect/nameselect', { type, mtitle: title ?? mtitle, ...asked })
  }
  const [type, name] = byLetter[list as keyof typeof byLetter]
  openPage('pages/zmpx/zmpx', { type, name: title ?? name, addr_id: '', ...asked })
}

const raw = { tradeName: 'tradeName', producer: 'producer', model: 'model', missing: ['请选择品名', '请选择制造商'] } as const
const grades = {
  raw,
  modified: { ...raw, producer: 'modifiedProducer', model: 'modifiedModel', missing: ['请选择品名', '请选择生产商'] },
  recycled: { ...raw, producer: 'recycledProducer', model: 'recycledModel', missing: ['请选择品名', '请选择生产商'] },
  additive: { tradeName: 'additiveClass', producer: 'additiveProducer', model: 'additiveModel', missing: ['请选择类别', '请选择生产商'] },
} as const

interface Picked { pm_id: string | number, pm_name: string, zz_id: string | number, zz_name: string }

/** Opens the list for one of the three steps in which a material is picked. If the step before is missing, it says so. */
export function pickGrade(material: keyof typeof grades, step: 'tradeName' | 'producer' | 'model', { pm_id, pm_name, zz_id, zz_name }: Picked, title?: string) {
  const { [step]: list, missing: [noTradeName, noProducer] } = grades[material]
  if (step === 'producer' && !pm_name) return showInfo(noTradeName)
  if (step === 'model' && !zz_name) return showInfo(noProducer)
  openPicker(list, { tradeName: {}, producer: { pm_id }, model: { pm_id, zz_id } }[step], title)
}

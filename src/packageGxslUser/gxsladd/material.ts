import type { Check } from '@/component/form/fields'
import { noBenchmark } from '@/component/product/quoteForm/benchmarks'
import type { MaterialRecord, StoredSheet } from '../api/library'

const record = (): MaterialRecord => ({
  produced: 0,
  tradeName: '',
  tradeNameId: '',
  manufacturerId: '',
  manufacturerName: '',
  modelName: '',
  shape: 1,
  baseMaterial: 1,
  pcr: 0,
  pcrPercent: '',
  materialBehaviors: [],
  applicationAreas: [],
  compareInfo: [],
  color: '',
  grade: '',
  gradeId: '',
  filler: '',
  flBili: '',
  productDesc: '',
  packPic: [],
  usePic: [],
  productPic: [],
  physicalPropertyList: [],
  previewFiles: '',
  physicalPropertyPic: '',
  auth: [],
})

/** The form's fields beside the record: its step, and what the pickers write. */
const beside = () => ({
  /** The record as the server sent it, with fields that the form doesn't know. */
  stored: {} as Partial<MaterialRecord>,
  stepIndex: 0,
  /** The stored model, as `modelKey` writes it. */
  ownModel: '',
  cltx: [] as string[],
  displayCltx: '',
  cply: [] as string[],
  displayCply: '',
  ...noBenchmark(),
  item: undefined,
  listName: '',
  reload: false,
})
export const blank = () => ({ ...record(), ...beside() })
export type Material = ReturnType<typeof blank>

/** Identifies a model: a member can have it only once for a trade name and a shape. */
export const modelKey = ({ tradeNameId, shape, modelName }: Pick<MaterialRecord, 'tradeNameId' | 'shape' | 'modelName'>) => [tradeNameId, shape, modelName].join()

const sheetFields = (sheet?: StoredSheet | null): Partial<Material> => ({
  physicalPropertyList: sheet?.physicalPropertyDetails ?? [],
  previewFiles: sheet?.url ? [{ url: sheet.url }] : [],
  ...sheet?.url && { physicalPropertyPic: sheet.url },
})
export const fieldsOf = (stored: MaterialRecord, sheet?: StoredSheet | null): Partial<Material> => ({
  ...stored,
  stored,
  compareInfo: stored.compareInfo ?? [],
  packPic: stored.packPic ?? [],
  usePic: stored.usePic ?? [],
  productPic: stored.productPic ?? [],
  auth: stored.auth ?? [],
  physicalPropertyList: stored.physicalPropertyList ?? [],
  previewFiles: stored.previewFiles ?? '',
  cltx: stored.materialBehaviors ?? [],
  displayCltx: (stored.materialBehaviors ?? []).join(','),
  cply: stored.applicationAreas ?? [],
  displayCply: (stored.applicationAreas ?? []).join(','),
  ownModel: modelKey(stored),
  ...sheet && sheetFields(sheet),
})
export const withoutSheet = ({ physicalPropertyList, previewFiles, physicalPropertyPic, ...others }: Partial<Material>) => others

/** The whole record, with the fields that the server has added. What other pages have written into the form is left out. */
export function recordOf(form: Material): MaterialRecord {
  const own = ['id', 'fillerId', ...Object.keys(record())]
  const typed = Object.fromEntries(Object.entries(form).filter(([name]) => own.includes(name))) as unknown as MaterialRecord
  return { ...form.stored, ...typed, materialBehaviors: form.cltx, applicationAreas: form.cply }
}

/** The checks of the current step. The last one has no required fields. */
export const checks = (form: Material): Check<Material>[] => ([
  [
    [!form.tradeNameId, '请选择品名！', 'tradeName'],
    [!form.modelName, '请输入型号！', 'modelName'],
    [!form.cltx.length, '请选择材料特性！', 'cltx'],
    [!form.cply.length, '请选择典型应用！', 'cply'],
  ],
  [
    [!form.packPic.length, '请上传包装图片！', 'packPic'],
    [!form.usePic.length, '请上传典型应用图片！', 'usePic'],
    [!form.productPic.length, '请上传材料图片！', 'productPic'],
  ],
] satisfies Check<Material>[][])[form.stepIndex] ?? []

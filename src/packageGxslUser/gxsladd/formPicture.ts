import type { Section } from '@/component/form/fields'
import type { Material } from './material'

export const formPicture: Section<Material>[] = [{ fields: [
  { of: 'pictures', label: '包装图片（请上传正面、反面以及带清晰型号的产品包装图）', key: 'packPic', box: 'ModifiedImg', max: 9, star: true },
  { of: 'pictures', label: '典型应用图片（请上传材料典型应用图）', key: 'usePic', box: 'ModifiedImg', max: 9, star: true },
  { of: 'pictures', label: '材料图片（请上传材料粒子图）', key: 'productPic', box: 'ModifiedImg', max: 9, star: true },
] }]

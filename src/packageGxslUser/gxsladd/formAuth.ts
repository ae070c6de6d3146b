import type { Section } from '@/component/form/fields'
import type { Certificate, Id } from '../api/library'
import type { Material } from './material'

/** The property sheet, and certificates of these types. */
export const formAuth = (types: { id: Id, name: string }[]): Section<Material>[] => [{ fields: [
  { of: 'own', label: '物性表', key: 'physicalPropertyPic' },
  {
    of: 'pictures',
    label: '产品认证',
    key: 'auth',
    box: 'authImg',
    kinds: types.map(({ name }) => name),
    // A new picture comes with the place of its type; one that was there keeps its id.
    set: (pictures: Certificate[], form) => (form.auth = pictures.map(picture => form.auth.some(({ url }) => url === picture.url)
      ? picture
      : { ...picture, type: types.find(({ name }) => name === picture.name)?.id ?? '' })),
  },
] }]

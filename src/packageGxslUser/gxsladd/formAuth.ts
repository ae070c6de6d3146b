import type { Section } from '@/component/form/fields'
import type { Certificate, Id } from '../api/library'
import type { Material } from './material'

/** The third step of the form: the property sheet, and certificates of these types. */
export const formAuth = (types: { id: Id, name: string }[]): Section<Material>[] => [{ fields: [
  { of: 'own', label: '物性表', key: 'physicalPropertyPic' },
  {
    of: 'pictures',
    label: '产品认证',
    key: 'auth',
    box: 'authImg',
    kinds: types.map(({ name }) => name),
    // A new picture has the index of its type in place of the type's id; stored pictures stay as they are.
    set: (pictures: Certificate[], form) => (form.auth = pictures.map(picture => form.auth.some(({ url }) => url === picture.url)
      ? picture
      : { ...picture, type: types.find(({ name }) => name === picture.name)?.id ?? '' })),
  },
] }]

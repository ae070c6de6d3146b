import type { Field } from '@/component/form/fields'

export const usualPacking = () => ({
  /** The options until the service's own list has loaded. */
  packings: ['14KG/包', '15KG/包', '20KG/包', '20KG/桶', '25KG/包', '35KG/包', '500KG/包', '610KG/箱', '750KG/包', '800KG/包', '850KG/包', '900KG/包', '1000KG/包', '1050KG/包'],
  packageStandard: '25KG/包',
  packingMaterial: '纸袋',
})

export const packingCells: Field<ReturnType<typeof usualPacking>>[] = [
  { of: 'choice', label: '包装规格', key: 'packageStandard', options: ({ packings }) => packings },
  { of: 'choice', label: '包装材质', key: 'packingMaterial', options: ['纸袋', '胶袋', '编织袋'] },
]

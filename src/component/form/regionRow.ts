import { joined } from '@/utils/joined'
import { openPicker } from '../picker/openPicker'
import type { placeFields } from './deliveryPlace'
import type { Field } from './fields'

/** The row of a form for province, city and district, each picked on a page of its own. */
export const regionRow = <F extends ReturnType<typeof placeFields>>(label: string): Field<F> => ({
  of: 'page',
  key: 's_name',
  label,
  star: true,
  hint: '请选择省/市/区',
  text: ({ s_name, city_name, area_name }) => joined(s_name, city_name, area_name),
  open: () => openPicker('province', { addrType: 2, addr_id: 1 }),
})

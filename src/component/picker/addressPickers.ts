import { getRegions } from './api'
import type { Asked, Picker } from './picker'
import { regionPickers } from './regionPickers'

/** A pick also clears the form's warehouses (`wares`): another place of delivery has others. */
const regions = regionPickers({
  regionsIn: getRegions,
  shown: ({ id }) => id,
  page: (name, id) => ({ type: '1', name, id }),
  along: { wares: [] },
})

export function addressPicker({ name }: Asked): Picker {
  if (name === '区县') return regions.county
  return name === '城市' ? regions.city : regions.province
}

import * as api from './api'
import type { Asked, Picker } from './picker'
import { regionPickers } from './regionPickers'

/** Writes the name and the id into the form's fields of this kind, like `pm_name` and `pm_id`. */
const pair = (kind: string): Picker['fields'] => ({ id, name }) => ({ [`${kind}_name`]: name, [`${kind}_id`]: id })

const regions = regionPickers({
  regionsIn: api.getServletRegions,
  shown: ({ addr_id }) => addr_id,
  page: (name, addr_id) => ({ type: '104', name, addr_id, addrType: name === '城市' ? 2 : undefined }),
})

/** The lists that show under initial letters, by the `type` of the page. */
const pickers: Record<string, Picker> = {
  118: { rows: api.getTradeNames, fields: pair('pm') },
  102: { rows: ({ pm_id }) => api.getProducers(pm_id), fields: pair('zz') },
  103: { rows: ({ pm_id, zz_id }) => api.getModels(pm_id, zz_id), fields: pair('xh') },
  911: { rows: api.getAdditiveClasses, fields: pair('pm') },
  2004: { rows: ({ pm_id, zz_id }) => api.getGrades(pm_id, zz_id), fields: pair('dj') },
  200: { rows: () => api.getPropertyClasses(0), fields: ({ id, name }) => ({ wxKind: name, wxKindId: id, changeValue: true }) },
  201: { rows: ({ id }) => api.getPropertyClasses(id), fields: ({ id, name }) => ({ wxTest: name, wxTestId: id, changeValue: false }) },
  1004: {
    rows: ({ pm_id }) => api.getBenchmarkProducers(pm_id),
    fields: pair('bd_zz'),
    next: ({ id }, { pm_id }) => ({ type: '1005', name: '比对型号', pm_id, zz_id: id }),
  },
  1005: { rows: ({ pm_id, zz_id }) => api.getBenchmarkModels(pm_id, zz_id), fields: pair('bd_xh'), depth: 2 },
}

export function letterPicker({ type = '', addr_id, name }: Asked): Picker | undefined {
  if (type !== '104') return pickers[type]
  if (name === '区县') return regions.county
  return Number(addr_id) === 1 ? regions.province : regions.city
}

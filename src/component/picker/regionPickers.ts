import type { Named } from './api'
import type { Asked, Picker } from './picker'

const noCounty = { area_id: '', area_name: '' }
const noCity = { city_id: '', city_name: '', ...noCounty }

interface RegionSource {
  /** Loads the regions within another one. */
  regionsIn: (parent: number | string) => Promise<Named[]>
  /** Gives the id of the region whose cities or counties the page shows, from its query. */
  shown: (asked: Asked) => Asked['id']
  /** Gives the query for the page of the next level. */
  page: (name: '城市' | '区县', parent: Named['id']) => Asked
  /** More fields that every pick writes into the form. */
  along?: Record<string, unknown>
}

/** Makes the pickers for province, city and county. Each opens as a page above the one before. */
export const regionPickers = ({ regionsIn, shown, page, along = {} }: RegionSource) => ({
  province: {
    rows: () => regionsIn(1),
    fields: ({ id, name }) => ({ s_id: id, s_name: name, ...noCity, ...along }),
    next: ({ id }) => page('城市', id),
  },
  city: {
    rows: asked => regionsIn(shown(asked) ?? ''),
    fields: ({ id, name }) => ({ city_id: id, city_name: name, ...noCounty, ...along }),
    depth: 2,
    next: async ({ id }) => (await regionsIn(id)).length ? page('区县', id) : undefined,
  },
  county: {
    rows: asked => regionsIn(shown(asked) ?? ''),
    fields: ({ id, name }) => ({ area_id: id, area_name: name, ...along }),
    depth: 3,
  },
} satisfies Record<string, Picker>)

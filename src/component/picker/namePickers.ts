import * as api from './api'
import type { Picker } from './picker'

interface NamePicker extends Picker {
  /** True: the list also offers that the member makes the goods himself. */
  own?: boolean
  /** Gives the form's fields for a name that was typed, with another id than that of an earlier pick. Without it there is no field to type into. */
  typed?: (name: string) => Record<string, unknown>
}

const producer: Pick<NamePicker, 'own' | 'fields' | 'typed'> = {
  own: true,
  fields: ({ id, name }) => ({ zz_id: id, zz_name: name, mac_method: 1, isZzSelect: false }),
  typed: name => ({ zz_name: name, zz_id: '-1' }),
}
const model: Pick<NamePicker, 'fields' | 'typed'> = {
  fields: ({ id, name }) => ({ xh_id: id, xh_name: name, isXhSelect: false }),
  typed: name => ({ xh_name: name, xh_id: '-1' }),
}
/** For forms that must know whether the name was typed. */
const toldProducer = { ...producer, typed: (name: string) => ({ zz_name: name, zz_id: '-1', isZzSelect: true }) }
const toldModel = { ...model, typed: (name: string) => ({ xh_name: name, xh_id: '-1', isXhSelect: true }) }

/** The form's fields when the member makes the goods himself. */
export const ownProduction = { zz_name: '自产', zz_id: 0, produced: 0, mac_method: 0 }

/** The lists without initial letters, by the `type` of the page. */
export const namePickers: Record<string, NamePicker> = {
  714: { ...toldProducer, rows: ({ pm_id }) => api.getQuoteProducers(714, pm_id) },
  948: { ...toldProducer, rows: ({ pm_id }) => api.getQuoteProducers(948, pm_id) },
  723: { ...toldModel, rows: ({ pm_id, zz_id }) => api.getQuoteModels(pm_id, zz_id) },
  949: { ...toldModel, rows: ({ pm_id, zz_id }) => api.getRecycledModels(pm_id, zz_id) },
  912: { ...producer, rows: ({ pm_id }) => api.getAdditiveProducers(pm_id) },
  913: { ...model, rows: ({ pm_id }) => api.getAdditiveModels(pm_id) },
  sml: { ...producer, rows: api.getMasterbatchProducers },
  smlxh: { ...model, rows: ({ zz_id }) => api.getMasterbatchModels(zz_id) },
  155: {
    rows: api.getCompanyTypes,
    fields: ({ id, name }) => ({ kind: id, kind_name: name }),
    // A type without subtypes ends the choice.
    next: async ({ id }) => (await api.getCompanySubtypes(id)).length ? { type: '156', typeid: id } : undefined,
  },
  156: { rows: ({ typeid }) => api.getCompanySubtypes(typeid), fields: ({ id, name }) => ({ kind2: id, kind2_name: name }) },
  902: {
    rows: ({ id = 0 }) => api.getCertificationClasses(id),
    fields: ({ id, name }, { id: parent = 0 }) => Number(parent) === 0
      ? { one_id: id, one_name: name, two_id: -1, two_name: '' }
      : { two_id: id, two_name: name },
  },
}

import type { Check, Field } from '@/component/form/fields'
import { product } from '@/utils/decimals'
import { withoutGaps } from '@/utils/records'
import { containerCodes, containerSizes } from '../containers'
import type { FormGrade } from './grade'

/** As it was typed, or stored. */
type Amount = number | string

/** The form's fields for the quantity: in bulk, or in containers of equal weight. */
export const noShipment = () => ({
  /** 0 bulk, 1 in containers. */
  shipmentType: 0,
  /** An index of `containerSizes`. */
  containerSize: 2,
  containerQuantity: 1,
  containerWeight: 1 as Amount,
  quantity: '' as Amount,
  /** The least that is sold at once; 0 for no limit. */
  minimumTradingVolume: 0 as Amount,
})
export type Shipment = ReturnType<typeof noShipment>

const inContainers = ({ shipmentType }: Shipment) => shipmentType === 1

type Containers = Pick<Shipment, 'containerSize' | 'containerQuantity' | 'containerWeight' | 'quantity'>

/** The weight of all containers together; empty while it isn't known. */
export const containerTotal = ({ containerWeight, containerQuantity }: Pick<Containers, 'containerWeight' | 'containerQuantity'>): Amount =>
  product(containerWeight, containerQuantity) || ''

function fill(form: Containers, change: Partial<Containers>) {
  Object.assign(form, change)
  form.quantity = containerTotal(form)
}

export const containerCells = (weight: { type: 'number' | 'digit', unit: string }): Field<Containers>[] => [
  { of: 'pick', label: '货柜尺寸', key: 'containerSize', options: containerSizes },
  {
    of: 'pick',
    label: '货柜数量',
    key: 'containerQuantity',
    first: 1,
    options: Array.from({ length: 12 }, (_, at) => `${at + 1}个柜`),
    set: (containerQuantity, form) => fill(form, { containerQuantity }),
  },
  { of: 'text', label: '每柜装运重量', key: 'containerWeight', ...weight, set: (containerWeight, form) => fill(form, { containerWeight }) },
]

export const shipmentCells: Field<Shipment>[] = [
  { of: 'pick', label: '装运描述', key: 'shipmentType', options: ['散货', '货柜'] },
  ...containerCells({ type: 'digit', unit: '吨' }).map((cell): Field<Shipment> => ({ ...cell, when: inContainers })),
]

export const quantityCell = (unit: string): Field<Shipment> =>
  ({ of: 'text', type: 'digit', label: '供应数量', key: 'quantity', unit, star: true, locked: inContainers })

/** True for a number out of this range, and for anything that is no number. */
export const isOutside = (value: Amount, least: number, most: number) => !(Number(value) >= least && Number(value) <= most)

/** Engineering plastics are sold from half a tonne on. */
const soldFromHalf = [35, 37, 38, 39, 43, 44, 45]

export function shipmentChecks(form: Shipment & FormGrade): Check<Shipment>[] {
  const { quantity, containerWeight, minimumTradingVolume } = form
  const least = soldFromHalf.includes(Number(form.pm_id)) ? 0.5 : 0.1
  return [
    [inContainers(form) && containerWeight === '', '每柜装运重量不能为空', 'containerWeight'],
    [quantity === '', '供应量不能为空', 'quantity'],
    [isOutside(quantity, least, 1000), `此品名数量不得低于${least}吨，必须小于1000吨`, 'quantity'],
    [minimumTradingVolume === '', '最低交易量不能为空', 'minimumTradingVolume'],
    [isOutside(minimumTradingVolume, 0, Number(quantity)), '供应量必须大于最低交易量', 'minimumTradingVolume'],
  ]
}

/** The shipment as the servers keep it. */
interface Stored {
  shipmentType: number
  quantity: Amount | null | undefined
  minimumTradingVolume?: Amount | null
  /** 10, 20 and 30 for the sizes. */
  standardContainers?: number | null
  containerQuantity?: Amount | null
  containerWeight?: Amount | null
}

export const shipmentRecord = (form: Shipment) => ({
  shipmentType: form.shipmentType,
  quantity: form.quantity,
  ...inContainers(form) && {
    standardContainers: containerCodes[form.containerSize],
    containerQuantity: form.containerQuantity,
    containerWeight: form.containerWeight,
  },
})

export function formShipment(stored: Stored): Partial<Shipment> {
  const { shipmentType, quantity, minimumTradingVolume, standardContainers, containerQuantity, containerWeight } = stored
  const size = containerCodes.indexOf(Number(standardContainers))
  return withoutGaps({
    shipmentType: Number(shipmentType) === 1 ? 1 : 0,
    quantity,
    minimumTradingVolume: minimumTradingVolume || 0,
    containerSize: size < 0 ? 2 : size,
    containerQuantity: Number(containerQuantity) || 1,
    containerWeight,
  })
}

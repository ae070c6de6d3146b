type Colour = 'red' | 'green' | 'blue'
type Code = number | string | null | undefined
export type OrderKind = 'spot' | 'presale' | 'lead'

/** The servers write a code as a number or as its digits. */
export const isOneOf = (code: Code, ...wanted: number[]) => wanted.some(one => String(one) === String(code))

interface Statuses { [code: string]: [text: string, colour: Colour], other: [text: string, colour: Colour] }
const statuses: Record<OrderKind, Statuses> = {
  spot: { 1: ['待付款', 'blue'], 2: ['已付款', 'green'], 3: ['已取消', 'red'], other: ['费用待确认', 'blue'] },
  presale: { 0: ['待付定金', 'red'], 1: ['已取消', 'red'], 2: ['待付尾款', 'red'], other: ['已付款', 'blue'] },
  lead: {
    0: ['待付款', 'red'],
    1: ['已付款', 'green'],
    2: ['已取消', 'red'],
    3: ['支付不成功', 'red'],
    4: ['已关闭', 'red'],
    6: ['待审核', 'blue'],
    7: ['待付款(已同意)', 'red'],
    8: ['已拒绝', 'red'],
    10: ['已付款(已同意)', 'blue'],
    other: ['已完成', 'green'],
  },
}
export const statusOf = (kind: OrderKind, status: Code) => statuses[kind][String(status)] ?? statuses[kind].other

export type Stage = 'waiting' | 'done' | 'cancelled'
const stages: Record<'spot' | 'presale', Record<string, Stage>> = {
  spot: { 1: 'waiting', 4: 'waiting', 2: 'done' },
  presale: { 0: 'waiting', 2: 'waiting', 3: 'done' },
}
/** Where the page of an order says it stands. */
export const stageOf = (kind: 'spot' | 'presale', status: Code): Stage => stages[kind][String(status)] ?? 'cancelled'

export const maxSelect = 6
/** Colour masterbatch without a carrier: it can't have another as well. */
const noCarrier = '无载体'

const full = (chosen: string[]) => chosen.length >= maxSelect ? `最多只能选择${maxSelect}个` : ''

/** Why a tap on the label can't change the choice; empty when it can. */
export function tapFault(chosen: string[], name: string) {
  if (name === noCarrier) return chosen.some(other => other !== noCarrier) ? '请先取消其他选项' : ''
  if (chosen.length === 1 && chosen[0] === noCarrier) return '已选无载体'
  return chosen.includes(name) ? '' : full(chosen)
}

/** Why no label of one's own can be added; empty when one can. */
export const addFault = full

export const toggled = (chosen: string[], name: string) => chosen.includes(name) ? chosen.filter(other => other !== name) : [...chosen, name]

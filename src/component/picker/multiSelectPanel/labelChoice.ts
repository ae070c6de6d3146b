export const maxSelect = 6
/** "Without a carrier", for colour masterbatch: it can't be chosen together with others. */
const noCarrier = '无载体'

const full = (chosen: string[]) => chosen.length >= maxSelect ? `最多只能选择${maxSelect}个` : ''

/** The reason why a tap on the label can't change the choice; empty if it can. */
export function tapFault(chosen: string[], name: string) {
  if (name === noCarrier) return chosen.some(other => other !== noCarrier) ? '请先取消其他选项' : ''
  if (chosen.length === 1 && chosen[0] === noCarrier) return '已选无载体'
  return chosen.includes(name) ? '' : full(chosen)
}

/** The reason why no new label can be added; empty if one can. */
export const addFault = full

export const toggled = (chosen: string[], name: string) => chosen.includes(name) ? chosen.filter(other => other !== name) : [...chosen, name]

import type { ContractParam } from '../api/memberOrders'

/** Year, month and day of a date that a time may follow. */
const dateParts = (date: string) => [date.slice(0, 4), date.slice(5, 7), date.slice(8, 10)]

/** Fills the blanks of the contract's text, which are written like {partyA}, with the parties and dates. */
export function contractText(template: string, { party, startDate, endDate }: ContractParam, today = new Date()) {
  const [sYear, sMonth, sDay] = dateParts(startDate ?? '')
  const [eYear, eMonth, eDay] = dateParts(endDate ?? '')
  const [nMonth, nDay] = [today.getMonth() + 1, today.getDate()].map(part => String(part).padStart(2, '0'))
  const blanks: Record<string, string | number | undefined> = {
    partyA: party?.[0]?.name, partyB: party?.[1]?.name, sYear, sMonth, sDay, eYear, eMonth, eDay, nYear: today.getFullYear(), nMonth, nDay,
  }
  return template.replace(/\{(\w+)\}/g, (blank, name: string) => name in blanks ? String(blanks[name] ?? '') : blank)
}

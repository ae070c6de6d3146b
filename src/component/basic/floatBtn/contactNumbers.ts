/** How a company can be called. */
export interface ContactInfo {
  phoneNumber?: string | null
  telephone?: string | null
  areaCode?: string | null
}

/** The numbers that a company has: what is shown, and what is dialled. */
export const contactNumbers = ({ phoneNumber, telephone, areaCode }: ContactInfo) => [
  { label: '手机：', text: phoneNumber, number: phoneNumber },
  { label: '电话：', text: `${areaCode ?? ''}-${telephone}`, number: telephone },
].filter((entry): entry is { label: string, text: string, number: string } => Boolean(entry.number))

/** The phone numbers of a company. */
export interface ContactInfo {
  phoneNumber?: string | null
  telephone?: string | null
  areaCode?: string | null
}

/** Gives the numbers that a company has: the text to show, and the number to dial. */
export const contactNumbers = ({ phoneNumber, telephone, areaCode }: ContactInfo) => [
  { label: '手机：', text: phoneNumber, number: phoneNumber },
  { label: '电话：', text: `${areaCode ?? ''}-${telephone}`, number: telephone },
].filter((entry): entry is { label: string, text: string, number: string } => Boolean(entry.number))

interface Specialist { phone: string, name: string, /** As the action sheet shows it. */ entry: string }

/** Reads who advises on spot orders from a text like "13900000041张莉 | 13900000042王磊"; nobody if any entry can't be read. */
export function specialistsOf(text: string): Specialist[] {
  const found = text.split(' | ').map((entry) => {
    const [, phone = '', name = ''] = /(1\d{10})(.*?)(?=1\d{10}|$)/.exec(entry) ?? []
    return { phone, name: name.trim(), entry: entry.trim() }
  })
  return found.every(({ phone }) => phone) ? found : []
}

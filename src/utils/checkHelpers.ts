/** The text of the first check that failed; empty when none did. */
export const firstError = (checks: [failed: unknown, text: string, ...unknown[]][]) => checks.find(([failed]) => failed)?.[1] ?? ''

/** A check for `firstError`: only an approved company can quote. */
export const approvalCheck = (): [failed: boolean, text: string] => [uni.getStorageSync('if_sh') !== '1', '您的企业资料未审核通过，无法报价，请联系客服。']

/** A mobile number of the mainland. */
export const isMobile = (text: string | number) => /^1\d{10}$/.test(String(text))

export const checkEmpty = (value: unknown) => value === ''

/** True for the file name of a picture. */
export const checkFileType = (path: string) => /\.(png|jpe?g|bmp|gif|webp|psd|svg|tiff)$/i.test(path)

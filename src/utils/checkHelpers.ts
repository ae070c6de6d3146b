export const checkEmpty = (value: unknown) => value === ''

/** True for the name of a picture. */
export const checkFileType = (path: string) => /\.(png|jpe?g|bmp|gif|webp|psd|svg|tiff)$/i.test(path)

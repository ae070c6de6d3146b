/** The extension of a picked file with its dot; empty when it has none. */
export async function extension(path: string) {
  // #ifdef H5
  if (path.startsWith('blob:')) return (await typeOf(path)).replace(/^.*\/(\w+).*$/, '.$1')
  // #endif
  return /\.[^./]*$/.exec(path)?.[0] ?? ''
}

/** Fetches a file; gives its path on the phone. */
export function download(url: string) {
  return new Promise<string>((done, fail) => uni.downloadFile({
    url,
    success: ({ statusCode, tempFilePath }) => statusCode === 200 ? done(tempFilePath) : fail(new Error('文件下载失败')),
    fail: () => fail(new Error('文件下载失败')),
  }))
}

/** Shows a downloaded document with the phone's viewer. */
export async function openDocument(path: string) {
  // #ifdef APP-PLUS
  await new Promise<void>((done, fail) => uni.openDocument({
    filePath: path,
    showMenu: true,
    success: () => done(),
    fail: () => fail(new Error('无法打开该文件')),
  }))
  // #endif
  // #ifdef H5
  // Only a PDF may open under the app's own origin: a page could run scripts there.
  follow(path, await typeOf(path) === 'application/pdf' ? { target: '_blank' } : { download: '' })
  // #endif
}

/** Puts a picture into the album. */
export async function savePicture(path: string) {
  // #ifdef APP-PLUS
  await new Promise((done, fail) => uni.saveImageToPhotosAlbum({ filePath: path, success: done, fail }))
  // #endif
  // #ifdef H5
  follow(path, { download: '' })
  // #endif
}

const typeOf = async (path: string) => (await (await fetch(path)).blob()).type

const follow = (href: string, how: { target?: string, download?: string }) =>
  Object.assign(document.createElement('a'), { href, ...how }).click()

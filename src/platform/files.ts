import { isAndroid } from './device'
import { openOutside } from './outsideLink'

/** The extension of a picked file with its dot; empty when it has none. */
export async function extension(path: string) {
  // #ifdef H5
  if (/^(blob|data):/.test(path)) return (await typeOf(path)).replace(/^.*\/(\w+).*$/, '.$1')
  // #endif
  return /\.[^./]*$/.exec(path)?.[0] ?? ''
}

/** Downloads a file; gives its path on the phone. */
export function download(url: string) {
  return new Promise<string>((done, fail) => uni.downloadFile({
    url,
    success: ({ statusCode, tempFilePath }) => statusCode === 200 ? done(tempFilePath) : fail(new Error('文件下载失败')),
    fail: () => fail(new Error('文件下载失败')),
  }))
}

/**
 * Saves a document that the app has made. `published` is true if the person finds it among the phone's downloads, which
 * needs Android 10. In a browser the path is valid until the page is closed.
 */
export async function saveDocument(name: string, bytes: Uint8Array, type: string): Promise<{ path: string, published: boolean }> {
  // #ifdef APP-PLUS
  const folder = await new Promise<PlusIoDirectoryEntry>((done, fail) => plus.io.requestFileSystem(plus.io.PUBLIC_DOCUMENTS, ({ root }) => done(root!), fail))
  const newFile = () => new Promise<PlusIoFileEntry>((done, fail) => folder.getFile(name, { create: true }, done, fail))
  // An older file of this name must go first: if it were longer, its end would stay.
  const former = await newFile()
  await new Promise((done, fail) => former.remove(done, fail))
  const file = await newFile()
  await new Promise((done, fail) => file.createWriter((writer) => {
    writer.onwrite = done
    writer.onerror = fail
    writer.writeAsBinary(uni.arrayBufferToBase64(bytes.buffer as ArrayBuffer))
  }, fail))
  return { path: file.fullPath!, published: publish(file.fullPath!, name, type) }
  // #endif
  // #ifndef APP-PLUS
  return { path: URL.createObjectURL(new Blob([bytes], { type })), published: true }
  // #endif
}

// #ifdef APP-PLUS
/** Puts a copy among the phone's downloads; false if that can't be done. */
function publish(path: string, name: string, type: string) {
  if (!isAndroid() || !(Number.parseInt(plus.os.version ?? '') >= 10)) return false
  const call = (of: unknown, method: string, ...given: unknown[]) => (plus.android.invoke as (...given: unknown[]) => any)(of, method, ...given)
  try {
    const about = plus.android.newObject('android.content.ContentValues')
    call(about, 'put', '_display_name', name)
    call(about, 'put', 'mime_type', type)
    call(about, 'put', 'relative_path', 'Download/')
    const store = call(plus.android.runtimeMainActivity(), 'getContentResolver')
    const copy = call(store, 'openOutputStream', call(store, 'insert', plus.android.getAttribute('android.provider.MediaStore$Downloads', 'EXTERNAL_CONTENT_URI'), about))
    const original = plus.android.newObject('java.io.FileInputStream', path)
    call('android.os.FileUtils', 'copy', original, copy)
    call(original, 'close')
    call(copy, 'close')
    return true
  }
  catch {
    return false
  }
}
// #endif

/** Shows a document with the phone's viewer; a browser saves it under `name`. */
export async function openDocument(path: string, name = '') {
  // #ifdef APP-PLUS
  await new Promise<void>((done, fail) => uni.openDocument({
    filePath: path,
    showMenu: true,
    success: () => done(),
    fail: () => fail(new Error('无法打开该文件')),
  }))
  // #endif
  // #ifdef H5
  // Only a PDF may open under the app's own origin: an HTML file could run scripts there.
  if (await typeOf(path) !== 'application/pdf') return save(path, name)
  // An iPhone opens no window once the file has taken its time to come.
  await openOutside(path).catch(() => save(path, name))
  // #endif
}

/** Puts a picture into the album. */
export async function savePicture(path: string) {
  // #ifdef APP-PLUS
  await new Promise((done, fail) => uni.saveImageToPhotosAlbum({ filePath: path, success: done, fail }))
  // #endif
  // #ifdef H5
  await save(path)
  // #endif
}

const typeOf = async (path: string) => (await (await fetch(path)).blob()).type

/** An iPhone would save a file without a name as one that nothing opens. */
async function save(href: string, name = '') {
  const download = name || `岚禾通${await extension(href)}`
  Object.assign(document.createElement('a'), { href, download }).click()
}

// #ifdef H5
/** In pixels: enough for the small print of a business licence. */
const longestSide = 2000
const smallBytes = 500_000

/** Finds the notes (Exif) in a photo's file: among others, how to turn it. */
function notesOf(photo: Uint8Array) {
  // A JPEG begins with a mark of two bytes; then come parts that begin with their kind and length.
  for (let at = 2; photo[at] === 0xFF && photo[at + 1]! >> 4 === 0xE;) {
    const end = at + 2 + photo[at + 2]! * 256 + photo[at + 3]!
    if (photo[at + 1] === 0xE1) return photo.subarray(at, end)
    at = end
  }
  return new Uint8Array()
}

/** Copies the notes into the drawn photo where it needs them: before Chrome 81 and iOS 13.4 a photo is drawn without being turned. */
async function turnedAs(original: Blob, drawn: Blob) {
  if (CSS.supports('image-orientation', 'from-image')) return drawn
  const notes = notesOf(new Uint8Array(await new Response(original).arrayBuffer()))
  return new Blob([drawn.slice(0, 2), notes, drawn.slice(2)], { type: drawn.type })
}

async function drawSmaller(path: string) {
  const picture = new Image()
  await new Promise((done, fail) => Object.assign(picture, { onload: done, onerror: fail, src: path }))
  const { naturalWidth, naturalHeight } = picture
  const scale = Math.min(1, longestSide / Math.max(naturalWidth, naturalHeight))
  const canvas = Object.assign(document.createElement('canvas'), { width: Math.round(naturalWidth * scale), height: Math.round(naturalHeight * scale) })
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height)
  return new Promise<Blob | null>(done => canvas.toBlob(done, 'image/jpeg', 0.8))
}
// #endif

/** Makes a large photo small enough for slow connections; gives the path of the file to send. On the phone a picked photo is small already. */
export async function smallerPhoto(path: string) {
  // #ifdef H5
  try {
    const original = await (await fetch(path)).blob()
    if (original.type !== 'image/jpeg' || original.size < smallBytes) return path
    const drawn = await drawSmaller(path)
    if (drawn && drawn.size < original.size) return URL.createObjectURL(await turnedAs(original, drawn))
  }
  catch { /* What this browser can't draw is sent as it is. */ }
  // #endif
  return path
}

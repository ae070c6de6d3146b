// #ifdef H5
/** Enough for the small print of a business licence. */
const longestSide = 2000
const smallBytes = 500_000

/** Where a photo's notes stand in its file: how it is turned, among others. */
function notesOf(photo: Uint8Array) {
  // A JPEG begins with a mark of two bytes; then come parts that each say what they are and how long.
  for (let at = 2; photo[at] === 0xFF && photo[at + 1]! >> 4 === 0xE;) {
    const end = at + 2 + photo[at + 2]! * 256 + photo[at + 3]!
    if (photo[at + 1] === 0xE1) return photo.subarray(at, end)
    at = end
  }
  return new Uint8Array()
}

/** Before Chrome 81 and iOS 13.4 a photo is drawn as it lay in the camera: the note on how to turn it must go along. */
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

/** A photo in a size that a slow net takes; gives the path of what to send. On the phone, whoever picks it gets it small already. */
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

/** A film that the person has picked. */
export interface PickedFilm {
  path: string
  /** In bytes. */
  size: number
  /** In seconds; 0 where the phone can't tell. */
  duration: number
  cover: string
}

export interface StoredFilm { fileId: string, videoUrl: string, videoName: string }

interface Upload {
  videoFile: PickedFilm
  fileName: string
  /** Asks the service for the signature that allows the upload. */
  getSignature: () => Promise<string>
  progress: (loaded: number, total: number) => void
}

/** Lets the person pick a film, or record one of at most `maxDuration` seconds. */
export async function pickFilm(maxDuration = 60): Promise<PickedFilm> {
  const film = await uni.chooseVideo({ sourceType: ['album', 'camera'], camera: 'back', maxDuration })
  const { tempFilePath: path, size, duration, thumbTempFilePath: cover = '' } = film as UniApp.ChooseVideoSuccess & { thumbTempFilePath?: string }
  return { path, size, duration, cover }
}

/** The time limit of an upload: films take long on a slow connection. */
const longest = 30 * 60_000

function read(reply: string): StoredFilm {
  const { fileId, videoUrl, videoName } = JSON.parse(reply) ?? {}
  if (!fileId) throw new Error(reply)
  return { fileId, videoUrl: videoUrl ?? '', videoName: videoName ?? '' }
}

/** Starts to upload a film. `finished` gives its record once it is stored; `giveUp` stops the upload. */
export function start({ videoFile, fileName, getSignature, progress }: Upload) {
  let task: UniApp.UploadTask | undefined
  let isGivenUp = false
  const send = (signature: string) => new Promise<string>((done, fail) => {
    if (isGivenUp) return fail(new Error())
    task = uni.uploadFile({
      url: import.meta.env.VITE_FILM_STORE,
      filePath: videoFile.path,
      name: 'file',
      formData: { fileName, signature },
      timeout: longest,
      success: ({ statusCode, data }) => statusCode === 200 ? done(data) : fail(new Error(data)),
      fail,
    })
    task.onProgressUpdate(({ totalBytesSent, totalBytesExpectedToSend }) => progress(totalBytesSent, totalBytesExpectedToSend))
  })
  return {
    finished: getSignature().then(send).then(read),
    giveUp() {
      isGivenUp = true
      task?.abort()
    },
  }
}

import { onScopeDispose, reactive } from 'vue'
import { type PickedFilm, start, type StoredFilm } from '@/platform/filmStore'
import { alert, errorText } from '@/utils/dialog'

/** Sends one film at a time to the video store. `UploadProgress` shows how far it is. */
export function useFilmUpload() {
  let giveUp = () => {}
  const upload = reactive({ running: false, percent: 0, send, giveUp: () => giveUp() })
  onScopeDispose(() => giveUp())
  return upload

  /** Gives the stored film; nothing if the upload was cancelled or has failed. A failure is shown here. */
  async function send(videoFile: PickedFilm, fileName: string, getSignature: () => Promise<string>): Promise<StoredFilm | undefined> {
    if (upload.running) return
    let isGivenUp = false
    Object.assign(upload, { running: true, percent: 0 })
    const { finished, giveUp: stop } = start({
      videoFile,
      fileName,
      getSignature,
      progress: (loaded, total) => (upload.percent = total ? Math.round(loaded / total * 100) : 0),
    })
    giveUp = () => {
      isGivenUp = true
      stop()
      upload.running = false
    }
    try {
      const stored = await finished
      return isGivenUp ? undefined : stored
    }
    catch (error) {
      if (!isGivenUp) alert('上传失败', errorText(error))
    }
    finally {
      if (!isGivenUp) upload.running = false
    }
  }
}

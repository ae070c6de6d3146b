import { existsSync, readFileSync, statSync } from 'node:fs'

type Tell = (answer: object) => void

interface Card { title: string, content: string, thumbs: string[], miniProgram?: { webUrl: string } }

/** Plays the person who holds the phone: he reads messages, answers questions with the last button, picks from menus, takes photographs and pays. */
export function phonePerson(baseURL: string, app: string) {
  const person = { told: [] as string[], /** The message on the screen now. */ sees: '', /** The files that the app has saved, by name, in Base64. */ files: new Map<string, string>(), payments: [] as string[], /** He leaves WeChat by the phone's own buttons, so the app gets no result of the payment. */ slipsAway: false, /** He goes to WeChat once more and pays after all. */ paysLate() {}, /** The phone can't find out where he is. */ isLost: false, /** He answers questions with the back key. */ goesBack: false, /** Which entry he taps in menus; 1 is the first. */ way: 1, /** The cards that he has shared in WeChat. */ shared: [] as Card[] }
  const hide = () => void (person.sees = '')
  function show(text: string) {
    person.told.push(text)
    person.sees = text
    return { close: hide }
  }
  function choose(text: string, index: number, answer: Tell) {
    person.told.push(text)
    setTimeout(answer, 0, { index })
  }

  function createUpload(url: string, _: object, done: (upload: object, status: number) => void) {
    const form = new FormData()
    const upload = {
      responseText: '',
      addEventListener() {},
      setRequestHeader() {},
      addData: (name: string, value: string) => form.append(name, value),
      addFile: (path: string, { key }: { key: string }) => form.append(key, new Blob([path]), path),
      async start() {
        const reply = await fetch(new URL(url, baseURL), { method: 'POST', body: form })
        upload.responseText = await reply.text()
        done(upload, reply.status)
      },
    }
    return upload
  }

  /** Gives a file among the app's documents, to write or delete. */
  const getFile = (name: string, _: object, take: Tell) => take({
    fullPath: `/storage/${name}`,
    remove: (done: () => void) => done(),
    createWriter(take: Tell) {
      const writer = {
        onwrite() {},
        writeAsBinary(data: string) {
          person.files.set(name, data)
          writer.onwrite()
        },
      }
      take(writer)
    },
  })

  const { plus: { runmode } } = JSON.parse(readFileSync(`${app}/manifest.json`, 'utf8'))
  /** Finds a file that came with the app or that the phone has made. */
  function findFile(path: string, take: Tell, fail?: Tell) {
    const ownPath = path.replace(/^_www/, app)
    // The files that came with the app can be read only if its manifest says "liberate": else they stay packed.
    if (ownPath !== path && (runmode !== 'liberate' || !existsSync(ownPath))) return fail?.({ code: -4, message: '文件不存在' })
    take({ getMetadata: (tell: Tell) => tell({ size: 10 }), createReader: () => ({ readEntries() {} }), file: (take: Tell) => take({ ownPath }) })
  }
  class FileReader {
    onloadend: Tell = () => {}
    readAsText({ ownPath }: { ownPath: string }) {
      setTimeout(() => this.onloadend({ target: { result: readFileSync(ownPath, 'utf8') } }))
    }
  }

  /** Gives the position. A lost phone fails after the time limit, here a hundred times as fast; without a limit it searches forever. */
  function locate(tell: Tell, fail: Tell, { timeout }: { timeout?: number }) {
    if (!person.isLost) tell({ coordsType: 'gcj02', coords: { latitude: 23.02, longitude: 113.75 } })
    else if (timeout) setTimeout(fail, timeout / 100, { code: 3, message: '定位超时' })
  }

  /** Cancels the first payment and makes the later ones. */
  function pay(_: unknown, { prepayid }: { prepayid: string }, done: () => void, fail: Tell) {
    const isSure = person.payments.push(prepayid) > 1
    if (person.slipsAway) return person.paysLate = done
    if (isSure) done()
    else fail({ code: -100, message: '[payment微信:-2]用户取消' })
  }

  function createDownload(url: string, { filename }: { filename: string }, done: (file: object, status: number) => void) {
    const file = { filename: filename + url.split('/').pop() }
    return { addEventListener() {}, setRequestHeader() {}, start: () => fetch(new URL(url, baseURL)).then(({ status }) => done(file, status)) }
  }

  /** The widths of the pictures that the phone has made smaller, by path. */
  const widths = new Map<string, number>()
  function compressImage({ dst, width }: { dst: string, width: string }, done: () => void) {
    widths.set(`file://${dst}`, Number.parseInt(width))
    done()
  }

  /** Shares a card in WeChat, which refuses it without a title, a text and a small picture; a link's must be smaller than a mini program's. */
  function send(card: Card, done: () => void, fail: Tell) {
    const [picture = ''] = card.thumbs ?? []
    const ownPath = picture.replace('file://_www', app)
    const isSmall = ownPath === picture ? widths.get(picture)! <= (card.miniProgram ? 400 : 200) : statSync(ownPath).size < 20 * 1024
    if (!card.title || !card.content || !isSmall) return fail({ code: -3, message: '发送失败' })
    person.shared.push(card)
    done()
  }

  const plus = {
    geolocation: { getCurrentPosition: locate },
    nativeUI: {
      showWaiting: show,
      toast: show,
      closeWaiting: hide,
      closeToast: hide,
      confirm: (text: string, answer: Tell, _title: string, buttons: string[]) => choose(text, person.goesBack ? -1 : buttons.length - 1, answer),
      actionSheet: ({ buttons }: { buttons: { title: string }[] }, answer: Tell) => choose(buttons.map(({ title }) => title).join(), person.way, answer),
    },
    camera: { getCamera: () => ({ captureImage: (take: (path: string) => void) => take('_doc/uniapp_temp/camera/a.jpg') }) },
    io: {
      requestFileSystem: (_: unknown, take: Tell) => take({ root: { getFile } }),
      convertLocalFileSystemURL: (path: string) => path,
      resolveLocalFileSystemURL: findFile,
      FileReader,
    },
    payment: { getChannels: (tell: Tell) => tell([{ id: 'wxpay' }]), request: pay },
    uploader: { createUpload },
    downloader: { createDownload },
    zip: { compressImage },
    share: { getServices: (tell: Tell) => tell([{ id: 'weixin', authenticated: true, send }]) },
  }
  return Object.assign(person, { plus })
}

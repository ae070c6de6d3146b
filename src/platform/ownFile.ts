/** The text of a file that comes with the app, by its path under `static/`. */
export const ownFile = (name: string) => new Promise<string>((done, fail) => {
  // #ifdef APP-PLUS
  plus.io.resolveLocalFileSystemURL(`_www/static/${name}`, entry => (entry as unknown as PlusIoFileEntry).file!((file) => {
    const reader = new plus.io.FileReader!()
    reader.onloadend = event => done((event as unknown as { target: { result: string } }).target.result)
    reader.onerror = fail
    reader.readAsText(file as never, 'utf-8')
  }, fail), fail)
  // #endif
  // #ifndef APP-PLUS
  uni.request({ url: `static/${name}`, dataType: 'text', success: ({ statusCode, data }) => statusCode === 200 ? done(data as string) : fail(new Error(name)), fail })
  // #endif
})

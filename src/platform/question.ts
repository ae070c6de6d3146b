/** Asks what has two answers; gives the place of the button that was tapped, or -1 where the person has gone back instead. The framework takes that for the first button. */
export function askEither(title: string, content: string, buttons: [string, string]): Promise<number> {
  // #ifdef APP-PLUS
  return new Promise(done => plus.nativeUI.confirm(content, ({ index }) => done(index ?? -1), title, buttons))
  // #endif
  // #ifndef APP-PLUS
  return uni.showModal({ title, content, cancelText: buttons[0], confirmText: buttons[1] }).then(({ confirm, cancel }) => confirm ? 1 : cancel ? 0 : -1)
  // #endif
}

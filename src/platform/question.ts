/**
 * Asks a question with two buttons. Gives the index of the one that was tapped, or -1 if the person went back instead:
 * on the phone the framework's own question would report the first button then.
 */
export function askEither(title: string, content: string, buttons: [string, string]): Promise<number> {
  // #ifdef APP-PLUS
  return new Promise(done => plus.nativeUI.confirm(content, ({ index }) => done(index ?? -1), title, buttons))
  // #endif
  // #ifndef APP-PLUS
  return uni.showModal({ title, content, cancelText: buttons[0], confirmText: buttons[1] }).then(({ confirm, cancel }) => confirm ? 1 : cancel ? 0 : -1)
  // #endif
}

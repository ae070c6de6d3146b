/**
 * What the framework and its kits do otherwise than the app needs, mended as they are built in.
 *
 * The build stops here after an update? The message names the words that are gone: see whether the fault told of
 * beside them is still there, and mend it in the new code or delete the line.
 */
import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

type Change = [file: RegExp, what: string | RegExp, by: string]

const ownWeb = /uni-h5\.es\.js$/

const changes: Change[] = [
  // A link that the browser opens over the app takes the next page number: see platform/browserMoves.ts.
  [ownWeb, 'function initHistory() {', '$&\n  window.newPageState = createPageState;'],
  // Toasts and loading marks don't fade: one that comes while the last one fades, and ends at once, would lie over the app for good.
  [ownWeb, /"name": "uni-fade"(\s*\}, \{\s*default: \(\) => \[withDirectives\(createVNode\("uni-toast")/, '"css": false$1'],
  // Who goes back before a page's code has come comes back to a page that is there already: it must not be closed.
  [ownWeb, 'const page = getPage$BasePage(keys[i]);', 'if (!keys[i]) break;\n    $&\n    if (page.id === getStateId()) continue;'],
  // All swipers and wheels would share these two, and those whose listener another has replaced would stay for good, with their page.
  [ownWeb, 'function useTouchtrack(element, method, useCancel) {', '$&\n  let __mouseMoveEventListener, __mouseUpEventListener;'],
  // Keys are told up to a tenth of a second late, after a quick tap on the button beside the field: a search for "abs 121h" became one for "abs 1".
  [ownWeb, /(?<=trigger\("input", event, detail\);\s*\}, )100/, '0'],
  // The Escape key leaves a question without an answer: it isn't the first button.
  [ownWeb, /onEsc: cancel(?=,\s*onEnter: \(\) => \{\s*!props2\.editable)/, 'onEsc: () => (close(), emit2("close", "left"))'],
  // The control kit asks for letters in every input; a number field opens the number keyboard.
  [/wd-input\/wd-input\.vue$/, ':inputmode="inputmode"', ':inputmode="{ number: \'numeric\', digit: \'decimal\', tel: \'tel\' }[type] || inputmode"'],
]

const phoneChanges: Change[] = [
  // Android's script engine comes without the tables of Unicode: there a pattern with `\p{…}` is an error that ends the app as it starts.
  [/\/marked\/lib\//, /\\p\{L\}\\p\{N\}/g, '0-9A-Za-z\\u00C0-\\u1FFF\\u2150-\\u218F\\u2460-\\u249B\\u3040-\\uD7FF\\uF900-\\uFAFF'],
  [/\/marked\/lib\//, /\\p\{P\}\\p\{S\}/g, '!-\\/:-@[-`{-~\\u00A1-\\u00BF\\u2010-\\u206F\\u20A0-\\u214F\\u2190-\\u245F\\u249C-\\u2775\\u2794-\\u2BFF\\u3001-\\u3030\\uFF01-\\uFF0F\\uFF1A-\\uFF20\\uFF3B-\\uFF40\\u3200-\\u321E\\u32C0-\\u33FF\\uFF5B-\\uFF65\\uFFE0-\\uFFEE\\u{1F000}-\\u{1FAFF}'],
]

const webSourceChanges: Change[] = [
  // The chart kit knows its place from the last tap: a mouse finds no tips once the page is scrolled. It points from under the page's title bar, a finger from above it.
  [/uni-echarts\/uni-echarts\.vue$/, 'function getRelativeTouch(event, touches) {', `$&
    const { top, left } = document.getElementById(canvasId).getBoundingClientRect();
    Object.assign(canvasRect, { left, top: top - (/^mouse/.test(event.type) ? getWindowInfo().windowTop : 0) });`],
]

const webChanges: Change[] = [
  // The framework hands a page the parameters of its address as attributes, and they land on its elements, `innerHTML` among them. Pages read them in `onLoad`.
  [/pages-json-js$/, /extend\(\{\},\s*props,\s*(\{\s*ref: "page"\s*\})\)/, '$1'],
]

const phoneViewChanges: Change[] = [
  // The same of the keys on the phone.
  [/uni-app-view\.umd\.js$/, 'r("input",e,t)}),100)', 'r("input",e,t)}),0)'],
]

function changed(code: string, id: string, changes: Change[]) {
  return changes.filter(([file]) => file.test(id)).reduce((code, [, what, by]) => {
    const changed = code.replace(what, by)
    if (changed === code) throw new Error(`${id} no longer has ${what}: look at scripts/framework-changes.ts.`)
    return changed
  }, code)
}

const made = (name: string, enforce: 'pre' | 'post', changes: Change[], platform?: string): Plugin => ({
  name,
  enforce,
  transform(code, id) {
    if (platform && process.env.UNI_PLATFORM !== platform) return
    const mended = changed(code, id, changes)
    if (mended !== code) return mended
  },
})

/** The framework copies what runs in the phone's web views into the build as it is: the changed file takes its place. */
const phoneViewPlugin: Plugin = {
  name: 'phone-view-changes',
  generateBundle() {
    if (process.env.UNI_PLATFORM !== 'app') return
    const fileName = 'uni-app-view.umd.js'
    const code = readFileSync(`node_modules/@dcloudio/uni-app-plus/dist/${fileName}`, 'utf8')
    this.emitFile({ type: 'asset', fileName, source: changed(code, fileName, phoneViewChanges) })
  },
}

/** The control kit names its icon font on an outside host first; its own copy comes with the build. */
const ownFont: Plugin = {
  name: 'own-font',
  enforce: 'post',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === 'asset' && file.fileName.endsWith('.css')) file.source = String(file.source).replace(/@font-face\s*\{[^}]*url\(["']?https?:[^}]*\}/g, '')
      }
    },
  },
}

export const frameworkChanges = [
  made('changes', 'pre', changes),
  made('phone-changes', 'pre', phoneChanges, 'app'),
  made('web-source-changes', 'pre', webSourceChanges, 'h5'),
  made('web-changes', 'post', webChanges, 'h5'),
  phoneViewPlugin,
  ownFont,
]

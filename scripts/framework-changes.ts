/**
 * Mends faults of the framework and its kits while the app is built: each line below replaces a piece of their code.
 *
 * Does the build stop here after an update? The message names the piece that is gone. See whether the new version still
 * has the fault that the comment above the line describes: mend it there, or delete the line.
 */
import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

type Change = [file: RegExp, what: string | RegExp, by: string]

const ownWeb = /uni-h5\.es\.js$/

const changes: Change[] = [
  // Gives platform/browserMoves.ts the function that numbers a new page: it needs one for a link that opens in the app's tab.
  [ownWeb, 'function initHistory() {', '$&\n  window.newPageState = createPageState;'],
  // Shows and hides toasts and loading marks without fading: one that opened and closed while the last one faded stayed over the app for good.
  [ownWeb, /"name": "uni-fade"(\s*\}, \{\s*default: \(\) => \[withDirectives\(createVNode\("uni-toast")/, '"css": false$1'],
  // Keeps the page that the person returns to: the framework closed it, too, when he went back before the next page's code had loaded.
  [ownWeb, 'const page = getPage$BasePage(keys[i]);', 'if (!keys[i]) break;\n    $&\n    if (page.id === getStateId()) continue;'],
  // Gives each swiper and wheel its own two listeners: they shared them, so a replaced one was never removed and kept its closed page in memory.
  [ownWeb, 'function useTouchtrack(element, method, useCancel) {', '$&\n  let __mouseMoveEventListener, __mouseUpEventListener;'],
  // Reports typed text at once: up to 0.1 s late, it came after a quick tap on the button beside the field, and "abs 121h" was searched as "abs 1".
  [ownWeb, /(?<=trigger\("input", event, detail\);\s*\}, )100/, '0'],
  // Lets the Escape key close a question without an answer: it counted as a tap on the first button.
  [ownWeb, /onEsc: cancel(?=,\s*onEnter: \(\) => \{\s*!props2\.editable)/, 'onEsc: () => (close(), emit2("close", "left"))'],
  // Opens the number keyboard for number fields: the control kit opened the one with letters for every field.
  [/wd-input\/wd-input\.vue$/, ':inputmode="inputmode"', ':inputmode="{ number: \'numeric\', digit: \'decimal\', tel: \'tel\' }[type] || inputmode"'],
  // Rich text that has become shorter is filled up with nodes that can't be drawn: a row of a growing answer stopped, or was gone, at its first link.
  [/mp-html\/node\/node\.vue$/, /while \(this\.nodes\.length > nodes\.length\) \{[^}]*\{\}\)\s*\}/, ''],
]

const phoneChanges: Change[] = [
  // Replaces `\p{…}` in patterns by ranges of characters: Android's script engine has no Unicode tables, and such a pattern stops the app at its start.
  [/\/marked\/lib\//, /\\p\{L\}\\p\{N\}/g, '0-9A-Za-z\\u00C0-\\u1FFF\\u2150-\\u218F\\u2460-\\u249B\\u3040-\\uD7FF\\uF900-\\uFAFF'],
  [/\/marked\/lib\//, /\\p\{P\}\\p\{S\}/g, '!-\\/:-@[-`{-~\\u00A1-\\u00BF\\u2010-\\u206F\\u20A0-\\u214F\\u2190-\\u245F\\u249C-\\u2775\\u2794-\\u2BFF\\u3001-\\u3030\\uFF01-\\uFF0F\\uFF1A-\\uFF20\\uFF3B-\\uFF40\\u3200-\\u321E\\u32C0-\\u33FF\\uFF5B-\\uFF65\\uFFE0-\\uFFEE\\u{1F000}-\\u{1FAFF}'],
]

const webSourceChanges: Change[] = [
  // Measures a chart's position at each event: the kit kept that of the last tap, so a mouse found no tips after scrolling. A mouse's position counts from below the title bar, a finger's from above it.
  [/uni-echarts\/uni-echarts\.vue$/, 'function getRelativeTouch(event, touches) {', `$&
    const { top, left } = document.getElementById(canvasId).getBoundingClientRect();
    Object.assign(canvasRect, { left, top: top - (/^mouse/.test(event.type) ? getWindowInfo().windowTop : 0) });`],
  // Puts the style sheets of later pages behind those of index.html, which stand in its body: of two equal rules the later page's counts.
  [/vite\/preload-helper/, 'document.head.appendChild(link)', 'document.body.appendChild(link)'],
]

const webChanges: Change[] = [
  // Keeps the parameters of a page's address off its elements: the framework set them as attributes, even `innerHTML`. Pages read them in `onLoad`.
  [/pages-json-js$/, /extend\(\{\},\s*props,\s*(\{\s*ref: "page"\s*\})\)/, '$1'],
]

const phoneViewChanges: Change[] = [
  // Reports typed text at once on the phone, too.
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

/** Replaces the script of the phone's web views by a changed copy: the framework copies it into the build without any plugin seeing it. */
const phoneViewPlugin: Plugin = {
  name: 'phone-view-changes',
  generateBundle() {
    if (process.env.UNI_PLATFORM !== 'app') return
    const fileName = 'uni-app-view.umd.js'
    const code = readFileSync(`node_modules/@dcloudio/uni-app-plus/dist/${fileName}`, 'utf8')
    this.emitFile({ type: 'asset', fileName, source: changed(code, fileName, phoneViewChanges) })
  },
}

/** Removes the address of the control kit's icon font on an outside host: the build contains the kit's own copy. */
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

import { fileURLToPath } from 'node:url'
import uniPlugin from '@dcloudio/vite-plugin-uni'
import { defineConfig, type Plugin } from 'vite'
import { MagicString, walk } from 'vue/compiler-sfc'
import { frameworkParts } from './scripts/framework-parts'

// The plugin is CommonJS: its function stands under `default` here.
const uni = (uniPlugin as unknown as { default: typeof uniPlugin }).default ?? uniPlugin

const src = fileURLToPath(new URL('./src', import.meta.url))

// The gallery of components is built from its own folder; '@' stays the app's.
const gallery: Plugin = {
  name: 'gallery',
  config: () => ({ resolve: { alias: { '@': src } } }),
  transformIndexHtml: { order: 'pre', handler: html => html.replace('/src/main.ts', '/test/gallery/main.ts') },
}

/**
 * Files of their own, with what they use. The first page is one, with the framework's core: else the bundler joins
 * parts of it with those of other pages and loads both. A large table is one, because a small part that others need
 * would bring it along.
 */
const ownChunks = {
  home: /\/olderPhones\.ts$|\/src\/pages\/index\/index\.vue$|framework-core$|\/node_modules\/(@dcloudio\/uni-(h5-vue|shared|i18n)|@vue|vue-router)\//,
  homeBelow: /\/src\/pages\/index\/LowerBlocks\.vue$/,
  framework: /framework-later$/,
  pinyinTable: /\/pinyinTable\.ts$/,
}
const manualChunks = (id: string) => Object.entries(ownChunks).find(([, file]) => file.test(id))?.[0]

/** The phone's script engine takes one file, in which also stands what the web build loads later. To a browser every small file is one more request. */
const fewFiles: Plugin = {
  name: 'few-files',
  enforce: 'post',
  outputOptions: options => process.env.UNI_PLATFORM === 'app' ? { ...options, manualChunks: undefined, inlineDynamicImports: true } : { ...options, experimentalMinChunkSize: 4_000, manualChunks },
}

/** The framework puts the pages before the app's first line, and the pages may already need what older phones lack. */
const olderPhonesFirst: Plugin = {
  name: 'older-phones-first',
  enforce: 'post',
  transform: (code, id) => /\/(src|gallery)\/main\.ts$/.test(id) ? { code: `import '@/platform/olderPhones'\n${code}`, map: null } : null,
}

/** Chrome 71 to 73 makes an empty object of `{ ...reactive }`; `Object.assign` does what was meant. */
const spreads: Plugin = {
  name: 'spreads',
  enforce: 'post',
  renderChunk(code) {
    const file = new MagicString(code)
    walk(this.parse(code), {
      enter({ type, start, end, properties }: any) {
        if (type !== 'ObjectExpression' || properties[0]?.type !== 'SpreadElement') return
        let done = start
        for (const property of properties) {
          if (property.type !== 'SpreadElement') return file.overwrite(done, property.start, ', { ').appendLeft(end, ')')
          file.overwrite(done, property.start + '...'.length, done === start ? 'Object.assign({}, ' : ', ')
          done = property.end
        }
        file.overwrite(done, end, ')')
      },
    })
    return { code: file.toString(), map: null }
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

/** The control kit asks for letters in every input; a number field opens the number keyboard. */
const ownKeyboard: Plugin = {
  name: 'own-keyboard',
  enforce: 'pre',
  transform(code, id) {
    if (!id.endsWith('wd-input/wd-input.vue')) return
    const inputmode = ':inputmode="inputmode"'
    if (!code.includes(inputmode)) this.error('The kit\'s input names its keyboard otherwise: look at ownKeyboard in vite.config.ts.')
    return code.replace(inputmode, ':inputmode="{ number: \'numeric\', digit: \'decimal\', tel: \'tel\' }[type] || inputmode"')
  },
}

/** In a browser, the chart kit measures from under the page's title bar, but points from above it. */
const chartPointer: Plugin = {
  name: 'chart-pointer',
  enforce: 'pre',
  transform(code, id) {
    if (!id.endsWith('uni-echarts/uni-echarts.vue')) return
    const height = 'clientY - canvasRect.top'
    if (!code.includes(height)) this.error('The chart kit finds the pointer otherwise: look at chartPointer in vite.config.ts.')
    return code.replace(height, `${height} - (getWindowInfo().windowTop || 0)`)
  },
}

/** In a browser, the framework hands a page the parameters of its address as attributes, and they land on its elements, `innerHTML` among them. Pages read them in `onLoad`. */
const plainPages: Plugin = {
  name: 'plain-pages',
  enforce: 'post',
  transform(code, id) {
    if (process.env.UNI_PLATFORM !== 'h5' || !id.endsWith('pages-json-js')) return
    const handed = /extend\(\{\},\s*props,\s*(\{\s*ref: "page"\s*\})\)/
    if (!handed.test(code)) this.error('The framework draws its pages otherwise: look at plainPages in vite.config.ts.')
    return code.replace(handed, '$1')
  },
}

/**
 * What the framework does otherwise on the web than the app needs.
 * A link that the browser opens over the app takes the next page number: see platform/browserMoves.ts.
 * Toasts and loading marks don't fade: one that comes while the last one fades, and ends at once, would lie over the app for good.
 */
const ownFramework: Plugin = {
  name: 'own-framework',
  enforce: 'pre',
  transform(code, id) {
    if (!id.endsWith('uni-h5.es.js')) return
    const start = 'function initHistory() {'
    const fading = /"name": "uni-fade"(\s*\}, \{\s*default: \(\) => \[withDirectives\(createVNode\("uni-toast")/
    if (!code.includes(start) || !code.includes('function createPageState(') || !fading.test(code)) this.error('The framework numbers its pages or shows its toasts otherwise: look at ownFramework in vite.config.ts.')
    return code.replace(start, `${start}\n  window.newPageState = createPageState;`).replace(fading, '"css": false$1')
  },
}

export default defineConfig(async () => ({
  resolve: { alias: { '@': src } },
  // The framework's own minifier saves three percent more and takes as long as all else.
  build: { minify: 'esbuild', target: ['es2019', 'chrome70', 'safari13'] },
  // Bundled beforehand, its shared part would be another than the one that the component uses.
  optimizeDeps: { exclude: ['uni-echarts', 'uni-echarts/shared'], include: ['echarts/charts', 'echarts/components', 'echarts/core', 'echarts/renderers'] },
  css: { preprocessorOptions: { scss: { silenceDeprecations: ['legacy-js-api'] } } },
  // `npm run dev` beside `npm run serve`
  server: {
    proxy: Object.fromEntries(['/gateway', '/mobile', '/web', '/searchhost', '/files', '/geocoder', '/payments', '/session', '/sms']
      .map(path => [path, `http://127.0.0.1:${process.env.PORT || 5180}`])),
  },
  plugins: [uni(), (await import('unocss/vite')).default(), olderPhonesFirst, spreads, fewFiles, ownFont, ownKeyboard, chartPointer, plainPages, ownFramework, frameworkParts(), process.env.UNI_INPUT_DIR?.endsWith('gallery') && gallery],
}))

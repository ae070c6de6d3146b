import { fileURLToPath } from 'node:url'
import uniPlugin from '@dcloudio/vite-plugin-uni'
import unocss from 'unocss/vite'
import { defineConfig, loadEnv, type Plugin } from 'vite'
import { MagicString, walk } from 'vue/compiler-sfc'
import { frameworkChanges } from './scripts/framework-changes'
import { frameworkParts } from './scripts/framework-parts'
import { releaseSettings } from './scripts/release-settings'
import { countUse } from './scripts/statistics'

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

export default defineConfig(({ mode }) => {
  countUse(loadEnv(mode, '.'))
  return {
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
    plugins: [releaseSettings, uni(), unocss(), olderPhonesFirst, spreads, fewFiles, ...frameworkChanges, frameworkParts(), process.env.UNI_INPUT_DIR?.endsWith('gallery') && gallery],
  }
})

import { fileURLToPath } from 'node:url'
import uniPlugin from '@dcloudio/vite-plugin-uni'
import unocss from 'unocss/vite'
import { defineConfig, loadEnv, type Plugin } from 'vite'
import { MagicString, walk } from 'vue/compiler-sfc'
import { frameworkChanges } from './scripts/framework-changes'
import { frameworkParts } from './scripts/framework-parts'
import { releaseSettings } from './scripts/release-settings'
import { countUse } from './scripts/statistics'

// The plugin is a CommonJS module: an import gives an object with the function in `default`.
const uni = (uniPlugin as unknown as { default: typeof uniPlugin }).default ?? uniPlugin

const src = fileURLToPath(new URL('./src', import.meta.url))

// Builds the gallery of components from its own folder, while `@` still means the app's sources.
const gallery: Plugin = {
  name: 'gallery',
  config: () => ({ resolve: { alias: { '@': src } } }),
  transformIndexHtml: { order: 'pre', handler: html => html.replace('/src/main.ts', '/test/gallery/main.ts') },
}

/** Moves the style sheets of index.html behind its title bar: a browser shows nothing that stands after a sheet until that has come. */
const titleFirst: Plugin = {
  name: 'title-first',
  transformIndexHtml: {
    order: 'post',
    handler(html) {
      const sheets: string[] = []
      const rest = html.replace(/<link rel="stylesheet"[^>]*>\s*/g, sheet => sheets.push(sheet.trim()) && '')
      return rest.replace('</body>', `${sheets.join('\n')}\n$&`)
    },
  },
}

/**
 * Files of the web build that the bundler must keep apart, each with all that it uses. `home` is the first page with the
 * framework's core: the bundler would mix parts of it with other pages' and load both. `pinyinTable` is a large table: in
 * one file with something small, it would load with every page that needs only that.
 */
const ownChunks = {
  home: /\/olderPhones\.ts$|\/src\/pages\/index\/index\.vue$|framework-core$|\/node_modules\/(@dcloudio\/uni-(h5-vue|shared|i18n)|@vue|vue-router)\//,
  homeBelow: /\/src\/pages\/index\/LowerBlocks\.vue$/,
  framework: /framework-later$/,
  pinyinTable: /\/pinyinTable\.ts$/,
}
const manualChunks = (id: string) => Object.entries(ownChunks).find(([, file]) => file.test(id))?.[0]

/** Makes fewer files: one for the phone, whose script engine can't load code later; for browsers, small files are joined to save requests. */
const fewFiles: Plugin = {
  name: 'few-files',
  enforce: 'post',
  outputOptions: options => process.env.UNI_PLATFORM === 'app' ? { ...options, manualChunks: undefined, inlineDynamicImports: true } : { ...options, experimentalMinChunkSize: 1_000, manualChunks },
}

/** Imports `olderPhones` before everything else: the framework loads the pages before the first line of main.ts, and they may need what older phones lack. */
const olderPhonesFirst: Plugin = {
  name: 'older-phones-first',
  enforce: 'post',
  transform: (code, id) => /\/(src|gallery)\/main\.ts$/.test(id) ? { code: `import '@/platform/olderPhones'\n${code}`, map: null } : null,
}

/** Replaces spreads at the start of an object by `Object.assign`: Chrome 71 to 73 makes an empty object of `{ ...reactive }`. */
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
    // The framework's default minifier would save three percent more, but take as long as the rest of the build.
    build: { minify: 'esbuild', target: ['es2019', 'chrome70', 'safari13'] },
    // For `npm run dev`: bundled in advance, `uni-echarts/shared` would be a second copy, not the one that the component uses.
    optimizeDeps: { exclude: ['uni-echarts', 'uni-echarts/shared'], include: ['echarts/charts', 'echarts/components', 'echarts/core', 'echarts/renderers'] },
    css: { preprocessorOptions: { scss: { silenceDeprecations: ['legacy-js-api'] } } },
    // Passes requests of `npm run dev` on to the local service, which `npm run serve` starts.
    server: {
      proxy: Object.fromEntries(['/gateway', '/mobile', '/web', '/searchhost', '/files', '/geocoder', '/payments', '/session', '/sms']
        .map(path => [path, `http://127.0.0.1:${process.env.PORT || 5180}`])),
    },
    plugins: [releaseSettings, uni(), unocss(), titleFirst, olderPhonesFirst, spreads, fewFiles, ...frameworkChanges, frameworkParts(), process.env.UNI_INPUT_DIR?.endsWith('gallery') && gallery],
  }
})

import { presetUni } from '@uni-helper/unocss-preset-uni'
import { defineConfig, presetIcons } from 'unocss'

const colors = { brand: '#2598df', link: '#1670a8', up: '#e34d59', down: '#2ba471', muted: '#667283', page: '#f5f6f8', ink: '#1f2733' }

/** True of a web view that is too old for `gap` between flex items: before Chrome 84 and iOS 14.5. */
const withoutGap = '@supports not ((inset: 0) or (counter-set: a))'

/** Read once: left to itself the preset reads all icons anew for each that is asked for at the same time. */
const tabler = import('@iconify-json/tabler').then(({ icons }) => icons)

export default defineConfig({
  // Tables of icons and colours stand in plain files too.
  content: { pipeline: { include: [/\.vue($|\?)/, /\/src\/(component|pages|package\w+)\/.*\.ts($|\?)/] } },
  presets: [
    presetUni({ attributify: false }),
    presetIcons({ collections: { tabler: () => tabler }, extraProperties: { 'display': 'inline-block', 'flex-shrink': '0' } }),
  ],
  theme: { colors },
  preflights: [{
    // How every page begins. The control kit and the inputs take their colours from here too.
    getCSS: () => `
      /* The padding: a field that is typed in stays clear of the title and the buttons at the foot when the keyboard takes half the screen. */
      :root {
        --brand: ${colors.brand}; --muted: ${colors.muted}; font-family: -apple-system, sans-serif;
        scroll-padding: calc(var(--window-top) + 24rpx) 0 250rpx;
      }
      page {
        --wot-color-theme: var(--brand); --wot-size-side-padding: 24rpx; --wot-button-medium-height: 80rpx; --wot-button-large-fs: 30rpx;
        --wot-divider-color: var(--muted); --wot-loadmore-color: var(--muted); --wot-textarea-count-color: var(--muted);
        background: ${colors.page}; font: 28rpx -apple-system, sans-serif; color: ${colors.ink};
      }
      .wd-tabs__nav-item.is-active { color: ${colors.link} !important; }
      .uni-input-placeholder, .uni-textarea-placeholder { color: var(--muted) !important; }
    `,
  }],
  rules: [
    // Distances in a flex box, with margins for older phones: there, text before another item needs a `<text>` of its own.
    [/^gap-(x-)?(\d+rpx)$/, function* ([, x, size], { symbols }) {
      const items = (kind: string, which: string[]) => ({
        [symbols.parent]: withoutGap,
        [symbols.selector]: (name: string) => which.map(child => `${name}${kind} > ${child}`).join(),
      })
      yield { [x ? 'column-gap' : 'gap']: size }
      yield { ...items(':not(.grid):not(.flex-col)', [':not(:last-child):not(.mr-auto)', '[class*="i-tabler"]:only-child']), 'margin-right': size }
      if (x) return
      yield { ...items('.flex-col', [':not(:last-child)']), 'margin-bottom': size }
      yield { ...items('.flex-wrap', ['*']), 'margin-bottom': size }
    }],
  ],
  shortcuts: {
    // A white block on the grey page.
    card: 'bg-white rounded-16rpx p-24rpx',
    // Spreads a row's ends.
    ends: 'flex items-center justify-between',
    // How a review stands.
    'is-waiting': 'bg-#fdf3e0 text-#955700',
    'is-passed': 'bg-#e5f6ee text-#1a754e',
    'is-refused': 'bg-#fdecee text-#c9353f',
    // A small mark beside a name or a price.
    gold: 'shrink-0 rounded-6rpx bg-amber-100 px-8rpx text-22rpx text-amber-800 leading-32rpx',
    cut: 'overflow-hidden text-ellipsis whitespace-nowrap',
  },
})

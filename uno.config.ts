import { presetUni } from '@uni-helper/unocss-preset-uni'
import { defineConfig, presetIcons } from 'unocss'

export default defineConfig({
  presets: [presetUni({ attributify: false }), presetIcons({ extraProperties: { 'display': 'inline-block', 'flex-shrink': '0' } })],
  theme: { colors: { brand: '#2598df', up: '#e34d59', down: '#2ba471', muted: '#8a97a8', page: '#f5f6f8', ink: '#1f2733' } },
  shortcuts: {
    // A white block on the grey page.
    card: 'bg-white rounded-16rpx p-24rpx',
    // Spreads a row's ends.
    ends: 'flex items-center justify-between',
    cut: 'overflow-hidden text-ellipsis whitespace-nowrap',
  },
})

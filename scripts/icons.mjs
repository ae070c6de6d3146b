// Draws the tab bar's PNG icons from the tabler set: `node scripts/icons.mjs`
import { readFileSync, writeFileSync } from 'node:fs'
import { Resvg } from '@resvg/resvg-js'

const { icons } = JSON.parse(readFileSync('node_modules/@iconify-json/tabler/icons.json', 'utf8'))
const drawn = {
  hm: ['home', '#667283'], hmed: ['home-filled', '#2598df'],
  news: ['news', '#667283'], news_ed: ['news', '#2598df'],
  market: ['chart-line', '#667283'], marketed: ['chart-line', '#2598df'],
  ab: ['user', '#667283'], abed: ['user-filled', '#2598df'],
  close_white: ['x', '#ffffff'], person: ['user-circle', '#2598df'],
}
for (const [file, [icon, colour]] of Object.entries(drawn)) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" color="${colour}">${icons[icon].body.replaceAll('currentColor', colour)}</svg>`
  writeFileSync(`src/static/images/${file}.png`, new Resvg(svg, { fitTo: { mode: 'width', value: 81 } }).render().asPng())
}

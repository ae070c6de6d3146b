// Draws the app's PNG icons from the Tabler icon set: `node scripts/icons.mjs`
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

// The picture of cards shared in WeChat, which shows it in the ratio 5:4.
const card = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-13 -8 50 40" color="#ffffff"><rect x="-13" y="-8" width="50" height="40" fill="#2598df"/>${icons['plant-2'].body.replaceAll('currentColor', '#ffffff')}</svg>`
writeFileSync('src/static/images/share.png', new Resvg(card, { fitTo: { mode: 'width', value: 500 } }).render().asPng())

import { createRequire } from 'node:module'
import { random } from './materials'

/** Pictures of the mobile web host, drawn on demand: the file's name says what is shown. */
const page = (width: number, height: number, body: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${body}</svg>`
const label = (text: string, colour: string) => page(72, 32, `<rect width="72" height="32" rx="6" fill="${colour}"/><text x="36" y="24" font-size="23" text-anchor="middle" fill="#fff" font-family="sans-serif">${text}</text>`)

const empty = page(320, 240, '<ellipse cx="160" cy="206" rx="96" ry="12" fill="#e8ecf1"/><path d="M92 92h136l16 40v62a8 8 0 0 1-8 8H84a8 8 0 0 1-8-8v-62z" fill="#dfe6ee"/><path d="M76 132h46l10 20h56l10-20h46v62a8 8 0 0 1-8 8H84a8 8 0 0 1-8-8z" fill="#c7d3e0"/><path d="M160 44v26M120 54l10 20M200 54l-10 20" stroke="#b5c4d4" stroke-width="6" stroke-linecap="round"/>')
const login = page(320, 240, '<rect x="70" y="50" width="180" height="130" rx="12" fill="#e3eef8"/><path d="M90 150l36-38 30 20 44-52 30 26" fill="none" stroke="#2598df" stroke-width="6" stroke-linejoin="round"/><circle cx="228" cy="166" r="34" fill="#2598df"/><path d="M216 164v-8a12 12 0 0 1 24 0v8M212 164h32v20h-32z" fill="#fff"/>')
const robot = page(120, 120, '<circle cx="60" cy="60" r="56" fill="#2598df"/><rect x="32" y="42" width="56" height="42" rx="14" fill="#fff"/><circle cx="48" cy="62" r="6" fill="#2598df"/><circle cx="72" cy="62" r="6" fill="#2598df"/><path d="M60 42V28" stroke="#fff" stroke-width="5"/><circle cx="60" cy="26" r="6" fill="#fff"/><text x="60" y="102" font-size="14" text-anchor="middle" fill="#fff" font-family="sans-serif">AI</text>')

const noPicture = page(400, 300, '<rect width="400" height="300" fill="#f0f3f6"/><rect x="140" y="95" width="120" height="90" rx="10" fill="none" stroke="#b5c4d4" stroke-width="7"/><circle cx="172" cy="124" r="9" fill="#b5c4d4"/><path d="M148 176l34-30 20 16 26-26 26 28" fill="none" stroke="#b5c4d4" stroke-width="7"/><text x="200" y="222" font-size="22" text-anchor="middle" fill="#8a97a8" font-family="sans-serif">暂无图片</text>')

const share = page(96, 96, '<circle cx="48" cy="48" r="48" fill="#2598df"/><path d="M36 48l24-14M36 48l24 14" stroke="#fff" stroke-width="5"/><g fill="#fff"><circle cx="34" cy="48" r="9"/><circle cx="62" cy="32" r="9"/><circle cx="62" cy="64" r="9"/></g>')

const card = (body: string, words: string) => page(400, 250, `<rect x="12" y="12" width="376" height="226" rx="18" fill="#eaf4fc" stroke="#b9d9f1" stroke-width="4" stroke-dasharray="10 8"/>${body}<circle cx="200" cy="112" r="38" fill="#2598df"/><path d="M200 94v36M182 112h36" stroke="#fff" stroke-width="7" stroke-linecap="round"/><text x="200" y="206" font-size="26" text-anchor="middle" fill="#4b86b3" font-family="sans-serif">${words}</text>`)
const portrait = '<circle cx="316" cy="88" r="26" fill="#c3ddf0"/><path d="M270 168a46 46 0 0 1 92 0z" fill="#c3ddf0"/><path d="M40 70h84M40 104h64M40 138h84" stroke="#c3ddf0" stroke-width="12" stroke-linecap="round"/>'
const emblem = '<circle cx="78" cy="84" r="34" fill="#c3ddf0"/><path d="M270 70h84M270 104h64M270 138h84" stroke="#c3ddf0" stroke-width="12" stroke-linecap="round"/>'

const certification = page(702, 200, '<rect width="702" height="200" fill="#e4f1fb"/><circle cx="640" cy="30" r="130" fill="#d3e8f8"/><circle cx="560" cy="210" r="70" fill="#dbecf9"/>')

const deliveryNote = page(400, 460, `<rect width="400" height="460" fill="#f5f6f8"/><rect x="30" y="24" width="340" height="412" rx="8" fill="#fff" stroke="#c7d3e0" stroke-width="2"/><g font-family="sans-serif" fill="#4a5868" font-size="18"><text x="200" y="70" font-size="28" font-weight="700" text-anchor="middle">送货单</text><text x="54" y="120">收货单位</text><text x="54" y="170">品名　PP T303</text><text x="54" y="220">数量　10 吨</text><text x="54" y="270">单价　7,650 元/吨</text><text x="54" y="320">日期　2025-03-12</text></g><rect x="140" y="100" width="200" height="26" fill="#c7d3e0"/><circle cx="296" cy="360" r="46" fill="none" stroke="#e34d59" stroke-width="4"/><text x="296" y="368" font-size="20" text-anchor="middle" fill="#e34d59" font-family="sans-serif">已签收</text>`)

const posterBoard = page(600, 764, '<rect width="600" height="764" fill="#fff"/><path d="M0 0h600v112q-300 60-600 0z" fill="#2598df"/><circle cx="540" cy="20" r="92" fill="#fff" opacity=".12"/><circle cx="470" cy="110" r="34" fill="#fff" opacity=".12"/><text x="36" y="84" font-size="46" font-weight="700" fill="#fff" font-family="sans-serif">采购需求送达</text>')

const pin = (colour: string) => page(72, 72, `<path d="M36 4a26 26 0 0 1 26 26c0 20-26 38-26 38S10 50 10 30A26 26 0 0 1 36 4z" fill="${colour}"/><circle cx="36" cy="30" r="10" fill="#fff"/>`)
const shopBoard = page(960, 1080, '<rect width="960" height="1080" fill="#eaf4fc"/><path d="M0 0h960v250q-300 90-960 0z" fill="#bfe0f6"/><rect x="60" y="320" width="480" height="580" rx="24" fill="#fff"/>')

const drawn: Record<string, string> = {
  'certification.png': certification,
  'cjImg.png': deliveryNote,
  'icardOne.png': card(portrait, '上传头像面'),
  'icardTwo.png': card(emblem, '上传国徽面'),
  'nodata.png': empty,
  'noAddr.png': empty,
  'no_pic_new.png': noPicture,
  'nopic.jpg': noPicture,
  'mobilebg.jpg': shopBoard,
  'loginPic.png': login,
  'indexAi.gif': robot,
  'mapDic.png': pin('#2598df'),
  'mapBdic.png': pin('#e34d59'),
  'pj.png': label('票', '#f5a623'),
  'qjd.jpg': label('旗舰', '#e34d59'),
  'jiaoyi.png': label('保证', '#2ba471'),
  'postBg.png': posterBoard,
  'share.png': share,
  'proxy.png': label('代理', '#7a6ff0'),
}

const hues = [205, 160, 28, 262, 340, 48, 120]

/** For any other name: a coloured picture that shows the name. */
function placeholder(name: string) {
  const words = decodeURIComponent(name).replace(/\.\w+$/, '').slice(0, 12)
  const hue = hues[[...words].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % hues.length]
  const pellets = Array.from({ length: 26 }, (_, n) => `<circle cx="${(n * 67) % 400}" cy="${300 - (n * 41) % 83}" r="${12 + n % 9}" fill="hsl(${hue} 55% ${62 + n % 5 * 5}%)"/>`).join('')
  return page(400, 300, `<rect width="400" height="300" fill="hsl(${hue} 60% 92%)"/>${pellets}<text x="200" y="164" font-size="40" font-weight="700" text-anchor="middle" fill="hsl(${hue} 50% 32%)" font-family="sans-serif">${words.replace(/[<&>]/g, '')}</text>`)
}

/** The picture at this address. The one for missing pictures exists only at one address, as on the real host. */
export function picture(path: string) {
  const name = path.split('/').at(-1)!
  if (name === 'no_pic_new.png' && path !== `/mobile/m/phoneweb/images/${name}`) return
  return /\.(png|jpe?g|gif)$/.test(name) ? drawn[name] ?? placeholder(name) : undefined
}

/** The address of a placeholder that shows `words`. */
export const pictureOf = (words: string) => `/mobile/m/miniProgram/images/${encodeURIComponent(words)}.png`

/** Icons by name, each the inside of a 24 × 24 picture. */
const { icons } = createRequire(import.meta.url)('@iconify-json/tabler/icons.json') as { icons: Record<string, { body: string }> }
/** Makes a picture as a `data:` address. */
export const drawing = (width: number, height: number, body: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${body}</svg>`)}`
/** A white icon on a coloured square. */
export const icon = (name: string, colour: string) =>
  drawing(96, 96, `<rect width="96" height="96" rx="30" fill="${colour}"/><g transform="translate(21 21) scale(2.25)" color="#fff">${icons[name]!.body}</g>`)

/** Draws something like a QR code; every `seed` gives another one. */
export function codePicture(seed: number) {
  const size = 25
  const next = random(seed)
  const corners = [[0, 0], [size - 7, 0], [0, size - 7]] as const
  const isFree = (x: number, y: number) => corners.every(([left, top]) => x < left - 1 || x > left + 7 || y < top - 1 || y > top + 7)
  const dots = Array.from({ length: size * size }, (_, n) => [n % size, Math.floor(n / size)] as const)
    .filter(([x, y]) => isFree(x, y) && next() > 0.5)
    .map(([x, y]) => `<path d="M${x} ${y}h1v1h-1z"/>`)
  const marks = corners.map(([x, y]) => `<path d="M${x} ${y}h7v7h-7z"/><path d="M${x + 1} ${y + 1}h5v5h-5z" fill="#fff"/><path d="M${x + 2} ${y + 2}h3v3h-3z"/>`)
  return drawing(200, 200, `<rect width="200" height="200" fill="#fff"/><g transform="translate(12 12) scale(7)">${dots.join('')}${marks.join('')}</g>`)
}

// Makes the font with the icons of the title bar's buttons, share (U+E624) and history (U+E625): `node scripts/iconfont.mjs`
import { writeFileSync } from 'node:fs'
import svg2ttf from 'svg2ttf'

const dot = (x, y, r = 130) => `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`
const share = `${dot(240, 400)}${dot(760, 680)}${dot(760, 120)}M270 462L730 709L764 645L304 398zM304 402L764 155L730 91L270 338z`
// The ring's inner circle is drawn in the other direction: that makes it a hole.
const history = `${dot(500, 400, 400)}M170 400a330 330 0 1 1 660 0a330 330 0 1 1 -660 0zM465 620h70V415L680 300L637 245L465 380z`
const font = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="iconfont" horiz-adv-x="1000">
<font-face font-family="iconfont" units-per-em="1000" ascent="900" descent="-100"/><missing-glyph/>
<glyph glyph-name="share" unicode="&#xe624;" d="${share}"/>
<glyph glyph-name="history" unicode="&#xe625;" d="${history}"/></font></defs></svg>`
writeFileSync('src/static/iconfont.ttf', Buffer.from(svg2ttf(font, { ts: 0 }).buffer))

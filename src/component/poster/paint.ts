import type { ComponentInternalInstance } from 'vue'
import { download } from '@/platform/files'
import { type Board, type BoardText, wrap } from './board'

/** Loads a picture for the canvas; empty if that fails, since the canvas would wait for it for ever. */
async function fetched(address: string) {
  if (/^data:/i.test(address)) return address
  try {
    const src = /^https?:/i.test(address) ? await download(address) : address
    return (await uni.getImageInfo({ src })).path
  }
  catch {
    return ''
  }
}

function outline(canvas: UniApp.CanvasContext, x: number, y: number, width: number, height: number, radius = 0) {
  const [right, bottom] = [x + width, y + height]
  canvas.beginPath()
  canvas.moveTo(x + radius, y)
  canvas.arcTo(right, y, right, bottom, radius)
  canvas.arcTo(right, bottom, x, bottom, radius)
  canvas.arcTo(x, bottom, x, y, radius)
  canvas.arcTo(x, y, right, y, radius)
  canvas.closePath()
}

function write(canvas: UniApp.CanvasContext, x: number, y: number, { text, size, color, centred, width, lines }: BoardText) {
  canvas.setFillStyle(color)
  canvas.setFontSize(size)
  canvas.setTextAlign(centred ? 'center' : 'left')
  const rows = width ? wrap(text, width, text => canvas.measureText(text).width, lines) : [text]
  rows.forEach((row, at) => canvas.fillText(row, x, y + at * size * 1.4))
}

/** Draws the board on the canvas with this id and gives the picture's file. A picture that can't be loaded leaves its place empty. */
export async function paint(board: Board, id: string, owner: ComponentInternalInstance) {
  const pictures = await Promise.all(board.parts.map(part => 'picture' in part && part.picture ? fetched(part.picture) : ''))
  const canvas = uni.createCanvasContext(id, owner.proxy)
  canvas.save()
  outline(canvas, 0, 0, board.width, board.height, board.radius)
  canvas.clip()
  canvas.setFillStyle('#ffffff')
  canvas.fillRect(0, 0, board.width, board.height)
  canvas.setTextBaseline('top')
  board.parts.forEach((part, at) => {
    if ('text' in part) return write(canvas, part.x, part.y, part)
    if ('picture' in part) {
      if (pictures[at]) canvas.drawImage(pictures[at], part.x, part.y, part.width, part.height)
      return
    }
    outline(canvas, part.x, part.y, part.width, part.height, part.radius)
    canvas.setFillStyle(part.color)
    canvas.fill()
  })
  canvas.restore()
  await new Promise<void>(done => canvas.draw(false, () => done()))
  return new Promise<string>((done, fail) => uni.canvasToTempFilePath({
    canvasId: id,
    fileType: 'jpg',
    quality: 1,
    success: ({ tempFilePath }) => done(tempFilePath),
    fail,
  }, owner.proxy))
}

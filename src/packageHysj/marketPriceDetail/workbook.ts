/** Numbers are written as numbers, so that a spreadsheet can calculate with them. */
export type Cell = string | number

const office = 'http://schemas.openxmlformats.org'
const main = `${office}/spreadsheetml/2006/main`
const relations = `${office}/officeDocument/2006/relationships`
const types = 'application/vnd.openxmlformats'

/**
 * Escapes a text for XML. All characters beyond ASCII become references, so that each character is one byte; control characters are left
 * out.
 */
const xml = (text: string) => text.replace(/[^ -~]|[&<>"]/gu, letter => letter < ' ' ? '' : `&#${letter.codePointAt(0)};`)

const cell = (value: Cell, at: string) => typeof value === 'number'
  ? `<c r="${at}"><v>${value}</v></c>`
  : `<c r="${at}" t="inlineStr"><is><t>${xml(value)}</t></is></c>`

/** A workbook of one sheet with fewer than 27 columns, as the usual spreadsheet programs open it (.xlsx). */
export function workbook(sheet: string, rows: readonly Cell[][]) {
  const lines = rows.map((cells, at) => `<row r="${at + 1}">${cells.map((value, n) => cell(value, String.fromCharCode(65 + n) + (at + 1))).join('')}</row>`)
  const relation = (type: string, target: string) =>
    `<Relationships xmlns="${office}/package/2006/relationships"><Relationship Id="rId1" Type="${relations}/${type}" Target="${target}"/></Relationships>`
  const parts = {
    '[Content_Types].xml': `<Types xmlns="${office}/package/2006/content-types">`
      + `<Default Extension="rels" ContentType="${types}-package.relationships+xml"/><Default Extension="xml" ContentType="application/xml"/>`
      + `<Override PartName="/xl/workbook.xml" ContentType="${types}-officedocument.spreadsheetml.sheet.main+xml"/>`
      + `<Override PartName="/xl/worksheets/sheet1.xml" ContentType="${types}-officedocument.spreadsheetml.worksheet+xml"/></Types>`,
    '_rels/.rels': relation('officeDocument', 'xl/workbook.xml'),
    'xl/workbook.xml': `<workbook xmlns="${main}" xmlns:r="${relations}"><sheets><sheet name="${xml(sheet)}" sheetId="1" r:id="rId1"/></sheets></workbook>`,
    'xl/_rels/workbook.xml.rels': relation('worksheet', 'worksheets/sheet1.xml'),
    'xl/worksheets/sheet1.xml': `<worksheet xmlns="${main}"><cols><col min="1" max="${rows[0]?.length ?? 1}" width="14" customWidth="1"/></cols><sheetData>${lines.join('')}</sheetData></worksheet>`,
  }
  return zip(Object.entries(parts).map(([name, text]) => [name, `<?xml version="1.0" encoding="UTF-8" standalone="yes"?>${text}`]))
}

const crcOf = Uint32Array.from({ length: 256 }, (_, byte) => {
  let crc = byte
  for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? 0xEDB88320 ^ crc >>> 1 : crc >>> 1
  return crc
})

/** Makes an uncompressed ZIP archive of files with ASCII texts. */
function zip(files: [name: string, text: string][]) {
  const bytes = new Uint8Array(files.reduce((sum, [name, text]) => sum + 76 + 2 * name.length + text.length, 22))
  let end = 0
  /** Splits a number into two halves, the low one first. `put` writes the low byte of each half first. */
  const long = (value: number) => [value & 0xFFFF, value >>> 16]
  function put(...halves: number[]) {
    for (const half of halves) {
      bytes[end++] = half
      bytes[end++] = half >>> 8
    }
  }
  function write(text: string) {
    let crc = -1
    for (let at = 0; at < text.length; at++) {
      const byte = bytes[end++] = text.charCodeAt(at)
      crc = crcOf[(crc ^ byte) & 0xFF]! ^ crc >>> 8
    }
    return ~crc
  }

  const entries = files.map(([name, text]) => {
    const start = end
    end += 30 + name.length
    const crc = write(text)
    const about = [20, 0, 0, 0, 0, ...long(crc), ...long(text.length), ...long(text.length), name.length, 0]
    const next = end
    end = start
    put(...long(0x04034B50), ...about)
    write(name)
    end = next
    return { name, start, about }
  })
  const list = end
  for (const { name, start, about } of entries) {
    put(...long(0x02014B50), 20, ...about, 0, 0, 0, 0, 0, ...long(start))
    write(name)
  }
  put(...long(0x06054B50), 0, 0, files.length, files.length, ...long(end - list), ...long(list), 0)
  return bytes
}

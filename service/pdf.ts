import { gateway } from './core'

/** Makes a PDF with one line of text. */
function pdf(line: string) {
  const text = `BT /F1 20 Tf 60 760 Td (${line}) Tj ET`
  const parts = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
    `<</Length ${text.length}>>stream\n${text}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ]
  return `%PDF-1.4\n${parts.map((part, at) => `${at + 1} 0 obj${part}endobj\n`).join('')}trailer<</Root 1 0 R>>`
}

/** Answers a route that ends in `:name` with documents, each of one line. The name comes without its ending. */
export function servePdf(route: string, lineOf: (name: string) => string) {
  gateway.app.get(route, (context) => {
    const name = (context.req.param('name') ?? '').replace(/[^\w-].*/, '')
    return context.body(pdf(lineOf(name)), 200, { 'content-type': 'application/pdf' })
  })
}

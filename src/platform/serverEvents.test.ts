import { expect, it } from 'vitest'
import { cutEvents, lastEvents } from './serverEvents'

function read(pieces: string[]) {
  let rest = ''
  const heard = pieces.flatMap((piece) => {
    const cut = cutEvents(rest + piece)
    rest = cut.rest
    return cut.events
  })
  return [...heard, ...lastEvents(rest)]
}

const stream = 'data: {"type":"content","v":"PP 涨"}\r\n\r\n: still there\n\nevent: message\ndata:两行\ndata:  报价\n\ndata: [end]\n\n'

it('reads the same events wherever the pieces break', () => {
  const events = ['{"type":"content","v":"PP 涨"}', '两行\n 报价', '[end]']
  expect(read([...stream])).toEqual(events)
  for (let at = 0; at <= stream.length; at++) expect(read([stream.slice(0, at), stream.slice(at)])).toEqual(events)
})

it.each([
  ['a whole event without the line after it', 'data: {"type":"id","v":7}', ['{"type":"id","v":7}']],
  ['the beginning of a bare text', 'data: 涨\n\ndata: 报', ['涨', '报']],
  ['but no half record', 'data: 涨\n\ndata: {"type":"content","v":"报', ['涨']],
])('keeps of a stream that breaks off %s', (_, text, events) => expect(read([text])).toEqual(events))

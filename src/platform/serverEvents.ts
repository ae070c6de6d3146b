/** The data of the server-sent events that are whole in `text`, and the rest, before which the next piece belongs. */
export function cutEvents(text: string) {
  const blocks = text.split(/\r?\n\r?\n/)
  const rest = blocks.pop() ?? ''
  return { events: blocks.flatMap(dataOf), rest }
}

/** Blocks without data only keep the connection alive. */
function dataOf(block: string) {
  const lines = block.split(/\r?\n/).filter(line => line.startsWith('data:'))
  return lines.length ? [lines.map(line => line.slice(5).replace(/^ /, '')).join('\n')] : []
}

/** What a stream has left when it ends: an event lacks at most the empty line after it. Half a record can't be read. */
export const lastEvents = (rest: string) => cutEvents(`${rest}\n\n`).events.filter(data => !data.startsWith('{') || isJson(data))

function isJson(text: string) {
  try {
    JSON.parse(text)
    return true
  }
  catch {
    return false
  }
}

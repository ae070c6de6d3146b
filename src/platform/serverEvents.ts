/** Reads the complete server-sent events in `text`. Put `rest` before the next piece: it is the beginning of the next event. */
export function cutEvents(text: string) {
  const blocks = text.split(/\r?\n\r?\n/)
  const rest = blocks.pop() ?? ''
  return { events: blocks.flatMap(dataOf), rest }
}

/** Gives an event's data, or nothing: blocks without data only keep the connection alive. */
function dataOf(block: string) {
  const lines = block.split(/\r?\n/).filter(line => line.startsWith('data:'))
  return lines.length ? [lines.map(line => line.slice(5).replace(/^ /, '')).join('\n')] : []
}

/** Reads the rest when a stream has ended: the last event may lack the empty line after it. A record that was cut off is left out. */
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

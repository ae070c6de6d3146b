// Adds what the app and its packages use but the oldest phones lack: iOS 13 and a web view of Chrome 70. The build runs this first.

function complete(owner: object, name: string, value: unknown) {
  if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true })
}

complete(Array.prototype, 'at', function (this: unknown[], place: number) {
  return this[place < 0 ? this.length + place : place]
})

complete(Object, 'fromEntries', (entries: Iterable<[string, unknown]>) => {
  const record: Record<string, unknown> = {}
  for (const [name, value] of entries) record[name] = value
  return record
})

complete(String.prototype, 'matchAll', function* (this: string, pattern: RegExp) {
  const search = new RegExp(pattern)
  for (let match = search.exec(this); match; match = search.exec(this)) {
    yield match
    if (!match[0]) search.lastIndex++
  }
})

/** Stands in for ResizeObserver, which tells charts that their box has another size: here the window's size counts. */
class WindowObserver {
  constructor(private readonly tell: () => void) {}
  observe() {
    addEventListener('resize', this.tell)
  }

  disconnect() {
    removeEventListener('resize', this.tell)
  }
}
if (typeof window !== 'undefined') complete(window, 'ResizeObserver', WindowObserver)

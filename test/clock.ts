/**
 * Sets the clock of the tests, the service and the app: `CLOCK=2027-02-28T23:50 npx playwright test` runs them at that time.
 * It finds faults that only certain days bring.
 */
const { env } = process
/** How far the clocks are ahead, in milliseconds. The first process works it out and hands it on in `CLOCK_AHEAD`, so that all agree. */
export const ahead = Number(env.CLOCK_AHEAD ??= String(env.CLOCK ? Date.parse(env.CLOCK) - Date.now() : 0))

/** Sets `Date` ahead. It also runs in the browser and on the phone, so it can't use anything from outside the function. */
export function setClock(ahead: number) {
  const now = Date.now.bind(Date)
  Date.now = () => now() + ahead
  globalThis.Date = new Proxy(Date, { construct: (Date, given, made) => Reflect.construct(Date, given.length ? given : [Date.now()], made) })
}

if (ahead) setClock(ahead)

/**
 * The tests' clock. `CLOCK=2027-02-28T23:50 npx playwright test` sets those of tests, service and app to
 * that time: what hangs on the day shows before the day comes.
 */
const { env } = process
/** How far the clocks are ahead, in milliseconds: the first process reckons it, for all that it starts. */
export const ahead = Number(env.CLOCK_AHEAD ??= String(env.CLOCK ? Date.parse(env.CLOCK) - Date.now() : 0))

/** Also runs in the browser and on the phone: it may use nothing from outside. */
export function setClock(ahead: number) {
  const now = Date.now.bind(Date)
  Date.now = () => now() + ahead
  globalThis.Date = new Proxy(Date, { construct: (Date, given, made) => Reflect.construct(Date, given.length ? given : [Date.now()], made) })
}

if (ahead) setClock(ahead)

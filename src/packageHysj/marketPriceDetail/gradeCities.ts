import { rowsOf } from '@/component/chart/rowsOf'
import { type City, getCityList, type Grade } from './api'

const lifetime = 180_000
const most = 16

/** Shared by all pages: a grade opened again shows its cities at once. */
const kept = new Map<string, { list: City[], at: number, token: number }>()
const running = new Map<string, Promise<City[]>>()
let lastToken = 0

const keyOf = (grade: Grade) =>
  [grade.tradeNameId, grade.modelId, grade.manufacturerId, grade.tradeName, grade.modelName, grade.manufacturerName, grade.type].join('|')

/** The cities of a grade, when they are known and fresh. */
export function knownCities(grade: Grade) {
  const entry = kept.get(keyOf(grade))
  return entry && Date.now() - entry.at < lifetime ? entry.list : undefined
}

export function askCities(grade: Grade, force = false) {
  const key = keyOf(grade)
  const shared = !force && running.get(key)
  if (shared) return shared
  const asked = ask(grade, key)
  if (!force) {
    const settled = () => running.delete(key)
    running.set(key, asked)
    asked.then(settled, settled)
  }
  return asked
}

async function ask(grade: Grade, key: string) {
  const token = ++lastToken
  const list = readCities(rowsOf(await getCityList(grade)))
  const newer = kept.get(key)
  if (newer && newer.token > token) return newer.list
  kept.delete(key)
  kept.set(key, { list, at: Date.now(), token })
  if (kept.size > most) kept.delete(kept.keys().next().value!)
  return list
}

function readCities(rows: { id?: number | string | null, name?: string }[]) {
  const cities = new Map<string, City>()
  for (const { id, name } of rows) {
    const key = String(id ?? '')
    if (key && name && !cities.has(key)) cities.set(key, { id: key, name })
  }
  return [...cities.values()]
}

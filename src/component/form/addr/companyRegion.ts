import { getCompanyInfo, type Region, regionFields } from './api'

const asked = new WeakMap<object, Promise<Region | undefined>>()

/** Gives the region of the member's company; undefined when it isn't known. Each page asks the server only once. */
export function companyRegion(page: object) {
  if (!asked.has(page)) asked.set(page, find())
  return asked.get(page)!
}

async function find() {
  const info = await getCompanyInfo().catch(() => null)
  const place = info?.baseInfo
  if (place) return Object.fromEntries(regionFields.map(field => [field, String(place[field] ?? '')])) as Region
}

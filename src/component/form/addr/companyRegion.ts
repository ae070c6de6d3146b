import { getCompanyInfo, type Region, regionFields } from './api'

const asked = new WeakMap<object, Promise<Region | undefined>>()

/** Where the member's company is; asked for once a page. Nothing when that isn't known. */
export function companyRegion(page: object) {
  if (!asked.has(page)) asked.set(page, find())
  return asked.get(page)!
}

async function find() {
  const info = await getCompanyInfo().catch(() => null)
  const place = info?.baseInfo
  if (place) return Object.fromEntries(regionFields.map(field => [field, String(place[field] ?? '')])) as Region
}

import { type CityEntry, getCity, newAttempt, type Region, resolveCityId, saveCity } from '@/core/amapLocation'
import { keepOnPhone } from '@/core/keepOnPhone'
import { gateway } from '@/core/request'

interface CityList { addrList?: Region[] | null, hotAddr?: CityEntry[] | null }

const storageKey = 'cityPickerData'

/** Gives the service's cities. The phone keeps them, so the server is asked only once. */
export async function getCities(): Promise<CityList> {
  const stored = uni.getStorageSync(storageKey) as CityList | ''
  if (stored) return stored
  const cities = await gateway.get<CityList | null>('/portal/ip/getIpInfo')
  if (cities?.addrList?.length) keepOnPhone(storageKey, cities)
  return cities ?? {}
}

/**
 * Finds the city in which the phone is and makes it the current one. "unknown": the phone isn't in a city.
 * "overtaken": a later attempt or a pick by hand has come between, so nothing was changed.
 */
export async function locateCity(): Promise<'found' | 'unknown' | 'failed' | 'overtaken'> {
  const counts = newAttempt()
  uni.removeStorageSync('cityManualPick')
  const city = await getCity({ force: true }).then(({ city }) => city, () => undefined)
  // The list has the city's id. Without the list the city is kept without an id.
  if (city) await getCities().catch(() => {})
  if (!counts()) return 'overtaken'
  if (city) saveCity(city, resolveCityId(city))
  return city ? 'found' : city === '' ? 'unknown' : 'failed'
}

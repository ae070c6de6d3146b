import { type CityEntry, getCity, newAttempt, type Region, resolveCityId, saveCity } from '@/core/amapLocation'
import { keepOnPhone } from '@/core/keepOnPhone'
import { gateway } from '@/core/request'

interface CityList { addrList?: Region[] | null, hotAddr?: CityEntry[] | null }

const storageKey = 'cityPickerData'

/** The service's cities; asked for once per installation. */
export async function getCities(): Promise<CityList> {
  const stored = uni.getStorageSync(storageKey) as CityList | ''
  if (stored) return stored
  const cities = await gateway.get<CityList | null>('/portal/ip/getIpInfo')
  if (cities?.addrList?.length) keepOnPhone(storageKey, cities)
  return cities ?? {}
}

/**
 * Makes the city where the phone is the current one; "unknown" where there is none.
 * Overtaken by a later attempt, or by a city picked by hand, it changes nothing.
 */
export async function locateCity(): Promise<'found' | 'unknown' | 'failed' | 'overtaken'> {
  const counts = newAttempt()
  uni.removeStorageSync('cityManualPick')
  const city = await getCity({ force: true }).then(({ city }) => city, () => undefined)
  // Its id stands in the list. A city without one is better than none.
  if (city) await getCities().catch(() => {})
  if (!counts()) return 'overtaken'
  if (city) saveCity(city, resolveCityId(city))
  return city ? 'found' : city === '' ? 'unknown' : 'failed'
}

import { type CityEntry, getCity, type Region, resolveCityId } from '@/core/amapLocation'
import { gateway } from '@/core/request'

export interface CityList { addrList?: Region[] | null, hotAddr?: CityEntry[] | null }

const storageKey = 'cityPickerData'

/** The service's cities; asked for once per installation. */
export async function getCities(): Promise<CityList> {
  const stored = uni.getStorageSync(storageKey) as CityList | ''
  if (stored) return stored
  const cities = await gateway.get<CityList | null>('/portal/ip/getIpInfo')
  if (cities?.addrList?.length) uni.setStorageSync(storageKey, cities)
  return cities ?? {}
}

/** The city where the phone is; both texts are empty where no city is known. Fails without the permission. */
export async function locateCity() {
  uni.removeStorageSync('cityManualPick')
  const { city } = await getCity({ force: true })
  // Its id stands in the list. A city without one is better than none.
  if (city) await getCities().catch(() => {})
  return { city, cityId: resolveCityId(city) }
}

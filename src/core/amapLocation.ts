import { addressAt, locate, type PhoneAddress, type Position } from '@/platform/location'
import { log } from '@/platform/log'
import { appData, type SelectedCity } from './appData'
import { keepOnPhone } from './keepOnPhone'
import { send } from './request'
import { settings } from './settings'

interface LocationOptions { force?: boolean, highAccuracy?: boolean, geocode?: boolean }

interface GeoAddress {
  country: string
  province: string
  city: string
  district: string
  street: string
  streetNum: string
  cityCode: string
  adcode?: string
  poiName?: string
  formatted: string
}

interface LocatedCity {
  city: string
  cityCode: string
  latitude: number
  longitude: number
  address: PhoneAddress | GeoAddress
}

export interface CityEntry { id: string | number, name: string }
export interface Region extends CityEntry { children?: Region[] | null }

/** What the geocoder answers; a field without a value comes as an empty list. */
interface RegeoReply {
  status?: string | number
  info?: string
  regeocode?: { formatted_address?: unknown, addressComponent?: Record<string, unknown> & { streetNumber?: Record<string, unknown> } }
}

interface Kept<T> { at: number, value: T }
const keep = <T>(value: T): Kept<T> => ({ at: Date.now(), value })
const fresh = <T>(kept?: Kept<T>) => kept && Date.now() - kept.at < 30_000 ? kept.value : undefined

let lastPosition: Kept<Position> | undefined
let lastCity: Kept<LocatedCity> | undefined
let locating: Promise<Position> | undefined
let searching: Promise<LocatedCity> | undefined

const textOf = (value: unknown) => typeof value === 'string' || typeof value === 'number' ? String(value) : ''

/** Writes to the log in development builds only, since the lines contain positions. */
function note(line: string, detail?: unknown) {
  if (settings.dev) log(`[高德定位] ${line}`, detail === undefined ? '' : JSON.stringify(detail instanceof Error ? detail.message : detail))
}

export function getLocation({ force, highAccuracy, geocode }: LocationOptions = {}): Promise<Position> {
  const known = force || geocode ? undefined : fresh(lastPosition)
  if (known) return Promise.resolve(known)
  return locating ??= locate({ geocode, highAccuracy })
    .then((position) => {
      lastPosition = keep(position)
      return position
    })
    .finally(() => (locating = undefined))
}

export function getCity({ force, ...options }: LocationOptions = {}): Promise<LocatedCity> {
  const known = force ? undefined : fresh(lastCity)
  if (known) {
    note('命中缓存 getCity:', known)
    return Promise.resolve(known)
  }
  return searching ??= findCity(options).finally(() => (searching = undefined))
}

async function findCity(options: LocationOptions): Promise<LocatedCity> {
  try {
    const { latitude, longitude, address: given } = await getLocation({ ...options, force: true, geocode: true })
    const address = await geocodeCity(longitude, latitude, given)
    const city = textOf(address.city) || textOf(address.province)
    const located = { city, cityCode: textOf(address.cityCode), latitude, longitude, address }
    lastCity = keep(located)
    note('getCity 解析结果:', located)
    return located
  }
  catch (error) {
    note('getCity 失败:', error)
    throw error
  }
}

async function geocodeCity(longitude: number, latitude: number, given: Position['address']): Promise<PhoneAddress | GeoAddress> {
  const own = typeof given === 'string' ? { city: cityFromAddress(given) } : given
  if (textOf(own?.city) || textOf(own?.province)) return own!
  try {
    return await askGeocoder(longitude, latitude)
  }
  catch (error) {
    note('Web 服务解析失败，改用 SDK 逆地理编码:', error)
  }
  try {
    const formatted = textOf(await addressAt(longitude, latitude))
    note('SDK 逆地理编码:', formatted)
    return { country: '', province: '', city: cityFromAddress(formatted), district: '', street: '', streetNum: '', cityCode: '', poiName: '', formatted }
  }
  catch (error) {
    note('SDK 逆地理编码失败（1008 表示签名 SHA1 或包名与 Key 的登记不符）:', error)
    throw error
  }
}

async function askGeocoder(longitude: number, latitude: number): Promise<GeoAddress> {
  const query = { key: settings.geocoderKey, location: `${longitude},${latitude}`, extensions: 'base' }
  const reply = await send(`${settings.geocoder}/v3/geocode/regeo`, query, 'GET', {}) as RegeoReply | undefined
  note('Web regeo:', reply)
  if (reply?.info === 'INVALID_USER_KEY' || reply?.info === 'USERKEY_PLAT_NOMATCH') note('Key 无效：请用控制台新建「Web服务」类型 Key，不要用安卓 Key')
  if (String(reply?.status) !== '1' || !reply?.regeocode) throw new Error(reply?.info)
  const { formatted_address, addressComponent: found = {} } = reply.regeocode
  const province = textOf(found.province)
  return {
    country: textOf(found.country),
    province,
    city: textOf(found.city) || province,
    district: textOf(found.district),
    street: textOf(found.streetNumber?.street),
    streetNum: textOf(found.streetNumber?.number),
    cityCode: textOf(found.citycode),
    adcode: textOf(found.adcode),
    formatted: textOf(formatted_address),
  }
}

/** The city in an address like 广东省东莞市南城区. */
export function cityFromAddress(address: unknown): string {
  const [first = '', second] = textOf(address).match(/.+?(?:省|市|自治区|自治州|盟|地区|县|区)/gs) ?? []
  return second && /(?:省|自治区|特别行政区)$/.test(first) ? second : first
}

/** The id of the city, written with or without 市. */
export function matchCityId(name: string, list?: CityEntry[] | null): string {
  if (!name) return ''
  const bare = name.replace(/市$/, '')
  return textOf(list?.find(entry => [name, bare, `${bare}市`].includes(entry.name))?.id)
}

/** Looks the city up in the list that the city picker has stored. */
export function resolveCityId(name: string): string {
  try {
    const { addrList, hotAddr } = uni.getStorageSync('cityPickerData') as { addrList?: Region[], hotAddr?: CityEntry[] }
    return matchCityId(name, [...flattenAddrList(addrList ?? []), ...hotAddr ?? []])
  }
  catch {
    return ''
  }
}

/** The leaves of a region tree, in its order. */
export function flattenAddrList(tree: Region[], found: CityEntry[] = []): CityEntry[] {
  for (const { id, name, children } of tree) {
    if (children?.length) flattenAddrList(children, found)
    else if (id && name) found.push({ id, name })
  }
  return found
}

let attempts = 0

/** Call before looking for the city. The function that it gives is false once a newer search has begun or a city was picked by hand. */
export function newAttempt() {
  const mine = ++attempts
  return () => mine === attempts
}

/** Stores the city that the person has picked himself; a running search no longer replaces it. */
export function pickCity({ id, name }: CityEntry) {
  attempts++
  keepOnPhone('cityManualPick', 1)
  return saveCity(name, String(id))
}

export function saveCity(city?: string, cityId?: string): SelectedCity {
  const selected = { city: city || '', cityId: cityId || '' }
  appData.selectedCity = selected
  keepOnPhone('selectedCity', JSON.stringify(selected))
  uni.$emit('citySelected', selected)
  return selected
}

export function clearCache() {
  lastPosition = undefined
  lastCity = undefined
}

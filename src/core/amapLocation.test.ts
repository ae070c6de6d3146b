import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { installFakeUni } from '../../test/fakeUni'
import { geocoderRoutes } from '../../service/geocoder'
import type { Position } from '@/platform/location'
import { cityFromAddress, clearCache, flattenAddrList, getCity, getLocation, matchCityId, resolveCityId, saveCity } from './amapLocation'
import { appData } from './appData'

const phone = vi.hoisted(() => ({ locate: vi.fn(), addressAt: vi.fn() }))
vi.mock('@/platform/location', () => phone)
vi.mock('@/platform/log')

const shanghai: Position = { latitude: 31.2, longitude: 121.5 }
let uniNow: ReturnType<typeof installFakeUni>

/** The map provider's service answers `reply`; without one it can't be reached. */
function geocoderAnswers(reply?: unknown) {
  uniNow.answers.request = ({ success, fail }) => reply === undefined ? fail({ errMsg: 'request:fail' }) : success({ data: reply })
}

beforeEach(() => {
  vi.useFakeTimers()
  uniNow = installFakeUni()
  clearCache()
  phone.locate.mockReset().mockResolvedValue(shanghai)
  phone.addressAt.mockReset().mockRejectedValue({ code: 1008 })
})
afterEach(() => vi.useRealTimers())

describe('position', () => {
  it('is asked once for all who wait, and kept for 30 seconds', async () => {
    await Promise.all([getLocation(), getLocation({ force: true })])
    vi.advanceTimersByTime(29_999)
    expect(await getLocation()).toEqual(shanghai)
    expect(phone.locate).toHaveBeenCalledTimes(1)
    vi.advanceTimersByTime(1)
    await getLocation()
    expect(phone.locate).toHaveBeenCalledTimes(2)
  })

  it('is asked again after a failure', async () => {
    phone.locate.mockRejectedValueOnce({ errMsg: 'getLocation:fail auth deny' })
    await expect(getLocation()).rejects.toEqual({ errMsg: 'getLocation:fail auth deny' })
    expect(await getLocation()).toEqual(shanghai)
  })
})

describe('city', () => {
  it.each([
    ['record', { province: '浙江省', city: '宁波市', cityCode: '0574' }, { city: '宁波市', cityCode: '0574' }],
    ['record of a municipality', { province: '上海市' }, { city: '上海市', cityCode: '' }],
    ['text', '广东省东莞市南城区', { city: '东莞市' }],
  ])('comes from the phone\'s own address %s', async (_, address, located) => {
    phone.locate.mockResolvedValue({ ...shanghai, address })
    expect(await getCity()).toMatchObject({ ...located, ...shanghai })
    expect(uniNow.calls('request')).toEqual([])
  })

  it('comes from the web service where the phone names none', async () => {
    uniNow.answers.request = async ({ data, success }) => {
      const answer = await geocoderRoutes.request(`/v3/geocode/regeo?${new URLSearchParams(data)}`)
      success({ data: await answer.json() })
    }
    expect(await getCity()).toMatchObject({ city: '上海市', cityCode: '021', address: { district: '黄浦区', street: '人民路', formatted: '上海市黄浦区人民路1号' } })
    expect(uniNow.calls('request')[0].data).toMatchObject({ location: '121.5,31.2', extensions: 'base' })
  })

  it.each([
    ['refuses the key', { status: '0', info: 'INVALID_USER_KEY' }],
    ['answers without an address', { status: '1' }],
    ['can\'t be reached', undefined],
  ])('comes from the phone\'s geocoding when the web service %s', async (_, reply) => {
    geocoderAnswers(reply)
    phone.addressAt.mockResolvedValue('广东省广州市天河区')
    expect(await getCity()).toMatchObject({ city: '广州市', address: { province: '', formatted: '广东省广州市天河区' } })
    expect(phone.addressAt).toHaveBeenCalledWith(121.5, 31.2)
  })

  it('fails with the last error when nobody knows the address, and asks anew', async () => {
    geocoderAnswers()
    await expect(getCity()).rejects.toEqual({ code: 1008 })
    phone.addressAt.mockResolvedValue('')
    expect(await getCity()).toMatchObject({ city: '' })
  })

  it('is kept for 30 seconds unless asked anew', async () => {
    phone.locate.mockResolvedValue({ ...shanghai, address: { city: '上海市' } })
    await Promise.all([getCity(), getCity({ force: true })])
    await getCity()
    expect(phone.locate).toHaveBeenCalledTimes(1)
    await getCity({ force: true })
    expect(phone.locate).toHaveBeenCalledTimes(2)
  })
})

it.each([
  ['广东省东莞市南城区', '东莞市'],
  ['北京市朝阳区', '北京市'],
  ['内蒙古自治区呼和浩特市', '呼和浩特市'],
  ['香港特别行政区九龙城区', '九龙城区'],
  ['四川省阿坝藏族羌族自治州马尔康市', '阿坝藏族羌族自治州'],
  ['广东省', '广东省'],
  ['人民路', ''],
  [undefined, ''],
])('the city in %s is %s', (address, city) => expect(cityFromAddress(address)).toBe(city))

describe('city id', () => {
  const list = [{ id: 1, name: '广州市' }, { id: 74, name: '东莞' }, { id: 3, name: '东莞市' }]

  it.each([['东莞市', '74'], ['广州', '1'], ['', ''], ['阿坝', '']])('of %s is "%s"', (name, id) => {
    expect(matchCityId(name, list)).toBe(id)
  })

  it('comes from the stored list, from its tree first', () => {
    expect(resolveCityId('东莞市')).toBe('')
    const addrList = [{ id: 9, name: '广东省', children: [{ id: 74, name: '东莞市', children: [] }, { id: '', name: '佛山市' }] }]
    expect(flattenAddrList(addrList)).toEqual([{ id: 74, name: '东莞市' }])
    uni.setStorageSync('cityPickerData', { addrList, hotAddr: [{ id: 5, name: '东莞' }, { id: 6, name: '上海' }] })
    expect([resolveCityId('东莞'), resolveCityId('上海市'), resolveCityId('广东省')]).toEqual(['74', '6', ''])
    uni.setStorageSync('cityPickerData', { addrList: 7 })
    expect(resolveCityId('东莞')).toBe('')
  })
})

it('a saved city is the current one for everybody', () => {
  const heard = vi.fn()
  uni.$on('citySelected', heard)
  const saved = saveCity('余姚市')
  expect(saved).toEqual({ city: '余姚市', cityId: '' })
  expect(appData.selectedCity).toEqual(saved)
  expect(heard).toHaveBeenCalledWith(saved)
})

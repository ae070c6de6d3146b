import { Hono } from 'hono'

interface Place { longitude: number, latitude: number, province: string, city: string, district: string, citycode: string, adcode: string }

/** A municipality has no city of its own, 东莞 no districts. */
const places: Place[] = ([
  [113.75, 23.02, '广东省', '东莞市', '', '0769', '441900'],
  [113.26, 23.13, '广东省', '广州市', '越秀区', '020', '440104'],
  [114.06, 22.54, '广东省', '深圳市', '福田区', '0755', '440304'],
  [116.68, 23.35, '广东省', '汕头市', '金平区', '0754', '440511'],
  [118.09, 24.48, '福建省', '厦门市', '思明区', '0592', '350203'],
  [121.55, 29.87, '浙江省', '宁波市', '鄞州区', '0574', '330212'],
  [120.17, 30.25, '浙江省', '杭州市', '上城区', '0571', '330102'],
  [120.62, 31.30, '江苏省', '苏州市', '姑苏区', '0512', '320508'],
  [121.47, 31.23, '上海市', '', '黄浦区', '021', '310101'],
  [120.38, 36.07, '山东省', '青岛市', '市南区', '0532', '370202'],
  [117.20, 39.13, '天津市', '', '和平区', '022', '120101'],
  [116.41, 39.90, '北京市', '', '东城区', '010', '110101'],
  [114.30, 30.59, '湖北省', '武汉市', '江岸区', '027', '420102'],
  [106.55, 29.56, '重庆市', '', '渝中区', '023', '500103'],
  [104.07, 30.67, '四川省', '成都市', '青羊区', '028', '510105'],
  [113.12, 23.02, '广东省', '佛山市', '禅城区', '0757', '440604'],
  [114.42, 23.11, '广东省', '惠州市', '惠城区', '0752', '441302'],
  [118.36, 35.10, '山东省', '临沂市', '兰山区', '0539', '371302'],
] as const).map(([longitude, latitude, province, city, district, citycode, adcode]) => ({ longitude, latitude, province, city, district, citycode, adcode }))

/** Finds a city, or a municipality, by its name. */
export const positionOf = (city: string) => places.find(place => [place.city, place.province].some(name => name.startsWith(city)))

const refusal = (info: string, infocode: string) => ({ status: '0', info, infocode })
/** The map provider writes an empty field as an empty list. */
const field = (text: string) => text || []

/** Stands in for the map provider's reverse geocoding; gives the nearest of a few trading cities. */
export const geocoderRoutes = new Hono().get('/v3/geocode/regeo', (context) => {
  const { key, location = '' } = context.req.query()
  if (!key) return context.json(refusal('INVALID_USER_KEY', '10001'))
  const [longitude = NaN, latitude = NaN] = location.split(',').map(Number)
  if (!(Math.abs(longitude) <= 180 && Math.abs(latitude) <= 90)) return context.json(refusal('INVALID_PARAMS', '20000'))

  const distance = (place: Place) => Math.hypot(place.longitude - longitude, place.latitude - latitude)
  const { province, city, district, citycode, adcode } = places.reduce((nearest, place) => distance(place) < distance(nearest) ? place : nearest)
  return context.json({
    status: '1',
    info: 'OK',
    infocode: '10000',
    regeocode: {
      formatted_address: `${province}${city}${district}人民路1号`,
      addressComponent: { country: '中国', province, city: field(city), district: field(district), citycode, adcode, streetNumber: { street: '人民路', number: '1号' } },
    },
  })
})

/** Stands in for the other map provider, which finds the position of an address. It knows only the cities above. */
geocoderRoutes.get('/ws/geocoder/v1/', (context) => {
  const { key, address = '' } = context.req.query()
  const place = key && places.find(({ city, province }) => address.includes((city || province).replace('市', '')))
  return context.json(place ? { status: 0, result: { location: { lat: place.latitude, lng: place.longitude } } } : { status: 347, message: '查询无结果' })
})

/** The phone's own address record. */
export interface PhoneAddress {
  country?: string
  province?: string
  city?: string
  district?: string
  street?: string
  streetNum?: string
  poiName?: string
  cityCode?: string
}
export interface Position { latitude: number, longitude: number, address?: PhoneAddress | string }

/** The position in GCJ-02 coordinates; a browser's own lie up to 700 m beside them. */
export function locate({ geocode = false, highAccuracy = false }): Promise<Position> {
  let type = 'gcj02'
  // #ifdef H5
  type = 'wgs84'
  // #endif
  return new Promise((success, fail) => uni.getLocation({
    type,
    altitude: false,
    geocode,
    isHighAccuracy: highAccuracy,
    // The time limit of any search: a phone would look for ever.
    highAccuracyExpireTime: highAccuracy ? 3000 : 15_000,
    success,
    fail,
  }))
}

/** The address of a point as a text; a browser knows none. */
export function addressAt(longitude: number, latitude: number): Promise<string> {
  // #ifdef APP-PLUS
  // The framework's types take the static function for a method.
  const { Map, Point } = plus.maps as any
  return new Promise((done, fail) => Map.reverseGeocode(new Point(longitude, latitude), { coordType: 'gcj02' }, (found: { address: string }) => done(found.address), fail))
  // #endif
  // #ifndef APP-PLUS
  return Promise.reject(new Error('浏览器无法解析地址'))
  // #endif
}

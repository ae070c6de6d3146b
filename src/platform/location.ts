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

/** Gives the position in GCJ-02 coordinates. A browser's are WGS-84, up to 700 m beside them. */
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
    // Limits every search, in spite of its name: without it a phone would search for ever.
    highAccuracyExpireTime: highAccuracy ? 3000 : 15_000,
    success,
    fail,
  }))
}

/** Gives the address of a point as a text; fails in a browser. */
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

declare const __uniConfig: object
interface Place { latitude: number, longitude: number, address: string }

/** Shows a place on the phone's map. In a browser a message gives its address and coordinates. */
export function showOnMap({ latitude, longitude, address }: Place) {
  // #ifdef APP-PLUS
  uni.openLocation({ latitude, longitude, name: address, address, scale: 18, fail: () => {} })
  // #endif
  // #ifndef APP-PLUS
  uni.showModal({
    title: '地图',
    content: `${address}（东经${longitude}°，北纬${latitude}°）`,
    confirmText: '复制地址',
    success: ({ confirm }) => confirm && uni.setClipboardData({ data: address }),
  })
  // #endif
}

/** True when pages can show maps. A browser needs the map provider's key for this, which the framework gets here. */
export function hasMaps(webKey: string) {
  let ready = true
  // #ifdef H5
  Object.assign(__uniConfig, { qqMapKey: webKey })
  ready = Boolean(webKey)
  // #endif
  return ready
}

interface Place { latitude: number, longitude: number, address: string }

/** Shows a place on the phone's map. A browser has none: it says where the place is. */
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

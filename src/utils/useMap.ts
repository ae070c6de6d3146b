import { send } from '@/core/request'
import { settings } from '@/core/settings'
import { locate } from '@/platform/location'
import { showOnMap } from '@/platform/map'
import { showInfo } from './dialog'
import { useAction, withLoading } from './useAction'

interface Found { result?: { location?: { lat: number, lng: number } } }

/** Gives an action that shows an address on the map. It needs the permission to locate the phone. */
export const useMap = () => useAction((address: string) => withLoading(open(address)), () => showInfo('暂时无法打开地图'))

async function open(address: string) {
  await locate({})
  const found = await send(`${settings.placeFinder}/ws/geocoder/v1/`, { address, key: settings.placeFinderKey }, 'GET', {}) as Found | null
  const { lat, lng } = found?.result?.location ?? {}
  if (lat === undefined || lng === undefined) throw new Error('找不到该地址')
  showOnMap({ latitude: lat, longitude: lng, address })
}

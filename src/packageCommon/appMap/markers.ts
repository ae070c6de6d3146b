import { hostPicture } from '@/core/endpointBases'
import type { NearbyCompany } from '../api/nearby'

/** The map's markers for the listed companies, numbered from 1. The chosen one is larger and shows its name. */
export const markersOf = (companies: NearbyCompany[], chosen?: number) => companies.map(({ name, lat, lng }, at) => {
  const isChosen = at + 1 === chosen
  const size = isChosen ? 36 : 16
  return {
    id: at + 1,
    latitude: Number(lat),
    longitude: Number(lng),
    iconPath: hostPicture(isChosen ? 'mapBdic.png' : 'mapDic.png'),
    width: size,
    height: size,
    callout: { content: name, display: isChosen ? 'ALWAYS' : 'BYCLICK', padding: 8, borderRadius: 6, bgColor: '#ffffff', color: '#1f2733', fontSize: 13 },
  }
})

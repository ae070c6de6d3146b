import type { RegionNode } from './api'

/** From the province down to the region with this id; empty when the tree lacks it. */
export function regionPath(id: number, regions: RegionNode[]): RegionNode[] {
  for (const region of regions) {
    const below = region.id === id ? [] : regionPath(id, region.children ?? [])
    if (region.id === id || below.length) return [region, ...below]
  }
  return []
}

/** The whole ways down on which a name contains the word; so many at most. */
export function pathsWith(word: string, regions: RegionNode[], most = 50) {
  const found: RegionNode[][] = []
  search(regions, [], false)
  return found

  function search(level: RegionNode[], above: RegionNode[], isFound: boolean) {
    for (const region of level) {
      if (found.length === most) return
      const path = [...above, region]
      const matches = isFound || region.name.includes(word)
      if (region.children?.length) search(region.children, path, matches)
      else if (matches) found.push(path)
    }
  }
}

/** A picked way down as the forms keep it; levels that it lacks are 0 and empty. */
export function selectionOf([province, city, area]: RegionNode[]) {
  return {
    provinceId: province?.id ?? 0,
    provinceName: province?.name ?? '',
    cityId: city?.id ?? 0,
    cityName: city?.name ?? '',
    areaId: area?.id ?? 0,
    areaName: area?.name ?? '',
    location: [province, city, area].flatMap(region => region?.name ?? []).join(' '),
  }
}
export type RegionSelection = ReturnType<typeof selectionOf>

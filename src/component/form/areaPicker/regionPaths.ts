import type { RegionNode } from './api'

/** Finds a region by its id; gives the regions from its province down to it, or an empty list. */
export function regionPath(id: number, regions: RegionNode[]): RegionNode[] {
  for (const region of regions) {
    const below = region.id === id ? [] : regionPath(id, region.children ?? [])
    if (region.id === id || below.length) return [region, ...below]
  }
  return []
}

/** Finds regions by a word in their name or that of a region above them. Gives each as the regions from its province down. */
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

/** Turns a picked region into the fields of a form. Levels that it lacks get 0 and an empty name. */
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

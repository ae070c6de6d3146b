import type { WareChoice } from '../api/ownQuotes'
import type { Place, Warehouse } from './api'

export const placesIn = (wares: WareChoice[], warehouse: number) => wares.find(({ wareId }) => wareId === warehouse)?.warechildIds ?? []

/** The choice after a tap on a place. A warehouse of which nothing is chosen isn't in it. */
export function toggled(wares: WareChoice[], wareId: number, place: number): WareChoice[] {
  const before = placesIn(wares, wareId)
  const warechildIds = before.includes(place) ? before.filter(id => id !== place) : [...before, place]
  const others = wares.filter(ware => ware.wareId !== wareId)
  return (warechildIds.length ? [...others, { wareId, warechildIds }] : others).sort((one, other) => one.wareId - other.wareId)
}

/** A tag for each chosen place. Places that the service no longer lists stay chosen, but have no tag. */
export const tagsOf = (wares: WareChoice[], warehouses: Warehouse[], places: Record<number, Place[]>) => wares.flatMap(({ wareId, warechildIds }) => {
  const { shortName } = warehouses.find(({ id }) => id === wareId) ?? {}
  return (warechildIds ?? []).flatMap((id) => {
    const place = places[wareId]?.find(place => place.id === id)
    return place ? { id, wareId, name: [shortName, place.name].filter(Boolean).join('-') } : []
  })
})

import { onUnload } from '@dcloudio/uni-app'
import { ref } from 'vue'
import { type Series, tellFailure } from '@/component/chart/useSeries'
import type { City, CityChoice, Grade } from './api'
import { askCities, knownCities } from './gradeCities'

export const guestCodes = [8011, 3003]

/** The cities that have a price of this grade, and which of them is shown. */
export function useCities(grade: Grade, choice: CityChoice, series: Series<unknown>) {
  const cities = ref<City[]>([])
  const cityLoading = ref(false)
  let newest = 0
  onUnload(() => newest++)
  return { cities, cityLoading, boot, onCity }

  function choose({ id, name }: City) {
    Object.assign(choice, { cityId: Number.parseInt(id) || 0, cityName: name })
  }

  /** True when another city than the one asked for had to be taken. */
  function applyCities(list: City[]) {
    const before = choice.cityId
    const city = list.find(({ id }) => id === String(before)) ?? list.find(({ name }) => name === choice.cityName) ?? list[0]
    if (city) choose(city)
    cities.value = list
    cityLoading.value = false
    return choice.cityId !== before
  }

  function onCity(id: string) {
    const city = cities.value.find(city => city.id === id)
    if (!city || id === String(choice.cityId)) return
    choose(city)
    series.fetch()
  }

  /** Asks for the cities and the prices: at once where the city is known, else after the cities. */
  async function boot(force = false) {
    const mine = ++newest
    const named = Boolean(choice.cityId && choice.cityName)
    const known = force ? undefined : knownCities(grade)
    if (known) return series.fetch(applyCities(known))

    cityLoading.value = cities.value.length === 0
    if (named) series.fetch(force)
    try {
      const list = await askCities(grade, force)
      if (mine !== newest) return
      const changed = applyCities(list)
      if (!named || changed) series.fetch(force || changed)
    }
    catch (error) {
      if (mine !== newest) return
      cityLoading.value = false
      if (guestCodes.includes(Number((error as { code?: unknown })?.code))) return named || series.askLogin()
      if (!named) series.fetch(force)
      tellFailure(error)
    }
  }
}

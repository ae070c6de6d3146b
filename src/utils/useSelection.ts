import { computed, reactive, ref } from 'vue'

interface Row { id: number | string }

export interface Selection<T extends Row> {
  /** True while rows can be chosen. */
  managing: boolean
  chosen: T[]
  /** All rows are chosen. */
  all: boolean
  has: (row: Row) => boolean
  choose: (row: Row) => void
  toggle: (row: Row) => void
  toggleAll: () => void
  clear: () => void
  /** Ends choosing. `chosen` stays until choosing begins again. */
  leave: () => void
}

/**
 * Lets the person choose rows of a list for a batch. They stay chosen after a reload, as far as the list still has them.
 * Each time choosing begins, no row is chosen, unless it `keeps` the earlier ones.
 */
export function useSelection<T extends Row>(rows: () => readonly T[], keeps = false): Selection<T> {
  const isOpen = ref(false)
  const managing = computed({
    get: () => isOpen.value,
    set(opens) {
      if (opens && !isOpen.value && !keeps) clear()
      isOpen.value = opens
    },
  })
  const ids = ref(new Set<Row['id']>())
  const chosen = computed(() => rows().filter(has))
  const all = computed(() => chosen.value.length > 0 && chosen.value.length === rows().length)
  return reactive({ managing, chosen, all, has, choose, toggle, toggleAll, clear, leave }) as Selection<T>

  function has({ id }: Row) {
    return ids.value.has(id)
  }
  function choose({ id }: Row) {
    ids.value.add(id)
  }
  function toggle({ id }: Row) {
    if (!ids.value.delete(id)) ids.value.add(id)
  }
  function toggleAll() {
    if (all.value) clear()
    else rows().forEach(choose)
  }
  function clear() {
    ids.value.clear()
  }
  function leave() {
    managing.value = false
  }
}

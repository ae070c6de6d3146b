import { computed, reactive, ref } from 'vue'

interface Row { id: number | string }

export interface Selection<T extends Row> {
  /** The rows can be chosen. */
  managing: boolean
  chosen: T[]
  all: boolean
  has: (row: Row) => boolean
  choose: (row: Row) => void
  toggle: (row: Row) => void
  toggleAll: () => void
  clear: () => void
  /** Ends choosing. What was chosen counts until choosing begins anew. */
  leave: () => void
}

/** The rows of a list that are chosen for a batch. They stay chosen when the list loads anew; those it no longer holds don't count. Choosing begins with none, unless it `keeps` them. */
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

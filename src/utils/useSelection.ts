import { computed, reactive, ref } from 'vue'

interface Row { id: number | string }

/** The rows of a list that are chosen for a batch. They stay chosen when the list loads anew; those it no longer holds don't count. */
export function useSelection<T extends Row>(rows: () => readonly T[]) {
  /** The rows can be chosen. */
  const managing = ref(false)
  const ids = ref(new Set<Row['id']>())
  const chosen = computed(() => rows().filter(has))
  const all = computed(() => chosen.value.length > 0 && chosen.value.length === rows().length)
  return reactive({ managing, chosen, all, has, choose, toggle, toggleAll, clear, leave })

  function has({ id }: T) {
    return ids.value.has(id)
  }
  function choose({ id }: T) {
    ids.value.add(id)
  }
  function toggle({ id }: T) {
    if (!ids.value.delete(id)) ids.value.add(id)
  }
  function toggleAll() {
    all.value ? clear() : rows().forEach(choose)
  }
  function clear() {
    ids.value.clear()
  }
  /** Ends choosing. */
  function leave() {
    managing.value = false
    clear()
  }
}

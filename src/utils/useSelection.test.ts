import { expect, it } from 'vitest'
import { ref } from 'vue'
import { useSelection } from './useSelection'

it('a batch holds what is chosen and still listed', () => {
  const rows = ref([{ id: 1 }, { id: 2 }, { id: 3 }])
  const selection = useSelection(() => rows.value)
  selection.toggle({ id: 1 })
  selection.choose({ id: 2 })
  // The list loads anew, without the second row.
  rows.value = [{ id: 1 }, { id: 3 }]
  expect([selection.chosen, selection.all]).toEqual([[{ id: 1 }], false])
  selection.toggleAll()
  expect([selection.chosen.length, selection.all]).toEqual([2, true])
  selection.toggleAll()
  expect(selection.chosen).toEqual([])
})

it('what was chosen counts until choosing begins anew', () => {
  const selection = useSelection(() => [{ id: 1 }, { id: 2 }])
  selection.managing = true
  selection.choose({ id: 1 })
  selection.leave()
  expect(selection.chosen).toEqual([{ id: 1 }])
  selection.managing = true
  expect(selection.chosen).toEqual([])
})

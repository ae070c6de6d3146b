import { onShow } from '@dcloudio/uni-app'
import { computed, onBeforeUnmount, reactive, shallowRef } from 'vue'
import { openPage } from '@/core/route'
import { compareManager, type GradeSummary } from '@/utils/compareManager'
import { showInfo } from '@/utils/dialog'

/** The grades marked for a comparison, beside a list of grades. Of those that the list doesn't hold only the number is known. */
export function useCompareList(rows: () => GradeSummary[]) {
  const ids = shallowRef<string[]>([])
  const held = shallowRef<GradeSummary[]>([])
  compareManager.addListener(sync)
  onBeforeUnmount(() => compareManager.removeListener(sync))
  onShow(sync)

  return reactive({
    /** The records of the marked grades, as far as the list has them. */
    held,
    count: computed(() => ids.value.length),
    /** How many of them the list doesn't hold. */
    elsewhere: computed(() => ids.value.length - held.value.length),
    has: ({ groupId }: GradeSummary) => ids.value.includes(String(groupId)),
    sync,
    toggle,
    remove: ({ groupId }: GradeSummary) => compareManager.removeMaterial(groupId),
    removeElsewhere,
    start,
  })

  function sync() {
    compareManager.syncFromMaterials(rows())
    ids.value = compareManager.getCompareIds().map(String)
    held.value = compareManager.getCompareList()
  }

  function removeElsewhere() {
    const listed = held.value.map(({ groupId }) => String(groupId))
    for (const id of ids.value) if (!listed.includes(id)) compareManager.removeMaterial(id)
  }

  function toggle(grade: GradeSummary) {
    const { success, message } = compareManager.toggleMaterial(grade)
    if (!success) showInfo(message)
  }

  function start() {
    const { valid, message } = compareManager.validateForCompare()
    if (!valid) return showInfo(message)
    // The comparison page reads the grades from the phone's store, where a shared comparison may have put others.
    compareManager.saveToStorage()
    openPage('packageWxb/bdPage/bdPage')
  }
}

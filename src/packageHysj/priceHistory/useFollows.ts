import { computed, ref } from 'vue'
import { keepOnPhone } from '@/core/keepOnPhone'
import { showInfo } from '@/utils/dialog'

/** Which prices the person follows; the phone keeps their names under `key`. */
export function useFollows(key: string, name: () => string) {
  const follows = ref<string[]>(uni.getStorageSync(key) || [])
  const followed = computed(() => follows.value.includes(name()))

  function toggleFollow() {
    const others = follows.value.filter(follow => follow !== name())
    showInfo(followed.value ? '已取消关注' : '关注成功')
    follows.value = followed.value ? others : [...others, name()]
    keepOnPhone(key, follows.value)
  }
  return { followed, toggleFollow }
}

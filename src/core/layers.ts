import { onBackPress } from '@dcloudio/uni-app'
import { type ComponentInternalInstance, getCurrentInstance, onScopeDispose, watch } from 'vue'
import { isWaiting } from './loadingMark'

type Close = () => void
/** For each page the functions that close what lies over it, like sheets; the topmost last. */
const layersOf = new WeakMap<ComponentInternalInstance, Close[]>()

/** The layers of the page that this component belongs to. */
function layersAround(component: ComponentInternalInstance | null): Close[] {
  return component ? layersOf.get(component) ?? layersAround(component.parent) : []
}

/** Makes "back" close the topmost layer before the page; while the loading mark shows, it closes the page. `usePage` calls this. */
export function closeLayersFirst() {
  const layers: Close[] = []
  layersOf.set(getCurrentInstance()!, layers)
  onBackPress(({ from }) => {
    const close = from === 'backbutton' && !isWaiting() ? layers.pop() : undefined
    close?.()
    return Boolean(close)
  })
}

/** For sheets and the like: while `isOpen`, going back calls `close` instead of leaving the page. */
export function useLayer(isOpen: () => boolean, close: Close) {
  const component = getCurrentInstance()
  let layers: Close[] = []
  const drop = () => (layers.includes(close) && layers.splice(layers.indexOf(close), 1))
  watch(isOpen, (opens) => {
    drop()
    if (opens) (layers = layersAround(component)).push(close)
  }, { immediate: true })
  onScopeDispose(drop)
}

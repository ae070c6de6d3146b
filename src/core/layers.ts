import { onBackPress } from '@dcloudio/uni-app'
import { type ComponentInternalInstance, getCurrentInstance, onScopeDispose, watch } from 'vue'
import { isWaiting } from './loadingMark'

type Close = () => void
/** What lies over each page, the one on top last. */
const layersOf = new WeakMap<ComponentInternalInstance, Close[]>()

/** The layers of the page that this component belongs to. */
function layersAround(component: ComponentInternalInstance | null): Close[] {
  return component ? layersOf.get(component) ?? layersAround(component.parent) : []
}

/** Going back first closes what lies over this page; but who goes back while he waits wants to leave. `usePage` calls it. */
export function closeLayersFirst() {
  const layers: Close[] = []
  layersOf.set(getCurrentInstance()!, layers)
  onBackPress(({ from }) => {
    const close = from === 'backbutton' && !isWaiting() ? layers.pop() : undefined
    close?.()
    return Boolean(close)
  })
}

/** Something that lies over the page while `isOpen`; going back closes it instead of leaving the page. */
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

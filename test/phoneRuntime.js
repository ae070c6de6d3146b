// The parts of the app that a phone already has: the framework's runtime and its Vue.
import { initApp } from '@dcloudio/uni-app-plus/dist/uni.vue.js'
import runtime from '@dcloudio/uni-app-plus/dist/uni.runtime.esm.js'
import * as vue from 'vue'

function createVueApp(root) {
  const app = vue.createApp(root)
  initApp(app)
  const { mount } = app
  app.mount = at => runtime.__registerApp(mount(at))
  return app
}
Object.assign(globalThis, runtime, { Vue: { ...vue, createVueApp } })

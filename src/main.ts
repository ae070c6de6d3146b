import { createSSRApp } from 'vue'
import App from './App.vue'
import { goLogin, install } from './core/loginHelper'
import { pageWide } from './core/page'
import 'virtual:uno.css'

export function createApp() {
  const app = createSSRApp(App)
  install()
  app.use(pageWide)
  app.mixin({ methods: { goLogin } })
  return { app }
}

import { createSSRApp } from 'vue'
import App from './App.vue'
import { goLogin, install } from './core/loginHelper'
import { pageWide } from './core/page'
import { followBrowser } from './platform/browserMoves'
import 'virtual:uno.css'

export function createApp() {
  const app = createSSRApp(App)
  install()
  followBrowser()
  app.use(pageWide)
  app.mixin({ methods: { goLogin } })
  return { app }
}

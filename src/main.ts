import { createSSRApp } from 'vue'
import App from './App.vue'
import { BASE_AD_URL, img_host } from './core/endpointBases'
import { goLogin, install } from './core/loginHelper'
import { pageWide } from './core/page'
import { followBrowser } from './platform/browserMoves'
import { hearOnly } from './platform/webPagePosts'
import 'virtual:uno.css'

export function createApp() {
  const app = createSSRApp(App)
  install()
  followBrowser()
  hearOnly(BASE_AD_URL, img_host)
  app.use(pageWide)
  app.mixin({ methods: { goLogin } })
  return { app }
}

/*
 * Builds a new SSR-capable app on each call, installs pageWide and returns it unmounted.
 */
import { createSSRApp } from 'vue'
import { pageWide } from '@/core/page'
import App from './App.vue'
import 'virtual:uno.css'

export function createApp() {
  const app = createSSRApp(App)
  app.use(pageWide)
  return { app }
}

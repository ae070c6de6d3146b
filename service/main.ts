import { readdirSync } from 'node:fs'
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { ownAddress } from '../scripts/prepare.mjs'
import { checkBuild } from './builds'
import { answerServlet, gateway } from './core'
import { geocoderRoutes } from './geocoder'
import { loginResult, members } from './members'
import { paymentDesk } from './payments'
import { picture } from './pictures'
import { lastCodes } from './sms'
import { storageRoutes } from './storage'
import { webPages } from './webPages'

for (const file of readdirSync(new URL('areas', import.meta.url)).sort()) await import(`./areas/${file}`)

const webBuild = 'dist/build/h5'
const app = new Hono()
app.route('/gateway', gateway.app)
app.all('/gateway/*', (context) => {
  console.log(`No operation answers ${context.req.method} ${context.req.path}`)
  return context.notFound()
})
for (const host of ['/mobile', '/searchhost', '/web']) {
  for (const name of ['VellApp', 'VellApp2', 'web/frontend']) app.all(`${host}/servlet/${name}`, answerServlet)
  app.get(`${host}/*`, (context, next) => {
    const drawn = picture(context.req.path)
    return drawn ? context.body(drawn, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' }) : next()
  })
}
app.route('/mobile', webPages)
app.route('/files', storageRoutes)
app.route('/geocoder', geocoderRoutes)
app.route('/payments', paymentDesk)
// The newest SMS code that a phone got, for tests.
app.get('/sms/:phone', context => context.text(lastCodes.get(context.req.param('phone')) ?? ''))
// Logs a sample member in without the form, for trying and testing pages.
app.get('/session/:phone', (context) => {
  const member = members.find(member => member.phone === context.req.param('phone'))
  return member ? context.json(loginResult(member)) : context.notFound()
})
// The shared components in their states, for looking at and for browser tests.
app.use('/gallery/*', serveStatic({ root: 'dist' }))
// These files get new names when their content changes, so browsers may keep them.
app.use('/assets/*', serveStatic({ root: webBuild, onFound: (_, context) => context.header('cache-control', 'max-age=31536000, immutable') }))
app.use('/*', serveStatic({ root: webBuild }))

const address = await ownAddress()
// By default connections close after five seconds, sometimes just when a busy browser uses them again.
serve({ fetch: app.fetch, ...address, serverOptions: { keepAliveTimeout: 60_000 } }, () => {
  checkBuild('web')
  console.log(`岚禾通 http://127.0.0.1:${address.port}/`)
})

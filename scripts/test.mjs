// Everything that must hold: lint, types, unit tests, both builds, browser tests.
import { findBrowser, installPackages, run } from './prepare.mjs'

installPackages()
process.env.CHROMIUM = await findBrowser()
for (const step of ['lint', 'types', 'test:unit', 'build:h5', 'build:app', 'build:gallery', 'test:browser']) {
  console.log(`\n── ${step}`)
  if (!run('npm', ['run', '--silent', step])) process.exit(1)
}

// Runs all checks: builds, types, tests and lint. The browser tests come last: they need the builds, and all processors.
import { availableParallelism, totalmem } from 'node:os'
import { claimFolder, installBrowser, installPackages, run, runBeside } from './prepare.mjs'

claimFolder()
await installPackages()

const steps = ['build:h5', 'types', 'build:app', 'test:unit', 'build:gallery', 'lint']
const memory = Math.min(totalmem(), process.constrainedMemory() || Infinity)
/** How many steps run at the same time: a build takes up to 2.5 GB of memory. */
const atOnce = Math.max(1, Math.min(availableParallelism(), Math.floor(memory / 2.5e9)))

async function runSteps() {
  let passes = true
  for (let step = steps.shift(); step; step = steps.shift()) passes = await runBeside(step) && passes
  return passes
}
const results = await Promise.all([installBrowser(), ...Array.from({ length: atOnce }, runSteps)])
const passes = results.every(Boolean) && await run('npm', ['run', '--silent', 'test:browser'])
process.exit(passes ? 0 : 1)

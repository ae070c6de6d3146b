import { claimFolder, installPackages, ownAddress, run } from './prepare.mjs'

await ownAddress()
const release = claimFolder()
await installPackages()
if (!await run('npm', ['run', '--silent', 'build:h5'])) process.exit(1)
release()
await run('npm', ['run', '--silent', 'serve'])

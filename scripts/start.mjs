import { installPackages, run } from './prepare.mjs'

await installPackages()
if (!await run('npm', ['run', '--silent', 'build:h5'])) process.exit(1)
await run('npm', ['run', '--silent', 'serve'])

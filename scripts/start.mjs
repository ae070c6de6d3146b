import { freePort, installPackages, run } from './prepare.mjs'

const port = Number(process.env.PORT) || 5180
try {
  await freePort(port, process.env.HOST)
}
catch ({ code }) {
  console.error(`Port ${port} can't be used (${code}). Choose another: PORT=${port + 1} npm start`)
  process.exit(1)
}

await installPackages()
if (!await run('npm', ['run', '--silent', 'build:h5'])) process.exit(1)
await run('npm', ['run', '--silent', 'serve'])

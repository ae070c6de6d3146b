import { installPackages, run } from './prepare.mjs'

installPackages()
if (!run('npm', ['run', '--silent', 'build:h5'])) process.exit(1)
run('npm', ['run', '--silent', 'serve'])

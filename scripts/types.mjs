// Checks the project's types. Reports only faults in our own files: the control kit's sources are less strict.
import { spawnSync } from 'node:child_process'

const { stdout, stderr } = spawnSync('npx', ['vue-tsc', '--noEmit', '--incremental', '--tsBuildInfoFile', 'node_modules/.cache/types.tsbuildinfo', '--pretty', 'false'], { encoding: 'utf8', maxBuffer: 1 << 28 })
const faults = stdout.split('\n').filter(line => /^(src|service|test|scripts)\/|^error|^[\w.]+\.ts\(/.test(line))
if (stderr.trim()) faults.push(stderr)
console.log(faults.join('\n') || 'types: no faults')
process.exit(faults.length ? 1 : 0)

// Builds the gallery of the shared components: a separate app that uses the real one's sources.
import { resolve } from 'node:path'
import { run } from './prepare.mjs'

const env = { ...process.env, UNI_INPUT_DIR: resolve('test/gallery'), UNI_OUTPUT_DIR: resolve('dist/gallery'), UNI_H5_BASE: '/gallery/' }
process.exit(await run('npx', ['uni', 'build'], { env }) ? 0 : 1)

import { existsSync, readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'

interface Build {
  script: string
  /** A file that every run of the script writes. */
  made: string
  /** The folders it is made from. */
  from: string[]
}

const shared = ['src/component', 'src/core', 'src/platform', 'src/utils']
const builds = {
  web: { script: 'build:h5', made: 'dist/build/h5/index.html', from: ['src'] },
  phone: { script: 'build:app', made: 'dist/build/app/app-service.js', from: ['src'] },
  gallery: { script: 'build:gallery', made: 'dist/gallery/index.html', from: [...shared, 'test/gallery'] },
}

const changedAt = (file: string) => statSync(file).mtimeMs
const sourcesIn = (folder: string) => readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter(file => /\.\w+$/.test(file) && !file.endsWith('.test.ts'))
  .map(file => join(folder, file))

/** True when a build is missing or older than its sources. */
export const isOutdated = ({ made, from }: Build) =>
  !existsSync(made) || from.flatMap(sourcesIn).some(file => changedAt(file) > changedAt(made))

/** Warns of an outdated build, so that nobody looks for its faults in the sources. */
export function checkBuild(name: keyof typeof builds) {
  const build = builds[name]
  // A warning, not a log: the browser tests show only warnings.
  if (isOutdated(build)) console.warn(`The ${name} build is missing or older than the sources: npm run ${build.script}`)
}

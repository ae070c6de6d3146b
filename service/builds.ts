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
export const builds = (webBuild: string): Build[] => [
  { script: 'build:h5', made: `${webBuild}/index.html`, from: ['src'] },
  { script: 'build:app', made: 'dist/build/app/app-service.js', from: ['src'] },
  { script: 'build:gallery', made: 'dist/gallery/index.html', from: [...shared, 'test/gallery'] },
]

const changedAt = (file: string) => statSync(file).mtimeMs
const sourcesIn = (folder: string) => readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter(file => /\.\w+$/.test(file) && !file.endsWith('.test.ts'))
  .map(file => join(folder, file))

/** Missing, or older than something it is made from. */
export const isOutdated = ({ made, from }: Build) =>
  !existsSync(made) || from.flatMap(sourcesIn).some(file => changedAt(file) > changedAt(made))

/** Checks the settings for a release build. They come from `.env.release` or the environment; `.env.example` explains each. */
import { existsSync, readFileSync } from 'node:fs'
import { parseEnv } from 'node:util'
import { loadEnv, type Plugin } from 'vite'

type Settings = Record<string, string | undefined>

const mayStayEmpty = (example: string) => Object.keys(parseEnv(example.split('stays empty ---')[1]!))

/** Gives a line for each setting that is missing or wrong; `example` is the text of `.env.example`. */
export function faultsIn(settings: Settings, example: string) {
  const free = mayStayEmpty(example)
  return Object.entries(parseEnv(example)).flatMap(([name, sample]) => {
    const value = settings[name]
    if (!value) return free.includes(name) ? [] : `${name} is missing`
    if (value === sample) return `${name} is still the example's`
    const length = Buffer.byteLength(value)
    return name.startsWith('VITE_AES_') && length !== 16 ? `${name} has ${length} characters instead of 16` : []
  })
}

export function checkSettings() {
  const example = readFileSync('.env.example', 'utf8')
  const given = { ...existsSync('.env.release') && parseEnv(readFileSync('.env.release', 'utf8')), ...process.env }
  // Empties the optional settings that aren't given: else they would come from `.env`, with the local service's addresses and invented bank accounts.
  for (const name of mayStayEmpty(example)) if (!(name in given)) process.env[name] = ''
  const settings = Object.fromEntries(Object.entries(loadEnv('release', '.')).filter(([name]) => name in given))
  const faults = faultsIn(settings, example)
  if (faults.length) throw new Error(`The release lacks settings that .env.release or the environment must give; .env.example explains them.\n${faults.join('\n')}`)
}

export const releaseSettings: Plugin = { name: 'release-settings', config: (_, { mode }) => mode === 'release' ? checkSettings() : undefined }

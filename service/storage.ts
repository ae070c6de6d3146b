import { createHmac, randomBytes } from 'node:crypto'
import { type Context, Hono } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { getMimeType } from 'hono/utils/mime'
import type { UploadCredential } from '../src/core/upload'
import { sendRange } from './ranges'

const lifetime = 3_600_000
const longestForm = 12_000_000
const capacity = 100_000_000

const credentials = new Map<string, UploadCredential>()

/** Lets a member write to the store for an hour. */
export function uploadCredential(member: number): UploadCredential {
  for (const [id, { expiration }] of credentials) if (Date.parse(expiration) < Date.now()) credentials.delete(id)
  const credential = {
    accesskeyId: `STS.${member}.${randomBytes(6).toString('hex')}`,
    accessKeySecret: randomBytes(20).toString('hex'),
    securityToken: randomBytes(32).toString('base64'),
    expiration: new Date(Date.now() + lifetime).toISOString(),
  }
  credentials.set(credential.accesskeyId, credential)
  return credential
}

interface Policy { expiration: string, conditions: ['content-length-range', number, number][] }

class Refusal extends Error {
  constructor(readonly status: 400 | 403, readonly code: string, message: string) {
    super(message)
  }
}

const refuse = (context: Context, { status, code, message }: Refusal) =>
  context.body(`<?xml version="1.0" encoding="UTF-8"?>\n<Error><Code>${code}</Code><Message>${message}</Message></Error>`, status, { 'content-type': 'application/xml' })

const files = new Map<string, ArrayBuffer>()
export const storedFile = (address: unknown) => files.get(String(address).split('/files/')[1] ?? '')
/** True for a stored picture that a reviewer could read. One of less than 1 KB shows nothing. */
export const isReadable = (address: unknown) => (storedFile(address)?.byteLength ?? 0) >= 1024

/** Checks an upload form; gives the file. */
function accepted(form: Record<string, string | File>): File {
  const { file, key, policy, signature } = form
  if (!(file instanceof File) || typeof key !== 'string' || !key) throw new Refusal(400, 'InvalidArgument', 'The form must contain the fields key and file.')
  const credential = credentials.get(String(form.OSSAccessKeyId))
  if (!credential) throw new Refusal(403, 'InvalidAccessKeyId', 'The access key id does not exist.')
  if (form['x-oss-security-token'] !== credential.securityToken) throw new Refusal(403, 'InvalidSecurityToken', 'The security token is not valid.')
  if (signature !== createHmac('sha1', credential.accessKeySecret).update(String(policy)).digest('base64')) {
    throw new Refusal(403, 'SignatureDoesNotMatch', 'The signature does not match the policy.')
  }
  const { expiration, conditions } = JSON.parse(Buffer.from(String(policy), 'base64').toString()) as Policy
  if (!(Date.parse(expiration) > Date.now())) throw new Refusal(403, 'AccessDenied', 'The policy has expired.')
  for (const [, least, most] of conditions) {
    if (file.size < least || file.size > most) throw new Refusal(400, 'EntityTooLarge', 'The file is outside the allowed size.')
  }
  return file
}

/** Stores a file. If there is no space left, the oldest files go. */
export function keep(key: string, bytes: ArrayBuffer) {
  files.delete(key)
  files.set(key, bytes)
  let used = [...files.values()].reduce((sum, { byteLength }) => sum + byteLength, 0)
  for (const [oldest, { byteLength }] of files) {
    if (used <= capacity || oldest === key) break
    files.delete(oldest)
    used -= byteLength
  }
}

const tooLong = (context: Context) => refuse(context, new Refusal(400, 'EntityTooLarge', 'The form is too long.'))

/** The object store: takes signed upload forms and serves what they held. */
export const storageRoutes = new Hono()
  .post('/*', bodyLimit({ maxSize: longestForm, onError: tooLong }), async (context) => {
    try {
      const form = await context.req.parseBody()
      const file = accepted(form)
      keep(String(form.key), await file.arrayBuffer())
      return context.body(null, form.success_action_status === '200' ? 200 : 204)
    }
    catch (error) {
      return refuse(context, error instanceof Refusal ? error : new Refusal(400, 'MalformedPOSTRequest', 'The form cannot be read.'))
    }
  })
  .get('/:key{.+}', (context) => {
    const key = context.req.param('key')
    const bytes = files.get(key)
    if (!bytes) return context.notFound()
    const type = getMimeType(key.toLowerCase()) ?? ''
    // A stored page must not run under the app's own origin.
    const shown = /^(image\/(?!svg)|video\/|audio\/|application\/pdf)/.test(type) ? type : 'application/octet-stream'
    return sendRange(context, bytes, { 'content-type': shown, 'x-content-type-options': 'nosniff' })
  })

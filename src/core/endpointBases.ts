import { settings } from './settings'

const { gateway, mobileHost, webHost, searchHost, fileHost } = settings
const servlet = '/servlet/VellApp?if_React_Native=true'

/** The older servlet; the operation is its query field `type`. */
export const baseUrl = mobileHost + servlet
export const img_host = webHost
/** The mobile web host: static pictures, captcha and help pages. */
export const BASE_AD_URL = mobileHost
/** A picture that the mobile web host has for the app. */
export const hostPicture = (file: string) => `${mobileHost}/m/miniProgram/images/${file}`
/** Stands where a picture is missing. */
export const noPicture = `${mobileHost}/m/phoneweb/images/no_pic_new.png`
export const BASE_GX_URL = `${gateway}/search`
export const searchUrl = searchHost + servlet
export const img_upload_host = webHost.replace(/^https:/, 'http:')
export const RZ_URL = `${mobileHost}/servlet/VellApp2?if_React_Native=true`
export const videoUrl = `${webHost}/servlet/web/frontend`
export const cplyUrl = `${gateway}/core/gxCply/menu`
/** The API gateway. */
export const newLogin = gateway
export const newBaseUrl = gateway
/** Stands in front of stored object keys; ends in "/". */
export { fileHost }

const hostOf = (address: string) => /^https?:[/\\]+([^/\\?#]+)/i.exec(address)?.[1]
export const isOwnHost = (address: string) => [mobileHost, webHost, gateway, fileHost].some(own => hostOf(own) === hostOf(address))

import { isAndroid } from '@/platform/device'
import { hasFocus, numberPlugin, onResume, phoneToast, simState, type NumberPlugin, type PluginResult } from '@/platform/numberPlugin'
import { doLogin, noAccount } from './doLogin'
import { errorText, Failure, TakenElsewhere } from './failure'
import { oneClickUiConfig } from './oneClickUiConfig'
import { gateway } from './request'
import type { LoginResult } from './session'

export interface OneClickOptions {
  /** Shows no failure, except that mobile data is off: the person can mend that. */
  silent?: boolean
  onShown?: () => void
  onSuccess?: (result: LoginResult) => void
  /** The number has no account yet. */
  onNeedBind?: () => void
  onFail?: (text: string) => void
  onCancel?: () => void
  onSwitchLogin?: () => void
}

const possible = '600000'
const shown = '600001'
const otherWay = '700001'
const loginPressed = '700002'
const cancelled = ['700000', '700010', '700011', '700020']

const codeOf = (result?: PluginResult) => String(result?.resultCode ?? result?.code)

let known: NumberPlugin | undefined
let simCard: boolean | undefined
let ready = false
let preparing: Promise<void> | undefined
let endAttempt: (() => void) | undefined

/** The plugin, if it works: a phone without the carrier's library gives an empty one. */
function usablePlugin() {
  const found = known ?? numberPlugin()
  if (found?.setAuthSDKInfo) known = found
  return known
}

export const hasSimCard = () => simCard ??= !isAndroid() || findsSimCard()

function findsSimCard() {
  const unknownOrMissing = [0, 1]
  try {
    return [undefined, 0, 1].some(slot => !unknownOrMissing.includes(simState(slot)))
  }
  catch {
    return true
  }
}

/** True when one-click login can be offered. */
export const canLaunchAuth = () => Boolean(usablePlugin()) && hasSimCard()

export function oneClickErrorText(reason?: unknown) {
  const text = errorText(reason, '一键登录失败')
  return /(?:移动|蜂窝|数据)网络未开启/.test(text) ? '请开启手机移动数据后再试（仅 WiFi 无法一键登录）' : text
}

/** Prepares the plugin once; calls made meanwhile wait for the same result. */
export function init(): Promise<void> {
  if (ready) return Promise.resolve()
  return preparing ??= withTimeout(prepare(), 10_000, '一键登录初始化超时')
    .catch((reason) => { throw reason instanceof TakenElsewhere ? reason : new Failure(oneClickErrorText(reason)) })
    .finally(() => (preparing = undefined))
}

function withTimeout<T>(work: Promise<T>, limit: number, text: string) {
  return new Promise<T>((done, fail) => {
    const timer = setTimeout(() => fail(text), limit)
    work.then(done, fail).finally(() => clearTimeout(timer))
  })
}

async function prepare() {
  const plugin = usablePlugin()
  if (!plugin) throw new Failure('SDK插件未加载')
  const cipher = await gateway.get<string>('/user/oneClickLogin/getOneClickTemporaryAuth')
  const { getLoginAes } = await import('./aesHelper')
  const key = getLoginAes(cipher)
  if (!key) throw new Failure('SDK密钥解密失败')
  plugin.setAuthSDKInfo(key)
  const environment = await new Promise<PluginResult>(done => plugin.checkEnvAvailable(2, done))
  if (codeOf(environment) !== possible) throw new Failure(environment?.msg || '当前环境不支持一键登录')
  ready = true
  ignoringFailure(() => plugin.accelerateLoginPage?.(5000, () => {}))
}

function ignoringFailure(call: () => void) {
  try {
    call()
  }
  catch { /* The login goes on without it. */ }
}

const closePage = () => ignoringFailure(() => usablePlugin()?.quitLoginPage?.())

/** Ends the running attempt; none of its callbacks runs. */
export function quit() {
  endAttempt?.()
  endAttempt = undefined
  closePage()
}

/** Lets the person log in on the carrier's page. One callback tells the outcome; none if another attempt or a captcha comes between. */
export function start(options: OneClickOptions = {}) {
  if (endAttempt) {
    // The plugin's page is in front.
    if (!hasFocus()) return
    quit()
  }

  let stage: 'launching' | 'relaunching' | 'shown' | 'exchanging' | 'over' = 'launching'
  let relaunched = false
  let launchTimer: ReturnType<typeof setTimeout> | undefined
  let returnTimer: ReturnType<typeof setTimeout> | undefined
  let stopResume = () => {}

  endAttempt = () => {
    stage = 'over'
    clearTimeout(launchTimer)
    clearTimeout(returnTimer)
    uni.$off('appShow', onReturn)
    stopResume()
  }

  function finish(tell?: () => void) {
    if (stage === 'over') return
    quit()
    tell?.()
  }

  function fail(reason?: unknown) {
    if (stage === 'over') return
    // A captcha or a question has opened; the login page would cover it.
    if (reason instanceof TakenElsewhere) return finish()
    const text = oneClickErrorText(reason)
    if (!options.silent || text.includes('移动数据')) uni.showToast({ title: text, icon: 'none', duration: 2500 })
    finish(() => options.onFail?.(text))
  }

  function launch() {
    if (stage === 'over') return
    stage = 'launching'
    launchTimer = setTimeout(onLate, 5000)
    usablePlugin()!.getLoginToken(15_000, oneClickUiConfig, onResult, onPageEvent, result => leaves(codeOf(result)))
  }

  function onLate() {
    if (relaunched) return fail('授权页拉起超时')
    relaunched = true
    stage = 'relaunching'
    closePage()
    launchTimer = setTimeout(launch, 300)
  }

  const listening = () => stage === 'launching' || stage === 'shown'

  function onResult(result: PluginResult) {
    if (!listening()) return
    const code = codeOf(result)
    if (code === shown) onShown()
    else if (code === possible) exchange(result.token!)
    else if (!leaves(code)) fail(result?.msg)
  }

  function onShown() {
    if (stage === 'shown') return
    stage = 'shown'
    clearTimeout(launchTimer)
    uni.$on('appShow', onReturn)
    stopResume = onResume(onReturn)
    options.onShown?.()
  }

  function exchange(token: string) {
    stage = 'exchanging'
    clearTimeout(launchTimer)
    ignoringFailure(() => usablePlugin()?.hideLoginLoading?.())
    exchangeOneClickToken(token, {
      onSuccess: result => finish(() => options.onSuccess?.(result)),
      onNeedBind: () => finish(options.onNeedBind),
      onFail: fail,
    })
  }

  function onPageEvent(result: PluginResult) {
    const code = codeOf(result)
    if (code !== loginPressed) leaves(code)
    else if (listening() && result.result?.isChecked === false) phoneToast('请同意服务条款')
  }

  /** Ends the attempt if the code says that the person has left the page; false for any other code. */
  function leaves(code: string) {
    const switches = code === otherWay
    if (!switches && !cancelled.includes(code)) return false
    if (listening()) finish(switches ? options.onSwitchLogin ?? options.onCancel : options.onCancel)
    return true
  }

  /** Ends the attempt if the app comes to the front without the carrier's page: the person has left it. */
  function onReturn() {
    clearTimeout(returnTimer)
    returnTimer = setTimeout(() => stage === 'shown' && hasFocus() && finish(options.onCancel), 400)
  }

  init().then(launch).catch(fail)
}

interface Outcomes extends Required<Pick<OneClickOptions, 'onSuccess' | 'onNeedBind'>> { onFail: (reason: unknown) => void }

/** Turns the carrier's token into a session. */
export async function exchangeOneClickToken(token: string, { onSuccess, onNeedBind, onFail }: Outcomes) {
  let result: LoginResult | undefined
  try {
    result = await doLogin(12, { code: token })
    if (!result) throw new Failure()
  }
  catch (error) {
    return oneClickErrorText(error) === noAccount ? onNeedBind() : onFail(error)
  }
  onSuccess(result)
}

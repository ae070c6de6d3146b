import { onLoad, onShow, onUnload } from '@dcloudio/uni-app'
import { computed, reactive, ref } from 'vue'
import { noAccount } from '@/core/doLogin'
import { keepOnPhone } from '@/core/keepOnPhone'
import * as guard from '@/core/loginHelper'
import { usePage } from '@/core/page'
import { requestData } from '@/core/request'
import { openPage } from '@/core/route'
import { isToBind, type LoginResult } from '@/core/session'
import { weChatLoginCode } from '@/platform/wechatLogin'
import { errorText, showInfo } from '@/utils/dialog'
import { useAction, withLoading } from '@/utils/useAction'
import { useSmsCode } from '@/utils/useSmsCode'
import { bindAccount, loginByCode, loginByPassword, loginByWeChat, needsCaptcha } from '../api/login'
import { codeLoginFault, type LoginForm, loginMode, loginModes, newDeviceCode, passwordLoginFault, phoneFault } from './loginRules'
import { useLoginSuccess } from './useLoginSuccess'

/** The ways to log in, and the steps that a captcha may interrupt. */
export function useLogin() {
  const page = usePage({ reload: false, load: false, verify_from: 0, back_token: '' }, { view: { name: '登录页', title: '登录' } })
  const form = reactive<LoginForm>({ phone: '', code: '', password: '' })
  const isPhoneCodeLogin = ref(true)
  const loginway = ref('')
  const unionid = ref('')
  const mode = computed(() => loginMode(loginway.value, unionid.value))
  const fault = computed(() => isPhoneCodeLogin.value ? codeLoginFault(form) : passwordLoginFault(form))

  const sms = useSmsCode({
    type: 25,
    post: (path, body) => requestData(path, body, 'POST'),
    running: left => `${left}s后重发`,
    atOnce: true,
  })

  const loginSuccess = useLoginSuccess()

  const steps = { sendSms: doSendCode, codeLogin: doCodeLogin, passwordLogin: doPasswordLogin }
  /** The step to take again when a captcha has been passed. */
  let pendingCaptchaAction: keyof typeof steps | '' = ''
  /** The token of a captcha that was passed; the next login sends it. */
  let loginCaptchaToken = ''

  onLoad(({ loginway: way, unionid: id, redirect } = {}) => {
    if (!uni.getStorageSync('uuid')) keepOnPhone('uuid', newDeviceCode())
    if (id === '-1' || isToBind(id)) {
      unionid.value = id
      isPhoneCodeLogin.value = false
      setTitle('bindAccount')
    }
    if (way) enterBindPhoneMode(way)
    if (redirect) guard.setPendingAction({ url: redirect })
  })
  onShow(handleCaptchaReturn)
  onShow(() => {
    if (mode.value !== 'bindAccount' || isToBind(unionid.value)) return
    // Somebody has logged in on a page above, so there is nothing left to bind: the next login is an ordinary one.
    unionid.value = ''
    setTitle('normal')
  })
  onUnload(() => guard.quit())

  function setTitle(of: keyof typeof loginModes) {
    uni.setNavigationBarTitle({ title: loginModes[of].title })
  }

  function enterBindPhoneMode(way = 'wx') {
    loginway.value = way
    isPhoneCodeLogin.value = true
    forgetCaptcha()
    setTitle('bindPhone')
  }

  function forgetCaptcha() {
    pendingCaptchaAction = loginCaptchaToken = ''
  }

  function toggleLoginMode() {
    isPhoneCodeLogin.value = !isPhoneCodeLogin.value
    forgetCaptcha()
  }

  const sendVerifyCode = useAction(async () => {
    if (sms.counting || !isPhoneCodeLogin.value) return
    const wrong = phoneFault(form.phone)
    if (wrong) return showInfo(wrong)
    pendingCaptchaAction = 'sendSms'
    const captchaFirst = await withLoading(needsCaptcha(uni.getStorageSync('uuid')), '加载中')
    if (captchaFirst) openPage('packageUser/verifycode/verifycode', { code: 3 })
    else await doSendCode()
  }, (text) => {
    // Without a text a captcha has opened: the step continues after it.
    if (text) forgetCaptcha()
    showInfo(text)
  })

  async function doSendCode() {
    if (sms.counting) return
    pendingCaptchaAction = 'sendSms'
    try {
      await withLoading(sms.send({ phone: form.phone, code: page.back_token, deviceCode: uni.getStorageSync('uuid'), version: 1 }), '加载中')
      page.back_token = sms.token
      forgetCaptcha()
    }
    catch (error) {
      sms.token = page.back_token = ''
      showInfo(errorText(error, '发送失败'))
    }
  }

  function submitLoginForm() {
    if (isPhoneCodeLogin.value) doCodeLogin()
    else doPasswordLogin()
  }

  function doCodeLogin() {
    if (fault.value) return showInfo(fault.value)
    pendingCaptchaAction = 'codeLogin'
    doLogin(() => loginByCode(form.phone, form.code, loginCaptchaToken || sms.token || page.back_token), (text) => {
      if (text.includes('验证码')) form.code = ''
    })
  }

  function doPasswordLogin() {
    // Phone keyboards put a blank behind a word that they complete.
    form.phone = form.phone.trim()
    if (fault.value) return showInfo(fault.value)
    pendingCaptchaAction = 'passwordLogin'
    doLogin(() => mode.value === 'bindAccount'
      ? bindAccount(form.phone, form.password, unionid.value)
      : loginByPassword(form.phone, form.password, loginCaptchaToken))
  }

  const doLogin = useAction(async (ask: () => Promise<LoginResult | undefined>, toldOtherwise?: (text: string) => unknown) => {
    try {
      const result = await ask()
      forgetCaptcha()
      loginSuccess(result, form.phone)
    }
    catch (error) {
      loginCaptchaToken = page.back_token = ''
      if (!toldOtherwise?.(errorText(error))) showInfo(errorText(error, '登录失败'))
    }
  })

  /** Runs the interrupted step again with the token of the captcha. */
  function handleCaptchaReturn() {
    const fromLoginCaptcha = page.load || page.verify_from === -111
    if (!fromLoginCaptcha && !page.reload) return
    const step = pendingCaptchaAction
    pendingCaptchaAction = ''
    Object.assign(page, { reload: false, load: false, verify_from: 0 })
    if (!step && !fromLoginCaptcha) return
    if (step !== 'sendSms') loginCaptchaToken = page.back_token
    if (step) steps[step]()
    else submitLoginForm()
  }

  const wxLogin = useAction(async () => {
    forgetCaptcha()
    const code = await weChatLoginCode().catch(() => showInfo('微信登录失败'))
    if (code) await doLogin(() => loginByWeChat(code), text => text === noAccount && askForPhone('wx'))
  })

  function handleOneClickLogin() {
    forgetCaptcha()
    guard.start({ silent: false, onSuccess: result => loginSuccess(result, form.phone), onNeedBind: () => askForPhone('oneclick') })
  }

  function askForPhone(way: string) {
    enterBindPhoneMode(way)
    showInfo('请绑定手机号')
    return true
  }

  return { form, isPhoneCodeLogin, mode, fault, sms, busy: doLogin.running, toggleLoginMode, sendVerifyCode, submitLoginForm, wxLogin, handleOneClickLogin }
}

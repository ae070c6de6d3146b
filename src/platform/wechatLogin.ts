import { answerOfWeChat } from './wechat'

/** Gets the code by which the server learns from WeChat who logs in; fails if the person doesn't allow it. */
export async function weChatLoginCode(): Promise<string> {
  // #ifdef APP-PLUS
  return (await answerOfWeChat(uni.login({ provider: 'weixin', onlyAuthorize: true }))).code
  // #endif
  // #ifdef H5
  const accounts = [
    { name: '周禾的微信', code: 'wx-zhou' },
    { name: '未绑定账号的微信', code: 'wx-unbound' },
    { name: '新用户的微信', code: 'wx-new' },
  ]
  const { tapIndex } = await uni.showActionSheet({ title: '选择登录的微信', itemList: accounts.map(({ name }) => name) })
  return accounts[tapIndex]!.code
  // #endif
}

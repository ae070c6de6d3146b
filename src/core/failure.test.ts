import { expect, it } from 'vitest'
import { errorText, Failure, TakenElsewhere } from './failure'

it.each([
  [new Failure('库存不足'), '库存不足', '库存不足'],
  [new Failure('', 8002), '您暂无权限', '撤盘失败'],
  [new Failure(null, 500), '请求失败', '撤盘失败'],
  [{ errMsg: 'request:fail timeout', message: '请求超时' }, '请求超时', '请求超时'],
  [{ errMsg: 'request:fail abort' }, '网络出错', '撤盘失败'],
  [new Failure('客服电话：0755-8100009'), '客服电话：0755-8100009', '客服电话：0755-8100009'],
  [new Failure('上传错误:{"statusCode":403,"data":"<Error>拒绝</Error>"}'), '上传错误', '上传错误'],
  [new Failure('<html><h1>网关错误</h1>'), '请求失败', '撤盘失败'],
  [new Failure('{"msg":"错误"}'), '请求失败', '撤盘失败'],
  [new TypeError('Cannot read properties of undefined (reading \'id\')'), '请求失败', '撤盘失败'],
  [undefined, '请求失败', '撤盘失败'],
  // He knows it already.
  [new TakenElsewhere(8011), '', ''],
  [{ errMsg: 'chooseImage:fail cancel' }, '', ''],
  [{ errMsg: 'chooseVideo:fail', code: 0 }, '', ''],
  [{ errMsg: 'chooseImage:fail resultCode is wrong', code: 11 }, '', ''],
  [new Failure('选择图片失败: {"errMsg":"chooseImage:fail","code":0}'), '', ''],
  [{ errMsg: 'chooseImage:fail 没有权限' }, '请求失败', '撤盘失败'],
])('tells of %o: %s', (error, text, withOwnText) => {
  expect([errorText(error), errorText(error, '撤盘失败')]).toEqual([text, withOwnText])
})

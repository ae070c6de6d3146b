import type { PriceCheck, PriceFeedback, QuotedPrice } from '../../src/component/product/priceAlert/api'
import { gateway, Refusal } from '../core'
import { gradeOf } from '../materials'
import { regionById } from '../regions'
import { judgement } from './ownQuotes'

gateway.post('/member/referencePrice/checkPrice', ({ me, body }): PriceCheck => {
  const { price, ptype: _, ...asked }: QuotedPrice = body
  const grade = me && gradeOf(asked.modelId)
  if (!grade) throw new Refusal(500, '暂无该牌号的参考价')
  const { reference, priceStatus, priceDiffDesc } = judgement({ market: 0, modelId: grade.modelId, ifFupai: Number(asked.ifFupai), price })
  const { tradeName, manufacturerName, modelName } = grade
  return {
    ...asked,
    tradeName,
    manufacturerName,
    modelName,
    cityName: regionById(Number(asked.cityId))?.name ?? '',
    status: priceStatus,
    priceDiffDesc,
    suggestionMsg: `<p><b>${tradeName}/${manufacturerName}/${modelName}</b></p>
      <p>今日参考价 <b>${reference}</b> 元/吨，您的报价 <b>${price}</b> 元/吨${priceDiffDesc && `，<span style="color:#e34d59">${priceDiffDesc}</span>`}。合理的价格更容易获得采购商询盘。</p>
      <p>认为参考价不准确？<a href="{feedback}">反馈参考价</a></p>
      <p>需要帮助？<a href="{onlineService}">联系在线客服</a>，或拨打 <a href="tel:4000000003">400-000-0003</a></p>`,
  }
})
gateway.post('/member/referencePriceFeedback/add', ({ me, body }) => {
  const { modelId, minPriceInclTax }: PriceFeedback = body
  if (!gradeOf(modelId) || !(minPriceInclTax >= 0)) throw new Refusal(500, '反馈内容不完整')
  return me.id
})

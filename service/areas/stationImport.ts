/** Imports a member's quotes from the China station into the Vietnam station. */
import type { StationQuote } from '../../src/component/station/stationQuote'
import type { HomeStationQuote, PreviewQuote, SyncCenterInfo } from '../../src/packageVietnam/api/quoteImport'
import { product } from '../../src/utils/decimals'
import { namesIn } from '../../src/utils/records'
import { additives, masterbatches, masterbatchTypes, modifiedPlastics } from '../catalogue'
import { type Asked, gateway, Refusal } from '../core'
import { vietnamPrice } from '../vietnamPrice'
import { own } from './ownQuotes'
import { ownOffers, saveOffer, stationPorts } from './stations'

/** A quote in China, and the other fields that a quote in Vietnam needs. */
interface Source { quote: HomeStationQuote, described: Partial<StationQuote> }

interface Good { userId: number, status: number, price?: unknown }
const onSale = <T extends Good>({ me }: Asked, goods: T[]) => goods.filter(({ userId, status, price }) => userId === me.id && status === 0 && Number(price) > 0)
const noProducer = { manufacturerId: '-1', manufacturerName: '' }

const sources: Record<string, (asked: Asked) => Source[]> = {
  0: asked => own(asked, 0).filter(({ status, ifFupai }) => status === 0 && Number(ifFupai) !== 1).map(({ id, tradeName, tradeNameId, manufacturerName, manufacturerId, modelName, modelId, price, quantity, cityName, cityId, ptype, leaguerLinkmanId, cert }) => ({
    quote: { id, tradeName, tradeNameId, manufacturerName, manufacturerId, modelName, modelId, price, quantity, cityName, cityId, pType: ptype, leaguerLinkmanId, priceType: 0 },
    described: { cert: Number(cert), produced: 1 },
  })),
  1: asked => onSale(asked, modifiedPlastics.rows).map(({ id, tradeName, tradeNameId, modelName, price, cityName, cityId, picture, productDesc, materialBehaviors, applicationAreas, pcr, pcrPercent }) => ({
    quote: { id, tradeName, tradeNameId, manufacturerName: '自产', manufacturerId: 0, modelName, modelId: -1, price: Number(price), cityName, cityId, pType: 1, leaguerLinkmanId: 2, priceType: 1 },
    described: { productImages: picture, productDesc: productDesc?.replace(/<[^>]+>/g, ''), materialBehaviors, applicationAreas, pcr, pcrPercent: pcr ? pcrPercent : '', produced: 0 },
  })),
  // In China, additives and masterbatch have prices per kilogram.
  3: asked => onSale(asked, additives.rows).map(({ id, tradeName, tradeNameId, modelName, price, cityName, cityId, mercantileBill, productPicture, materialBehaviors, applicationAreas }) => ({
    quote: { id, tradeName, tradeNameId, ...noProducer, modelName, modelId: -1, price: product(Number(price), 1000), cityName, cityId, pType: mercantileBill, leaguerLinkmanId: 3, priceType: 3 },
    described: { productImages: productPicture, materialBehaviors, applicationAreas, produced: 0 },
  })),
  4: asked => onSale(asked, masterbatches.rows).map(({ id, typeName, modelName, price, cityName, cityId, ptype, ...made }) => ({
    quote: { id, tradeName: typeName, tradeNameId: '-1', ...noProducer, modelName, modelId: '-1', price: product(Number(price), 1000), cityName, cityId, pType: ptype, leaguerLinkmanId: 3, priceType: 4 },
    described: {
      type: masterbatchTypes.find(({ name }) => name === typeName)?.id,
      productPictures: made.productPictures,
      materialBehaviors: namesIn(made.materialBehavior),
      applicationAreas: namesIn(made.applicationArea),
      applicablePlastics: namesIn(made.applicablePlastic),
      carriers: namesIn(made.carrier),
      color: namesIn(made.color),
      colorCustomization: made.colorCustomization,
      pigment: made.pigment,
      pigmentContent: made.pigmentContent,
      additiveAmount: made.additiveAmount,
      physicalProperty: made.physicalProperty,
      produced: 0,
    },
  })),
}
const importable = (asked: Asked, priceType: unknown) => sources[String(priceType)]?.(asked) ?? []

const root = '/member/vietnam/vietnamPrice'
gateway.get(`${root}/getSyncUserPriceNum`, asked => ({
  rawMaterialPriceNum: importable(asked, 0).length,
  modifiedPriceNum: importable(asked, 1).length,
  adjuvantPriceNum: importable(asked, 3).length,
  masterBatchPriceNum: importable(asked, 4).length,
}))
gateway.get(`${root}/getUserPriceSyncList/:kind`, asked => asked.me && importable(asked, asked.param('kind')).map(({ quote }) => quote))

/** The price rule that each member has used last. */
const rules = new Map<number, SyncCenterInfo>()
gateway.get(`${root}/getSyncCenterInfo`, ({ me }) => rules.get(me.id))

/** The quotes that were made but not published yet, by their ids. */
const previews = new Map<number, { memberId: number, preview: PreviewQuote, source: Source }>()
function previewOf({ me }: Asked, id: unknown) {
  const found = previews.get(Number(id))
  if (found?.memberId !== me.id) throw new Refusal(500, '报价已失效，请重新生成')
  return found
}

/** The member's valid quote of the same goods at the same port. */
const standing = (asked: Asked, { priceType, tradeNameId, manufacturerId, modelName, portId }: PreviewQuote) => ownOffers(asked, 'vietnam').find(offer =>
  offer.status === 0 && offer.modelName === modelName
  && String([offer.priceType, offer.tradeNameId, offer.manufacturerId, offer.portId]) === String([priceType, tradeNameId, manufacturerId, portId]))

let lastId = 0
gateway.post(`${root}/createTempPrice`, (asked) => {
  const { priceList, syncCenterInfo: rule } = asked.body as { priceList: HomeStationQuote[], syncCenterInfo: SyncCenterInfo }
  const port = stationPorts.vietnam.find(({ id }) => String(id) === String(rule.portId))
  if (!port) throw new Refusal(500, '请选择港口')
  if (!(Number(rule.exchangeRate) > 0) || !(Number(rule.containerWeight) > 0)) throw new Refusal(500, '汇率或装运重量有误')
  if (!(Number(rule.taxRefund) >= 0 && Number(rule.taxRefund) <= 0.13)) throw new Refusal(500, '退税率应在0%到13%之间')
  const made = priceList.map(({ id, priceType }) => {
    const source = importable(asked, priceType).find(({ quote }) => quote.id === id)
    if (!source) throw new Refusal(500, '所选报价已失效，请重新选择')
    const { price, quantity: _, cityName: __, cityId: ___, ...grade } = source.quote
    const preview: PreviewQuote = {
      ...grade,
      id: ++lastId,
      priceCNY: price,
      price: vietnamPrice(Number(price), Number(grade.pType) === 1, rule),
      portId: port.id,
      standardContainers: rule.standardContainers,
      containerWeight: rule.containerWeight,
    }
    const before = standing(asked, preview)
    return { memberId: asked.me.id, preview: { ...preview, hasPriceStatus: before ? 1 : 0, oldPrice: before?.price }, source }
  })
  rules.set(asked.me.id, { ...rule, portName: port.portName })
  made.forEach(entry => previews.set(Number(entry.preview.id), entry))
  return made.map(({ preview }) => preview)
})

gateway.post(`${root}/updateHasPrice`, (asked) => {
  const { id, price, hasPriceStatus } = asked.body as PreviewQuote
  Object.assign(previewOf(asked, id).preview, { price, hasPriceStatus })
})

/** The quantity for Vietnam, in whole containers, at least one. */
function loaded({ containerWeight, standardContainers }: PreviewQuote, quantity: unknown) {
  const containerQuantity = Math.max(1, Math.floor(Number(quantity ?? 0) / Number(containerWeight)))
  return { containerWeight, standardContainers, containerQuantity, quantity: product(containerWeight ?? 0, containerQuantity) }
}

gateway.post(`${root}/syncUserPrice`, (asked) => {
  const found = (asked.body as PreviewQuote[]).map(({ id, price }) => ({ ...previewOf(asked, id), price: price ?? '' }))
  for (const { preview, source: { quote, described }, price } of found) {
    const before = standing(asked, preview)
    if (before) {
      saveOffer(asked, 'vietnam', { ...before, price })
      continue
    }
    const { id: _, hasPriceStatus: __, oldPrice: ___, priceCNY: ____, pType: _____, ...grade } = preview
    saveOffer(asked, 'vietnam', {
      ...described,
      ...grade,
      ...loaded(preview, quote.quantity),
      id: '',
      priceType: Number(preview.priceType),
      price,
      priceMeasureUnit: 0,
      packageStandard: '25KG/包',
      packingMaterial: 'Paper bag',
      periodOfValidity: 7,
      deliveryTerms: 'CIF',
      shipmentType: Number(preview.priceType) === 0 ? 1 : 0,
      linkmanId: preview.leaguerLinkmanId,
    } as StationQuote)
  }
  // Each can be published only once.
  found.forEach(({ preview }) => previews.delete(Number(preview.id)))
})

/** The sample offers in the catalogues of modified and recycled plastics, additives, masterbatch and idle stock. */
import type { IdleBatch } from '../src/packageDzl/dzdetail/api'
import type { ModifiedPlastic } from '../src/packageGxsl/detail/api'
import type { Additive, Masterbatch } from '../src/packageSlzj/api/details'
import type { RecycledPlastic } from '../src/packageZs/zsdetail/api'
import { resource } from './core'
import { additiveClasses, additiveModelsOf, additiveProducersOf, applications, colours, masterbatchMakers, masterbatchModelsOf, masterbatchPlastics, materialFeatures } from './labels'
import { daysAgo, grades, type Named, random, suppliers, tradeNames } from './materials'
import { pictureOf } from './pictures'
import { cityNamed, regionById } from './regions'
import { sellerOf } from './sellers'

/** One listing and who owns it: a sample company, or a member of the app. */
export type Listed<T> = Omit<T, 'id'> & { id: number, userId: number, /** 0 valid, 1 withdrawn. */ status: number }

/** The common fields and random values of sample `n`. Every third one belongs to the second sample member. */
function seedOf(n: number, kind: number) {
  const next = random(n * 7919 + kind * 104729)
  next()
  const pick = <T>(rows: readonly T[]) => rows[Math.floor(next() * rows.length)]!
  const some = (rows: Named[], most: number) => [...new Set(Array.from({ length: 1 + Math.floor(next() * most) }, () => pick(rows).name))]
  const seller = n % 3 ? suppliers[(n * 5 + kind) % 24]! : { userId: 102, city: '苏州' }
  const city = cityNamed(seller.city)
  return {
    next,
    pick,
    some,
    common: {
      id: 0,
      ...sellerOf(seller.userId),
      userId: seller.userId,
      status: n % 11 === 6 ? 1 : 0,
      pageView: 20 + Math.floor(next() * 900),
      provinceId: city.parentId,
      provinceName: regionById(city.parentId)?.name ?? '',
      cityId: city.id,
      cityName: city.name,
      areaId: city.children[0]?.id,
      areaName: city.children[0]?.name ?? '',
    },
  }
}
const seeded = <T>(count: number, kind: number, make: (n: number, seed: ReturnType<typeof seedOf>) => T) => {
  const store = resource<Listed<T>>()
  for (let n = count - 1; n >= 0; n--) store.save(make(n, seedOf(n, kind)) as Listed<T>)
  return store
}

const round = (value: number) => Math.round(value * 10) / 10
/** About what a tonne of a plastic costs. */
const costOf = (trade: Named) => grades.find(({ tradeNameId }) => tradeNameId === trade.id)!.basePrice
const fillers = ['玻纤', '碳纤', '滑石粉', '矿物']
const engineering = tradeNames.filter(({ name }) => /^(PP|ABS|PC|PA6|PA66|PBT|POM|PC\/ABS|PPS|TPE)$/.test(name))

export const modifiedPlastics = seeded<ModifiedPlastic & { cityName: string }>(66, 1, (n, { next, pick, some, common }) => {
  const trade = pick(engineering)
  const share = n % 4 ? 10 + Math.floor(next() * 5) * 5 : 0
  const filler = pick(fillers)
  const modelName = `${trade.name.replace('/', '')}-${share ? `G${share}` : 'T'}${100 + n}`
  const rivals = grades.filter(({ tradeNameId }) => tradeNameId === trade.id)
  const rival = n % 3 ? rivals[n % rivals.length] : undefined
  return {
    ...common,
    // For members: their contact for modified plastics.
    ...sellerOf(common.userId, 2),
    tradeNameId: trade.id,
    tradeName: trade.name,
    manufacturerName: common.supplierName?.slice(0, 4),
    modelName,
    title: share ? `${filler}增强${share}%` : '',
    picture: n % 6 ? [pictureOf(`${trade.name} ${modelName}`), pictureOf(modelName)] : [],
    pcr: n % 5 === 2 ? 1 : 0,
    pcrPercent: 30,
    // Without a price it is only an entry of the supplier's library.
    price: n % 7 === 5 ? '' : n % 7 === 3 ? '面议' : Math.round(costOf(trade) * (1.1 + next() * 0.5) / 100) * 100,
    compareManufacturerName: rival?.manufacturerName,
    compareModelName: rival?.modelName,
    materialBehaviors: some(materialFeatures, 3),
    applicationAreas: some(applications, 3),
    color: pick(colours).name,
    filler: share ? filler : '选填',
    flBili: share,
    baseMaterial: 1 + n % 3,
    trial: 25,
    authentications: [{ name: 'RoHS' }, { name: 'UL' }].slice(n % 3),
    factoryInspection: common.ifYc,
    productDesc: n % 2 ? `${trade.name} 改性料，适合注塑成型，建议烘料 80℃ 3 小时。` : '',
  }
})

/** An offer with the fields that only its owner's form shows. */
export interface RecycledOffer extends Omit<RecycledPlastic, 'authentications' | 'keyPhysical'> {
  /** 0 pellets, 1 regrind, 2 scrap. */
  plasticType: number
  facMethod?: number | string
  impact: string
  stretch: string
  periodOfValidity: string
  authentications: { type: string, name: string, url: string }[]
}
export const reportNames: Record<string, string> = { 4: 'ROHS', 17: '物性检测报告', 18: '其他检测报告' }

export const recycledPlastics = seeded<RecycledOffer>(66, 2, (n, { next, pick, some, common }) => {
  const trade = pick(tradeNames.slice(0, 14))
  const title = pick(['一级料', '水口料', '抽粒料', '破碎料'])
  const isTested = n % 6 !== 0
  return {
    ...common,
    tradeNameId: trade.id,
    tradeName: trade.name,
    manufacturerId: '-1',
    manufacturerName: common.supplierName?.slice(0, 4),
    modelId: '-1',
    modelName: `R${trade.name.replace('/', '')}-${20 + n}`,
    title,
    plasticType: title === '破碎料' ? 1 : title === '水口料' ? 2 : 0,
    // Suppliers with a datasheet leave these fields empty.
    impact: n % 4 ? '' : String(5 + n % 20),
    stretch: n % 4 ? '' : String(18 + n % 25),
    periodOfValidity: '7',
    price: n % 9 === 4 ? 0 : Math.round(costOf(trade) * (0.45 + next() * 0.25) / 50) * 50,
    quantity: 5 + Math.floor(next() * 20) * 5,
    hasRzCount: isTested ? 1 : 0,
    priceSource: n % 2,
    hzCompanyName: n % 2 ? '广州绿源检测有限公司' : '',
    updateTime: daysAgo(n % 20),
    picture: n % 5 ? [pictureOf(`${trade.name} 再生`)] : [],
    color: pick(colours).name,
    grade: pick(['注塑级', '挤出级', '吹塑级']),
    materialBehaviors: some(materialFeatures, 2),
    applicationAreas: some(applications, 2),
    trial: n % 4 ? 25 : 0,
    authentications: isTested ? ['4', '17'].map(type => ({ type, name: reportNames[type]!, url: pictureOf(reportNames[type]!) })) : [],
    physicalProperty: n % 4 ? 1 : 0,
    productDesc: n % 3 ? '' : '<p>来源稳定，批次颜色一致，可提供小样。</p>',
  }
})

export const additives = seeded<Additive>(50, 3, (n, { next, pick, some, common }) => {
  const kind = pick(additiveClasses)
  const maker = pick(additiveProducersOf(kind.id))
  const model = pick(additiveModelsOf(kind.id))
  return {
    ...common,
    tradeNameId: kind.id,
    tradeName: kind.name,
    manufacturerId: maker.id,
    manufacturerName: maker.name,
    modelId: model.id,
    modelName: model.name,
    productPicture: n % 5 ? [pictureOf(model.name)] : [],
    price: n % 8 === 5 ? 0 : 12 + Math.floor(next() * 160),
    materialBehaviors: some(materialFeatures, 3),
    applicationAreas: some(applications, 3),
    packingSize: n % 6 ? '25KG/包' : -1,
    place: n % 9 ? common.cityName : '',
    mercantileBill: n % 3 ? 1 : 2,
    trialQuantity: n % 4 ? 2 : '',
    report: n % 3 ? pictureOf('检测报告') : '',
    dateTime: `${daysAgo(n % 30)} 10:20:00`,
    storageRequirements: '密封存放于阴凉干燥处',
    environmental: '符合 RoHS 与 REACH 要求',
    physicalProperties: '白色粉末或颗粒',
    addQuantityDescription: '建议添加量 0.1%～0.5%',
  }
})

export const masterbatchTypes = ['黑色母粒', '白色母粒', '彩色母粒'].map((name, at) => ({ id: at + 1, name }))
/** For each type: how its models' names begin, their colour, and the pigment. */
const masterbatchKinds = [['黑母', '黑色', '炭黑'], ['白母', '白色', '钛白粉'], ['蓝母', '蓝色', '有机颜料']] as const
export const masterbatches = seeded<Masterbatch>(50, 4, (n, { next, pick, some, common }) => {
  const maker = pick(masterbatchMakers)
  const [kind, color, pigment] = masterbatchKinds[n % 3]!
  const model = pick(masterbatchModelsOf(maker.id).filter(({ name }) => name.startsWith(kind)))
  return {
    ...common,
    // For members: their contact for additives.
    ...sellerOf(common.userId, 3),
    tradeName: '色母粒',
    typeName: masterbatchTypes[n % 3]!.name,
    manufacturerId: maker.id,
    manufacturerName: maker.name,
    modelId: model.id,
    modelName: model.name,
    applicablePlastic: some(masterbatchPlastics, 3).join(','),
    color,
    colorCustomization: n % 2,
    productPictures: n % 5 || n % 3 === 0 ? [pictureOf(model.name)] : [],
    video: null,
    price: n % 8 === 5 ? 0 : 9 + Math.floor(next() * 60),
    ptype: n % 3 ? 1 : 2,
    productFeatures: pick(['着色力强，分散均匀', '高光泽，不迁移', '耐候八级']),
    materialBehavior: some(materialFeatures, 2).join(','),
    applicationArea: some(applications, 2).join(','),
    trialQuantity: 1,
    updateTime: daysAgo(n % 30),
    carrier: pick(['PE', 'PP', 'EVA', 'ABS']),
    pigment,
    pigmentContent: 20 + n % 30,
    packingSpecification: '25KG/包',
    physicalProperty: n % 2 ? pictureOf('物性表') : '',
    additiveAmount: '1%～3%',
    storageRequirement: '避光、防潮',
    shelfLife: '12个月',
    density: 1.2,
    auths: n % 3 ? [] : [{ id: 1, name: 'RoHS 检测报告', url: pictureOf('RoHS') }],
    description: '',
  }
})

/** Left-over batches, at a price below the market's. */
export const idleStock = seeded<IdleBatch>(48, 5, (n, { next, pick, common }) => {
  const { id: _, basePrice, ...grade } = pick(grades)
  const marketPrice = round(basePrice / 1000)
  const discount = 6 + Math.floor(next() * 30) / 10
  return {
    ...common,
    ...grade,
    status: n % 11 === 6 ? 1 : n % 13 === 9 ? 2 : 0,
    pic: n % 5 ? [pictureOf(`${grade.tradeName} ${grade.modelName}`)] : [],
    marketPrice,
    price: round(marketPrice * discount / 10),
    discount,
    color: pick(colours).name,
    quantity: 25 * (4 + n % 40),
    quantitySold: n % 4 ? 0 : 50,
    dateTime: daysAgo(n % 40),
    packageStandard: '25KG/包',
    packingMaterial: '纸袋',
    deliveryTime: daysAgo(200 + n * 9).slice(0, 7),
    cert: n % 2,
    ptype: n % 3 ? 2 : 1,
    productDesc: n % 3 ? '' : '仓库搬迁清仓，原包装未拆封。',
  }
})

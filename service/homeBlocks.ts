import type { ProductDetail } from '../src/component/product/productKinds'
import type { FlagshipStore } from '../src/component/product/flagshipStore'
import type { Companies } from '../src/pages/index/comList/companies'
import type { ServiceOverseas } from '../src/pages/index/overseas/leads'
import type { SupplierQuote } from '../src/pages/gyList/api'
import type { Offer, OfferSection, Supply } from '../src/pages/index/spotSupply/offerKinds'
import { namesIn } from '../src/utils/records'
import { newestInquiries } from './areas/inquiries'
import { quoteCount, spotQuotes } from './areas/quotes'
import { additives, type Listed, masterbatches, modifiedPlastics, recycledPlastics } from './catalogue'
import { leads } from './leads'
import { daysAgo, type Grade, gradePrice, grades, isFlagship, manufacturers, suppliers, tradeNames } from './materials'
import { pictureOf } from './pictures'
import { provinces } from './regions'

/** Some grades of different makers, the same for every asker. */
const someGrades = (from: number, count: number) => Array.from({ length: count }, (_, at) => grades[(from + at * 13) % grades.length]!)
const namesOf = ({ tradeName, modelName, manufacturerName }: Grade) => ({ tradeName, modelName, manufacturerName })
const at = <T>(list: readonly T[], n: number) => list[n % list.length]!

export const serviceOverseas = (): ServiceOverseas => ({
  vietnamSalesRecord: someGrades(4, 5).map((grade, n) => ({
    ...namesOf(grade),
    fixtureDate: daysAgo(n),
    quantity: 25 + n * 24,
    quantityUnit: 1,
    price: gradePrice(grade, daysAgo(n)) + 350,
  })),
  inquiryPrice: newestInquiries(),
  vietnamMaterialInfo: leads.filter(({ origin }) => origin === 1).slice(0, 6).map(({ id, material, company, kind, monthDemand, day }) => ({
    id,
    tradeName: material.tradeName ?? '',
    modelName: material.modelName,
    manufacturerName: material.manufacturerName,
    applicationArea: company.product,
    monthDemand: `${monthDemand}${kind === 3 ? '千克' : '吨'}`,
    provinceName: company.provinceName,
    time: day,
  })),
})

const provinceOf = (cityName: string) => provinces.find(({ children }) => children.some(({ name }) => name.startsWith(cityName)))
const behaviours = [['高流动', '高抗冲'], ['食品接触', '透明', '耐热', '易脱模'], ['阻燃V0'], ['耐候', '抗紫外线']]
const uses = [['家电外壳', '汽车内饰'], ['食品包装', '日用品', '玩具', '医疗器械', '瓶盖'], ['连接器', '充电桩'], ['管材']]

function rawMaterial(): OfferSection {
  const list = someGrades(3, 6).map((grade, n): Offer => {
    const quote = spotQuotes(grade)[0]!
    const province = provinceOf(quote.cityName)
    return {
      ...namesOf(grade),
      supplierName: quote.supplierName,
      linkman: quote.linkman,
      phoneNumber: quote.mobilePhone,
      sincerityGold: quote.sincerityGold,
      ifProxy: quote.ifProxy,
      rawMaterialYear: quote.yearsOfRawMaterial,
      flagshipStore: quote.flagshipStore,
      tradeNameId: grade.tradeNameId,
      manufacturerId: grade.manufacturerId,
      modelId: grade.modelId,
      ifFupai: 0,
      materialBehaviors: at(behaviours, n),
      applicationAreas: at(uses, n),
      indicator: n % 2 ? '' : `熔指 ${3 + n * 4} g/10min，密度 0.9${n} g/cm³`,
      provinceName: province?.name ?? '',
      cityName: quote.cityName,
      cityId: province?.children.find(({ name }) => name.startsWith(quote.cityName))?.id,
      supplierQuantity: quoteCount(grade),
      price: n === 3 ? 0 : quote.price,
    }
  })
  const supplyInfo = grades.reduce((sum, grade) => sum + quoteCount(grade), 0)
  return { tradeName: tradeNames.length, model: grades.length, manufacturer: manufacturers.length, supplier: suppliers.length, supplyInfo, supply: supplyInfo * 45, list }
}

type Row = Listed<Pick<ProductDetail, 'supplierName' | 'linkman' | 'tradeName' | 'modelName' | 'picture' | 'productPicture'>>
/** A catalogue's first offers, each with what its home row calls otherwise. */
function catalogue<T extends Row>(all: T[], named: (row: T) => Partial<Offer>): OfferSection {
  const rows = all.filter(({ status }) => status === 0)
  return {
    supplier: new Set(rows.map(({ userId }) => userId)).size,
    supplyInfo: rows.length,
    list: rows.slice(0, 5).map(row => ({ ...row, supplierName: row.supplierName ?? '', phoneNumber: phoneOf(row.userId), ...named(row) })),
  }
}
const phoneOf = (userId: number) => suppliers.find(supplier => supplier.userId === userId)?.phoneNumber
const strength = (text = '', name: string) => Number(text.match(new RegExp(`${name}(\\d+)`))?.[1]) || 0

export const supply = (): Supply => ({
  rawMaterial: rawMaterial(),
  modified: catalogue(modifiedPlastics.rows, ({ picture, trial }) => ({ pic: picture?.[0], trial })),
  rebirth: catalogue(recycledPlastics.rows, ({ picture, trial, keyPhysical }) => ({ pic: picture?.[0], trial, impact: strength(keyPhysical, '冲击'), stretch: strength(keyPhysical, '拉伸') })),
  adjuvant: catalogue(additives.rows, ({ productPicture, trialQuantity }) => ({ pic: productPicture?.[0], trial: trialQuantity })),
  masterbatch: catalogue(masterbatches.rows, ({ productPictures, applicablePlastic, applicationArea }) => ({ pic: productPictures?.[0], applicablePlastics: namesIn(applicablePlastic), applicationAreas: namesIn(applicationArea) })),
})

/** The flagship stores that sell most of a catalogue. */
export function storesOf(rows: (Row & { price?: number | string | null })[], most = 3): FlagshipStore[] {
  const sold = (userId: number) => rows.filter(row => row.status === 0 && row.userId === userId)
  const owners = [...new Set(rows.map(({ userId }) => userId))].filter(userId => isFlagship(userId) && sold(userId).length).sort((a, b) => sold(b).length - sold(a).length)
  return owners.slice(0, most).map((userId, n) => ({
    id: userId,
    companyName: sold(userId)[0]?.supplierName ?? '',
    mainBusiness: n === 2 ? '' : [...new Set(sold(userId).map(({ tradeName }) => tradeName))].join('、'),
    logo: n === 1 ? '' : pictureOf((sold(userId)[0]?.supplierName ?? '').slice(2, 4)),
    priceInfo: sold(userId).slice(0, 3).map(({ id, tradeName = '', modelName = '', price, picture, productPicture }) => ({ id, tradeName, modelName, price, pic: (picture ?? productPicture)?.[0] })),
  }))
}

/** Some who sell a producer's grades, with what they ask for them. */
function agentsOf(quotes: (SupplierQuote & Pick<Grade, 'tradeName' | 'modelName'>)[], count: number) {
  const sellers = new Map(quotes.map(({ userId, supplierName }) => [userId, supplierName]))
  return [...sellers].slice(0, count).map(([userId, name]) => ({
    userId,
    name,
    priceInfo: quotes.filter(quote => quote.userId === userId).slice(0, 3).map(({ id, tradeName, modelName, price }) => ({ id, typeId: 0, userId, tradeName, modelName, price })),
  }))
}

export const company = (): Companies => ({
  agent: manufacturers.slice(0, 8).map(({ id, name }, m) => {
    const own = grades.filter(({ manufacturerId }) => manufacturerId === id)
    const quotes = own.flatMap(grade => spotQuotes(grade).slice(0, 12).map(quote => ({ ...namesOf(grade), ...quote })))
    return {
      manufacturerId: id,
      manufacturerName: name,
      logo: m % 4 === 3 ? '' : pictureOf(name.slice(0, 2)),
      supplier: new Set(quotes.map(({ userId }) => userId)).size,
      supplyInfo: own.reduce((sum, grade) => sum + quoteCount(grade), 0),
      list: agentsOf(quotes, 1 + m % 4),
    }
  }),
  modifiedFlagshipStore: storesOf(modifiedPlastics.rows),
  adjuvantFlagshipStore: storesOf(additives.rows),
})

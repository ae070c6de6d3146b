import type { ProductDetail } from '../src/component/product/productKinds'
import type { FlagshipStore } from '../src/component/product/flagshipStore'
import type { Companies, Producer } from '../src/pages/index/companies/companies'
import type { ServiceOverseas } from '../src/pages/index/overseas/leads'
import type { Offer, OfferSection, Supply } from '../src/pages/index/spotSupply/offerKinds'
import { namesIn } from '../src/utils/records'
import { agentOffers, agentsIn } from './agents'
import { newestInquiries } from './areas/inquiries'
import { deliveryCity, spotQuotes } from './areas/quotes'
import { additives, type Listed, masterbatches, modifiedPlastics, recycledPlastics } from './catalogue'
import { datasheetOf, indicatorsOf } from './datasheets'
import { leads } from './leads'
import { daysAgo, type Grade, gradePrice, grades, isFlagship, manufacturers, suppliers, tradeNames } from './materials'
import { pictureOf } from './pictures'
import { strengthsOf } from './recycledSheets'
import { cityNamed, regionById } from './regions'

/** Some grades of different makers, the same for every asker. */
const someGrades = (from: number, count: number) => Array.from({ length: count }, (_, at) => grades[(from + at * 13) % grades.length]!)
const namesOf = ({ tradeName, modelName, manufacturerName }: Grade) => ({ tradeName, modelName, manufacturerName })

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

function rawMaterial(): OfferSection {
  const list = someGrades(3, 6).map((grade): Offer => {
    const quotes = spotQuotes(grade)
    const quote = quotes[0]!
    const sheet = datasheetOf(grade.modelId)!
    const cityName = deliveryCity({ market: 0, grade })
    const city = cityNamed(cityName)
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
      materialBehaviors: sheet.materialBehavior.split('、'),
      applicationAreas: sheet.applicationArea.split('、'),
      indicator: indicatorsOf(sheet).join('，'),
      provinceName: regionById(city.parentId)!.name,
      cityName,
      cityId: city.id,
      supplierQuantity: quotes.length,
      price: quote.price,
    }
  })
  const all = grades.flatMap(spotQuotes)
  return {
    tradeName: tradeNames.length,
    model: grades.length,
    manufacturer: manufacturers.length,
    supplier: new Set(all.map(({ userId }) => userId)).size,
    supplyInfo: all.length,
    supply: all.reduce((sum, { quantity }) => sum + Number(quantity), 0),
    list,
  }
}

type Row = Listed<Pick<ProductDetail, 'supplierName' | 'linkman' | 'tradeName' | 'modelName' | 'picture' | 'productPicture'>>
/** The first offers of a catalogue. `named` gives the fields that have other names on the home page. */
function catalogue<T extends Row>(all: T[], named: (row: T) => Partial<Offer>): OfferSection {
  const rows = all.filter(({ status }) => status === 0)
  return {
    supplier: new Set(rows.map(({ userId }) => userId)).size,
    supplyInfo: rows.length,
    list: rows.slice(0, 5).map(row => ({ ...row, supplierName: row.supplierName ?? '', phoneNumber: phoneOf(row.userId), ...named(row) })),
  }
}
const phoneOf = (userId: number) => suppliers.find(supplier => supplier.userId === userId)?.phoneNumber

export const supply = (): Supply => ({
  rawMaterial: rawMaterial(),
  modified: catalogue(modifiedPlastics.rows, ({ picture, trial }) => ({ pic: picture?.[0], trial })),
  rebirth: catalogue(recycledPlastics.rows, offer => ({ pic: offer.picture?.[0], trial: offer.trial, ...strengthsOf(offer) })),
  adjuvant: catalogue(additives.rows, ({ productPicture, trialQuantity }) => ({ pic: productPicture?.[0], trial: trialQuantity })),
  masterbatch: catalogue(masterbatches.rows, ({ productPictures, applicablePlastic, applicationArea }) => ({ pic: productPictures?.[0], applicablePlastics: namesIn(applicablePlastic), applicationAreas: namesIn(applicationArea) })),
})

/** The flagship stores with the most offers in a catalogue. */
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

/** The producers that have agents, with the agents' quotes. */
function producers(): Producer[] {
  const all = agentOffers()
  return manufacturers.flatMap(({ id, name }, m) => {
    const own = all.filter(({ grade }) => grade.manufacturerId === id)
    const agents = agentsIn(own)
    return agents.length ? [{
      manufacturerId: id,
      manufacturerName: name,
      logo: m % 4 === 3 ? '' : pictureOf(name.slice(0, 2)),
      supplier: agents.length,
      supplyInfo: own.length,
      list: agents.slice(0, 4).map(({ agent, offers }) => ({
        userId: agent.id,
        name: agent.name,
        priceInfo: offers.slice(0, 3).map(({ grade, quote }) => ({ id: quote.id, typeId: 0, userId: agent.id, tradeName: grade.tradeName, modelName: grade.modelName, price: quote.price })),
      })),
    }] : []
  })
}

export const company = (): Companies => ({
  agent: producers(),
  modifiedFlagshipStore: storesOf(modifiedPlastics.rows),
  adjuvantFlagshipStore: storesOf(additives.rows),
})

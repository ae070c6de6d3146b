import type { Companies, FlagshipStore } from '../src/pages/index/comList/companies'
import type { ServiceOverseas } from '../src/pages/index/overseas/leads'
import type { SupplierQuote } from '../src/pages/gyList/api'
import type { Offer, OfferSection, Supply } from '../src/pages/index/spotSupply/offerKinds'
import { quoteCount, spotQuotes } from './areas/quotes'
import { daysAgo, type Grade, gradePrice, grades, manufacturers, suppliers, tradeNames } from './materials'
import { pictureOf } from './pictures'
import { provinces } from './regions'

/** Some grades of different makers, the same for every asker. */
const someGrades = (from: number, count: number) => Array.from({ length: count }, (_, at) => grades[(from + at * 13) % grades.length]!)
const namesOf = ({ tradeName, modelName, manufacturerName }: Grade) => ({ tradeName, modelName, manufacturerName })
const at = <T>(list: readonly T[], n: number) => list[n % list.length]!

const ports = ['海防港', '胡志明港', '林查班港', '巴生港', '雅加达丹戎不碌港']
const places = ['胡志明市', '平阳省', '同奈省', '海防市', '北宁省']
const goods = ['家电外壳', '食品包装膜', '汽车内饰件', '', '电动工具外壳和手柄', '管材']

export const serviceOverseas = (): ServiceOverseas => ({
  vietnamSalesRecord: someGrades(4, 5).map((grade, n) => ({
    ...namesOf(grade),
    fixtureDate: daysAgo(n),
    quantity: 25 + n * 24,
    quantityUnit: 1,
    price: gradePrice(grade, daysAgo(n)) + 350,
  })),
  inquiryPrice: someGrades(9, 7).map(({ tradeName, modelName }, n) => ({
    id: 301 + n,
    source: n % 2,
    productName: `${tradeName} ${modelName}`,
    deliveryTerms: at(['CIF', 'FOB', 'CFR'], n),
    destinationPort: at(ports, n),
    freightType: n % 3 ? 1 : 0,
    quantity: n % 3 ? 1 + n : 20 + n * 8,
    cupboardSize: at([20, 10, 30], n),
    time: daysAgo(n),
  })),
  vietnamMaterialInfo: someGrades(15, 6).map((grade, n) => ({
    ...namesOf(grade),
    id: 401 + n,
    applicationArea: at(goods, n),
    monthDemand: n === 2 ? '0吨' : `${15 + n * 10}吨`,
    provinceName: at(places, n),
    time: daysAgo(n),
  })),
})

const provinceOf = (cityName: string) => provinces.find(({ children }) => children.some(({ name }) => name.startsWith(cityName)))
const behaviours = [['高流动', '高抗冲'], ['食品接触', '透明', '耐热', '易脱模'], ['阻燃V0'], ['耐候', '抗紫外线']]
const uses = [['家电外壳', '汽车内饰'], ['食品包装', '日用品', '玩具', '医疗器械', '瓶盖'], ['连接器', '充电桩'], ['管材']]

const sellerOf = (n: number) => {
  const { userId, supplierName, linkman, phoneNumber } = at(suppliers, n * 7)
  return { supplierName, linkman, phoneNumber, sincerityGold: userId % 3 ? 0 : 20000, ifProxy: userId % 9 ? 0 : 1, rawMaterialYear: userId % 12, flagshipStore: userId % 8 ? 0 : 1 }
}

function rawMaterial(): OfferSection {
  const list = someGrades(3, 6).map((grade, n): Offer => {
    const quote = spotQuotes(grade)[0]!
    const province = provinceOf(quote.cityName)
    return {
      ...namesOf(grade),
      ...sellerOf(n),
      supplierName: quote.supplierName,
      linkman: quote.linkman,
      phoneNumber: quote.mobilePhone,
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

/** A catalogue's offers. */
const catalogue = (supplier: number, supplyInfo: number, offers: Omit<Offer, 'supplierName'>[]): OfferSection => ({
  supplier,
  supplyInfo,
  list: offers.map((offer, n) => ({ id: n + 1, pic: n === 2 ? '' : pictureOf(`${offer.typeName ?? offer.tradeName} ${offer.modelName}`), materialBehaviors: at(behaviours, n), applicationAreas: at(uses, n), trial: n % 2 ? 0 : 25, ...offer, ...sellerOf(n + supplier) })),
})

export const supply = (): Supply => ({
  rawMaterial: rawMaterial(),
  modified: catalogue(38, 412, [
    { tradeName: 'PA66', modelName: 'QH-G30', manufacturerName: '青禾新材', title: '玻纤增强 高刚性', price: 21500 },
    { tradeName: 'PP', modelName: 'RH-TD20', manufacturerName: '瑞禾工程塑料', title: '滑石粉填充 低翘曲', price: 9800 },
    { tradeName: 'PC/ABS', modelName: 'NL-FR01', manufacturerName: '南澜化学', title: '无卤阻燃 薄壁制件专用 可激光打标', price: 0 },
    { tradeName: 'PBT', modelName: 'QH-B215', manufacturerName: '青禾新材', title: '耐水解', price: 17200 },
  ]),
  rebirth: catalogue(26, 305, [
    { tradeName: 'PP', modelName: '黑色注塑级', manufacturerName: '岚禾再生', impact: 8.5, stretch: 22, price: 5600 },
    { tradeName: 'HDPE', modelName: '瓶盖料', manufacturerName: '东屿再生', impact: 0, stretch: 25, price: 6100 },
    { tradeName: 'ABS', modelName: '白色家电料', manufacturerName: '汇粒再生', impact: 14, price: 7350.5 },
  ]),
  adjuvant: catalogue(19, 158, [
    { tradeName: '抗氧剂', modelName: 'HT-1010', manufacturerName: '禾田助剂', title: '受阻酚类', price: 38.5 },
    { tradeName: '阻燃剂', modelName: 'LQ-AP422', manufacturerName: '岚青化工', title: '无卤 聚磷酸铵', price: 21 },
    { tradeName: '增韧剂', modelName: 'RL-8402', manufacturerName: '瑞岭精细化工', title: 'PA 专用', price: 0 },
  ]),
  masterbatch: catalogue(15, 96, [
    { typeName: '黑母', modelName: '2014', color: '黑色', manufacturerName: '彩禾色母', applicablePlastics: ['PP', 'PE', 'ABS', 'PS'], price: 12.8 },
    { typeName: '彩母', modelName: '5310', color: '宝蓝', manufacturerName: '青屿色母粒', colorCustomization: 1, applicablePlastics: ['PP', 'PE'], price: 28 },
  ]),
})

const store = (n: number, mainBusiness: string, products: [trade: string, model: string, price: number][]): FlagshipStore => {
  const { userId, supplierName } = at(suppliers, n * 8)
  return {
    id: userId,
    companyName: supplierName,
    mainBusiness,
    logo: n % 3 === 2 ? '' : pictureOf(supplierName.slice(2, 4)),
    priceInfo: products.map(([tradeName, modelName, price], at) => ({ id: at + 1, pic: pictureOf(`${tradeName} ${modelName}`), tradeName, modelName, price })),
  }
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
  modifiedFlagshipStore: [
    store(1, '玻纤增强 PA66、阻燃 PC/ABS、填充 PP', [['PA66', 'QH-G30', 21500], ['PC/ABS', 'NL-FR01', 0], ['PP', 'RH-TD20', 9800]]),
    store(2, '', [['PBT', 'QH-B215', 17200]]),
    store(3, '免喷涂材料、导热尼龙', [['ABS', 'RH-M01', 18600], ['PA6', 'RH-TC10', 26800]]),
  ],
  adjuvantFlagshipStore: [
    store(4, '抗氧剂、光稳定剂', [['抗氧剂', 'HT-1010', 38.5], ['光稳定剂', 'HT-770', 62], ['抗氧剂', 'HT-168', 31]]),
  ],
})

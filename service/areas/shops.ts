import { decipher } from '../../src/core/aes'
import type { About, Shop, ShopContact, ShopVideo } from '../../src/packageCommon/company/api'
import { shopKinds } from '../../src/packageCommon/company/kinds'
import type { ShopProduct } from '../../src/packageCommon/company/products'
import { additives, masterbatches, masterbatchTypes, modifiedPlastics, recycledPlastics } from '../catalogue'
import { type Company, companyById } from '../companies'
import { type Asked, fits, gateway, matching, paged, Refusal, tradeNamesOf } from '../core'
import { isVisited } from '../materials'
import { memberById } from '../members'
import { codePicture, pictureOf } from '../pictures'
import { strengthsOf } from '../recycledSheets'
import { marksOf } from '../sellers'
import { distinct } from './catalogue'
import { validCertificates } from './certificates'
import { contactOf, registered } from './company'
import { shopFilm } from './ownVideos'
import { offersOf, quotePage } from './quotes'
import { officeOf, videos } from './visits'

const { VITE_AES_SHOP_KEY = '', VITE_AES_IV = '' } = process.env
const opened = (hex: unknown) => decipher(String(hex), VITE_AES_SHOP_KEY, VITE_AES_IV)

function companyOf(id: unknown) {
  const company = companyById(id)
  if (!company) throw new Refusal(500, '该企业不存在')
  return company
}
const asked = (query: Asked) => companyOf(opened(query.param('id')))
/** The company in the form that the functions of `visits` take. */
const seenBy = ({ id, name, cityName, linkman, phoneNumber }: Company) => ({ userId: id, supplierName: name, city: cityName, linkman, linkmanId: 0, phoneNumber })
/** The company's own film, and those of the staff's visit. */
const films = (company: Company): ShopVideo[] => {
  const { fileId, ...own } = shopFilm(company.id) ?? {}
  const visit = isVisited(company.id) ? videos(seenBy(company), '探店') : []
  return [...fileId ? [{ id: fileId, ...own }] : [], ...visit].map(({ id, imageUrl = '', fileName }) => ({ id, coverPicture: imageUrl, videoName: fileName }))
}

/** A product of the shop, with the fields for its filters. `told` gives the rest. */
type Offered = Pick<ShopProduct, 'id' | 'type' | 'tradeName' | 'manufacturerName' | 'modelName'> & { tradeNameId: unknown, pageView: number, told: () => Partial<ShopProduct> }

const rawMaterials = (userId: number) => offersOf(userId).map(({ market, id, grade: { tradeName, tradeNameId, manufacturerName, modelName } }): Offered => ({
  id,
  type: market,
  tradeName,
  tradeNameId,
  manufacturerName,
  modelName,
  pageView: id % 700,
  told: () => {
    const { pics, areaName, ifFuPai, latestPortDate, deliveryTime, materialBehavior, applicationArea, price, ...details } = quotePage(market, id).details!
    return {
      ...details as Partial<ShopProduct>,
      id,
      price,
      pic: pics?.[0] ?? '',
      areaName: areaName === '请选择' ? '' : areaName,
      ifFupai: Number(ifFuPai),
      deliveryTime: market === 3 ? latestPortDate : deliveryTime,
      materialBehavior: String(materialBehavior ?? ''),
      applicationArea: String(applicationArea ?? ''),
    }
  },
}))

interface Row { id: number, userId: number, status: number, pageView?: number | string | null, tradeName?: string, tradeNameId?: unknown, manufacturerName?: string, modelName?: string, price?: unknown }
const catalogue = <T extends Row>(rows: T[], type: number, told: (row: T) => Partial<ShopProduct>) => (userId: number) => rows
  .filter(row => row.userId === userId && row.status === 0)
  .map((row): Offered => {
    const { id, tradeName, tradeNameId, manufacturerName, modelName, pageView = 0 } = row
    return { id, type, tradeName, tradeNameId, manufacturerName, modelName, pageView: Number(pageView), told: () => ({ price: Number(row.price) || 0, ...told(row) }) }
  })
const texts = ({ materialBehaviors, applicationAreas }: { materialBehaviors?: string[], applicationAreas?: string[] }) =>
  ({ materialBehavior: materialBehaviors?.join(','), applicationArea: applicationAreas?.join(',') })

/** A company's products, in the order of `shopKinds`. */
const sold = [
  rawMaterials,
  catalogue(modifiedPlastics.rows, 4, row => ({
    ...texts(row),
    pic: row.picture?.[0],
    compares: row.compareModelName ? [{ tradeName: row.tradeName, manufacturerName: row.compareManufacturerName, modelName: row.compareModelName }] : [],
  })),
  catalogue(recycledPlastics.rows, 5, row => ({ ...texts(row), pic: row.picture?.[0], ...strengthsOf(row) })),
  catalogue(additives.rows, 6, row => ({ ...texts(row), pic: row.productPicture?.[0] })),
  (userId: number) => catalogue(masterbatches.rows, 7, ({ materialBehavior, applicationArea, color, colorCustomization, productPictures }) =>
    ({ materialBehavior, applicationArea, color, colorCustomization, pic: productPictures?.[0] }))(userId)
    .map(row => ({ ...row, ...typeOf(row.id) })),
] as const
/** For masterbatches the type takes the place of the trade name. */
function typeOf(id: Offered['id']) {
  const { typeName } = masterbatches.find(id)
  return { tradeName: typeName, tradeNameId: masterbatchTypes.find(({ name }) => name === typeName)?.id }
}

const shown = ({ tradeNameId: _, pageView: __, told, ...names }: Offered): ShopProduct => ({ ...told(), ...names })

gateway.get('/flagship/homepage/m/getIndex/:id', (query): Shop => {
  const company = asked(query)
  const { id, name } = company
  const kinds = sold.map(of => of(id))
  const all = kinds.flatMap(rows => rows.slice(0, 6))
  return {
    column: Object.fromEntries(shopKinds.map(({ flag }, at) => [flag, kinds[at]!.length ? 1 : 0])),
    head: {
      companyName: name,
      companyAbbreviation: company.abbreviation,
      logo: company.logo,
      ...marksOf(id),
      ifProxy: company.agentOf ? 1 : 0,
      factoryExplorationCert: isVisited(id) && id % 8 ? 1 : 0,
      shopInspectionCert: isVisited(id) ? 1 : 0,
      mainBusiness: all.length ? `${distinct(kinds.flat().map(({ tradeName }) => tradeName)).join('、')}等产品的销售与技术服务，常备现货，可开13%增值税发票。` : '',
      registeredAddress: company.address,
    },
    popularProducts: [...all].sort((a, b) => b.pageView - a.pageView).slice(0, 6).map(shown),
    latestProducts: all.slice(0, 6).map(shown),
    video: films(company),
    titleImg: id % 5 ? pictureOf(name.slice(0, 4)) : '',
  }
})

gateway.get('/flagship/aboutUs/m/getAboutUs/:id', (query): About => {
  const company = asked(query)
  const { id, name, profile } = company
  const member = memberById(id)
  const { name: _, businessScope: __, ...known } = registered(company)
  return {
    companyProfile: profile,
    businessInfo: {
      ...known as About['businessInfo'],
      userId: id,
      companyName: name,
      businessScopes: '塑胶原料销售,改性塑料销售,塑料制品销售,货物进出口',
    },
    auth: [
      { pic: member?.certification.businessLicense || pictureOf('营业执照'), oneName: '企业资质', twoName: '营业执照' },
      ...!member && id % 2 ? [{ pic: `/gateway/portal/wuxingAuthData/file/${id}.pdf`, oneName: '授权文件', twoName: '代理授权书' }] : [],
      ...validCertificates(id),
    ],
    video: films(company),
  }
})

gateway.get('/flagship/aboutUs/m/getContactUs/:id', (query): ShopContact => {
  const company = asked(query)
  const { id, linkman, phoneNumber } = company
  const { telephone: number, email } = contactOf(id) ?? { telephone: officeOf(seenBy(company)), email: id % 2 ? `sales${id}@example.com` : '' }
  const [telephone, areaCode = ''] = number.split('-').reverse()
  return { linkman, phoneNumber, areaCode, telephone, email }
})
gateway.get('/flagship/onlineShop/getSharedQrCode/:id', query => codePicture(companyOf(query.param('id')).id))

shopKinds.forEach(({ path }, at) => {
  const found = ({ body }: Asked) => {
    const query = JSON.parse(opened(body.data) || '{}')
    return { query, rows: matching(sold[at]!(companyOf(query.userId).id), query.keyword, 'tradeName', 'manufacturerName', 'modelName') }
  }
  gateway.post(`${path}/m/getList`, (asked) => {
    const { query, rows } = found(asked)
    const page = paged(rows.filter(({ tradeNameId }) => fits(query.tradeNameId, tradeNameId)), query)
    return { ...page, records: page.records.map(shown) }
  })
  gateway.post(`${path}/m/getTradeName`, asked => tradeNamesOf(found(asked).rows))
})

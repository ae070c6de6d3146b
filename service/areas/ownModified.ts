/** A supplier's library of modified plastics, and his offers from it. */
import { createHash } from 'node:crypto'
import type { Material, MaterialName, MaterialRecord, Offer, SalesInfo, StoredSheet } from '../../src/packageGxslUser/api/library'
import type { OwnLine, SavedLine } from '../../src/packageWxb/api/ownSheets'
import { modifiedPlastics } from '../catalogue'
import { type Asked, fits, gateway, matching, paged, Refusal, tradeNamesOf } from '../core'
import { datasheets, propertiesOf } from '../datasheets'
import { additiveClasses, approvals, gradeKinds } from '../labels'
import { grades, tradeNames } from '../materials'
import { pictureOf } from '../pictures'
import { propertyClasses } from '../properties'
import { cityNamed, regionById } from '../regions'
import { sellerOf } from '../sellers'
import { byClass, measured } from '../sheetLines'
import { hasCertificate } from './certificates'

type Plastic = typeof modifiedPlastics.rows[number]

/** The supplier's own data of a plastic, besides the catalogue's. */
interface Entry {
  record: MaterialRecord
  review: { status: 0 | 1 | 2, reply: string }
  /** Undefined if it isn't on sale. With `status` 0 buyers see the offer. */
  sale?: SalesInfo & { status: number }
  sheet: StoredSheet
}
const entries = new Map<number, Entry>()

let newestLine = 0
/** Gives each line of a sheet an id, by which it can be changed. */
const storable = (sheet: ReturnType<typeof propertiesOf>) => sheet.map(({ classificationName, subclass }) => {
  const group = propertyClasses.find(({ name }) => name === classificationName)
  return {
    classificationName,
    subclass: subclass?.map((line) => {
      const property = group?.children.find(({ name }) => name === line.classificationSubclassName)?.id
      return { id: ++newestLine, ...line, classificationId: group?.id, classificationSubclassId: property, classificationName }
    }),
  }
})

/** Makes the entry for a sample plastic of the catalogue. */
function seeded(plastic: Plastic): Entry {
  const { id, tradeName = '', modelName = '' } = plastic
  // Only every third plastic belongs to a member.
  const at = Math.floor(id / 3)
  const rivals = grades.filter(grade => grade.tradeName === tradeName).slice(0, at % 4)
  const grade = gradeKinds[at % gradeKinds.length]!
  const filler = additiveClasses[at % additiveClasses.length]!
  const hasSheet = at % 3 > 0
  const city = cityNamed('苏州')
  const url = hasSheet ? pictureOf(`${modelName} 物性表`) : ''
  const refused = plastic.status === 1 && at % 2 === 1
  return {
    record: {
      id,
      produced: 0,
      tradeName,
      tradeNameId: tradeNames.find(({ name }) => name === tradeName)?.id ?? '',
      manufacturerId: 0,
      manufacturerName: plastic.manufacturerName ?? '',
      modelName,
      shape: 1,
      baseMaterial: Number(plastic.baseMaterial),
      pcr: plastic.pcr ?? 0,
      pcrPercent: plastic.pcrPercent ?? '',
      materialBehaviors: plastic.materialBehaviors ?? [],
      applicationAreas: plastic.applicationAreas ?? [],
      compareInfo: rivals.map(({ manufacturerId, manufacturerName, modelId, modelName }) =>
        ({ compareManufacturerId: manufacturerId, compareManufacturerName: manufacturerName, compareModelId: modelId, compareModelName: modelName })),
      color: plastic.color ?? '',
      grade: grade.name,
      gradeId: grade.id,
      filler: plastic.flBili ? filler.name : '',
      fillerId: plastic.flBili ? filler.id : '',
      flBili: plastic.flBili ?? '',
      productDesc: plastic.productDesc ?? '',
      packPic: [pictureOf(`${modelName} 包装`)],
      usePic: plastic.picture?.length ? plastic.picture : [pictureOf(`${modelName} 应用`)],
      productPic: [pictureOf(`${modelName} 粒子`)],
      physicalPropertyList: [],
      previewFiles: [],
      physicalPropertyPic: url,
      auth: approvals.filter(({ name }) => plastic.authentications?.some(held => held.name === name)).map(({ id, name }) => ({ url: pictureOf(name), type: id, name })),
    },
    review: { status: plastic.status === 0 ? 1 : refused ? 2 : 0, reply: refused ? '包装图片上看不清型号，请重新上传' : '' },
    sale: plastic.price === '' || plastic.price == null
      ? undefined
      : { id, price: Number(plastic.price) || 0, trial: at % 4 ? 25 : '', provinceId: city.parentId, provinceName: regionById(city.parentId)!.name, cityId: city.id, cityName: city.name, areaId: '', areaName: '', linkmanId: 2, status: 0 },
    sheet: { url, physicalPropertyDetails: hasSheet ? storable(propertiesOf(datasheets.find(sheet => sheet.tradeName === tradeName)!)) : [] },
  }
}
export function entryOf(plastic: Plastic) {
  const entry = entries.get(plastic.id) ?? seeded(plastic)
  entries.set(plastic.id, entry)
  return entry
}

/** Copies an entry into the catalogue. Buyers see it after its review, with a price while the offer is valid. */
function publish({ record, review, sale }: Entry) {
  const plastic = modifiedPlastics.find(record.id)
  const isOnSale = sale?.status === 0
  Object.assign(plastic, {
    tradeNameId: record.tradeNameId,
    tradeName: record.tradeName,
    modelName: record.modelName,
    picture: [...record.usePic, ...record.productPic],
    pcr: record.pcr,
    pcrPercent: record.pcrPercent,
    materialBehaviors: record.materialBehaviors,
    applicationAreas: record.applicationAreas,
    compareManufacturerName: record.compareInfo[0]?.compareManufacturerName,
    compareModelName: record.compareInfo[0]?.compareModelName,
    color: record.color,
    filler: record.filler,
    flBili: record.flBili,
    baseMaterial: record.baseMaterial,
    authentications: record.auth.map(({ name }) => ({ name })),
    productDesc: record.productDesc,
    status: review.status === 1 ? 0 : 1,
    price: isOnSale ? sale.price || '面议' : '',
    trial: isOnSale ? sale.trial : '',
    ...isOnSale && { ...sellerOf(plastic.userId, sale.linkmanId), provinceName: sale.provinceName, cityName: sale.cityName, areaName: sale.areaName },
  } satisfies Partial<Plastic>)
}

/** Sends an entry to its review, which takes a moment. */
function handIn(entry: Entry) {
  publish(entry)
  setTimeout(() => {
    if (entries.get(Number(entry.record.id)) !== entry) return
    entry.review = { status: 1, reply: '' }
    publish(entry)
  }, 20_000).unref()
}

const own = ({ me }: Asked) => modifiedPlastics.rows.filter(({ userId }) => userId === me.id).map(entryOf)
function ownOne(asked: Asked, id: unknown) {
  const entry = own(asked).find(({ record }) => record.id === Number(id))
  if (!entry) throw new Refusal(500, '记录不存在')
  return entry
}
function ownOffer(asked: Asked, id: unknown) {
  const entry = ownOne(asked, id)
  if (!entry.sale) throw new Refusal(500, '记录不存在')
  return { entry, sale: entry.sale }
}
const onSale = (asked: Asked) => own(asked).flatMap(entry => entry.sale ? [{ entry, sale: entry.sale }] : [])

const found = (rows: Entry[], { body }: Asked) => new Set(matching(rows.map(({ record }) => record), body.keyword, 'tradeName', 'modelName', 'manufacturerName')
  .filter(({ tradeNameId }) => fits(body.tradeNameId, tradeNameId)))
const headOf = ({ record: { id = 0, tradeName, modelName, manufacturerName, usePic }, review: { reply } }: Entry) =>
  ({ id, eId: id, tradeName, modelName, manufacturerName, usePic: usePic[0], reply })

const library = '/member/phModifiedUnify'
gateway.post(`${library}/m/getList`, (asked) => {
  const all = own(asked)
  const wanted = found(all, asked)
  const rows = all.filter(({ record, review }) => wanted.has(record) && fits(asked.body.status, review.status))
  return {
    page: paged(rows.map((entry): Material => ({
      ...headOf(entry),
      status: entry.review.status,
      physicalProperty: entry.sheet.physicalPropertyDetails?.length,
      auth: entry.record.auth,
      compareInfos: entry.record.compareInfo.map(({ compareManufacturerName, compareModelName }) => `${compareManufacturerName} ${compareModelName}`),
      materialBehaviors: entry.record.materialBehaviors,
      applicationAreas: entry.record.applicationAreas,
    })), asked.body),
    passTheAudit: rows.filter(({ review }) => review.status === 1).length,
  }
})
gateway.get(`${library}/getMemberTradeName`, asked => tradeNamesOf(own(asked).map(({ record }) => record)))
gateway.get(`${library}/m/getModelList`, asked => own(asked).map(({ record: { id = 0, tradeName, modelName, shape } }): MaterialName => ({ id, tradeName, modelName, shape })))
gateway.get(`${library}/m/getDetails/:id`, asked => ownOne(asked, asked.param('id')).record)
gateway.delete(`${library}/m/deleteBatch`, (asked) => {
  const ids = asked.body.map((id: unknown) => ownOne(asked, id).record.id)
  for (const id of ids) {
    entries.delete(id)
    modifiedPlastics.remove(id)
  }
})

const hasModel = (asked: Asked, { modelName, shape, tradeNameId, id }: MaterialRecord) => own(asked).some(({ record }) =>
  String(record.id) !== String(id) && record.modelName === modelName && record.shape === shape && String(record.tradeNameId) === String(tradeNameId))
gateway.post(`${library}/m/checkModel`, asked => !hasModel(asked, asked.body))

function refuseTwice(asked: Asked) {
  if (hasModel(asked, asked.body)) throw new Refusal(500, '该型号已存在，请重新输入新型号！')
}
function save(body: MaterialRecord, id: number) {
  const record = { ...body, id }
  const entry = { ...entries.get(id), record, review: { status: 0 as const, reply: '' }, sheet: { url: record.physicalPropertyPic, physicalPropertyDetails: storable(record.physicalPropertyList) } }
  entries.set(id, entry)
  handIn(entry)
  return id
}
gateway.post(`${library}/m/add`, (asked) => {
  refuseTwice(asked)
  const { id: userId, company } = asked.seller
  const maker = company.slice(0, 4)
  const { id } = modifiedPlastics.save({ ...sellerOf(userId), manufacturerName: maker, userId, status: 1, pageView: 0, cityName: company.slice(0, 2) } as Omit<Plastic, 'id'>)
  return save({ ...asked.body, manufacturerName: maker }, id)
})
gateway.put(`${library}/m/update`, (asked) => {
  const { id = 0 } = ownOne(asked, asked.body.id).record
  refuseTwice(asked)
  return save(asked.body, Number(id))
})

gateway.get(`${library}/m/getSalesInfo/:id`, asked => ownOne(asked, asked.param('id')).sale ?? { id: 0, linkmanId: 0 })
gateway.post(`${library}/m/editSalesInfo`, (asked) => {
  const entry = ownOne(asked, asked.body.id)
  entry.sale = { ...asked.body as SalesInfo, status: 0 }
  publish(entry)
  return entry.record.id
})

const offers = '/member/modified'
gateway.post(`${offers}/m/getList`, (asked) => {
  const all = onSale(asked)
  const wanted = found(all.map(({ entry }) => entry), asked)
  const rows = all.filter(({ entry, sale }) => wanted.has(entry.record) && fits(asked.body.status, sale.status))
  return {
    page: paged(rows.map(({ entry, sale: { price, trial, status } }): Offer =>
      ({ ...headOf(entry), phId: entry.record.id!, auditStatus: entry.review.status, status, price, trial })), asked.body),
    effectiveOffer: rows.filter(({ entry, sale }) => entry.review.status === 1 && sale.status === 0).length,
  }
})
gateway.get(`${offers}/getMemberTradeName`, asked => tradeNamesOf(onSale(asked).map(({ entry }) => entry.record)))
gateway.put(`${offers}/m/updateBatchModified`, (asked) => {
  const changes = asked.body as { id: number, price: unknown, status: number }[]
  if (changes.some(({ price }) => typeof price !== 'number' || price < 0)) throw new Refusal(500, '价格有误，请重新输入')
  for (const { id, price, status } of changes) {
    const { entry, sale } = ownOffer(asked, id)
    Object.assign(sale, { price, status })
    publish(entry)
  }
  return changes.length
})
gateway.put(`${offers}/m/updateStatus/:id/:status`, (asked) => {
  const { entry, sale } = ownOffer(asked, asked.param('id'))
  sale.status = Number(asked.param('status'))
  publish(entry)
  return entry.record.id
})
for (const path of ['deleteModified', 'deleteModified/']) {
  gateway.delete(`${offers}/${path}`, (asked) => {
    const found = asked.body.map((id: unknown) => ownOffer(asked, id).entry) as Entry[]
    for (const entry of found) {
      entry.sale = undefined
      publish(entry)
    }
    return found.length
  })
}

const sheets = '/member/physicalPropertyModifiedNewData'
gateway.get(`${sheets}/getDetails/:id`, (asked): StoredSheet & { phId?: unknown } => ({ ...ownOne(asked, asked.param('id')).sheet, phId: asked.param('id') }))
/** Reads a datasheet from a picture: the same picture always gives the same sheet. */
gateway.get(`${sheets}/uploadPhysicalPictures`, (asked) => {
  const [first = 0, second = 0] = createHash('md5').update(asked.me && asked.query('url')).digest()
  return propertiesOf(datasheets[(first * 256 + second) % datasheets.length]!)
})
gateway.post(`${sheets}/improveModifiedPhysicalData`, (asked) => {
  const { phId, url, physicalDataGroupList } = asked.body
  const { record, sheet } = ownOne(asked, phId)
  record.physicalPropertyPic = url
  Object.assign(sheet, { url, physicalPropertyDetails: storable(physicalDataGroupList) })
  return phId
})
function saveLine(asked: Asked) {
  const { id, phId, ...line } = asked.body as SavedLine
  const { sheet } = ownOne(asked, phId)
  const lines = (sheet.physicalPropertyDetails ?? []).flatMap(({ subclass }) => subclass ?? []) as OwnLine[]
  const saved = { ...measured(line), id: id || ++newestLine }
  sheet.physicalPropertyDetails = byClass(id ? lines.map(line => line.id === id ? saved : line) : [...lines, saved])
  return saved.id
}
gateway.post(`${sheets}/add`, saveLine)
gateway.put(`${sheets}/updateById`, saveLine)
gateway.get('/member/wuxingAuthData/getAuthList/2', ({ me }) => me && approvals)
gateway.get('/member/authCenterData/getGrsStatus', ({ me }) => {
  if (!hasCertificate(me, 'GRS')) throw new Refusal(10002, '发布PCR材料需要先通过GRS认证，请上传GRS证书')
  return true
})

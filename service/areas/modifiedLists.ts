import type { FrequentWords, Word } from '../../src/packageGxsl/api/words'
import type { OlderReply } from '../../src/packageGxsl/gxsjg/api'
import type { ModifiedReply } from '../../src/packageGxsl/modifiedList/api'
import { modifiedPlastics } from '../catalogue'
import { gateway, paged, servlet } from '../core'
import { distinct, finder, merged, onOffer } from './catalogue'

type Plastic = typeof modifiedPlastics.rows[number]

const bases = ['', '正牌新料', '再生塑料', '副牌料']
const baseOf = ({ baseMaterial }: Plastic) => bases[Number(baseMaterial)] ?? ''
const fillerOf = ({ filler = '' }: Plastic) => filler === '选填' ? '' : filler
const rivalOf = ({ compareManufacturerName: maker, compareModelName: model }: Plastic) => maker && model ? `${maker} ${model}` : ''
const certificatesOf = ({ authentications = [] }: Plastic) => authentications.map(({ name }) => name)
/** 0: an offer with a price, 1: only an entry of the supplier's library. */
const kindOf = ({ price }: Plastic) => price === '' || price == null ? 1 : 0

const found = (keyword: string) => onOffer(modifiedPlastics.rows, keyword, row =>
  [`${row.tradeName} ${row.modelName} ${row.title}`, row.supplierName, row.manufacturerName, row.materialBehaviors, row.applicationAreas], [])

/** True if one of the words is among those asked for, or if none is asked for. */
const anyOf = (asked: string[] | string, words: (string | undefined)[]) => !asked.length || words.some(word => word && asked.includes(word))
const flag = (asked: string, value: unknown) => asked === '' || Number(asked) === (Number(value) || 0)

gateway.post('/search/modified/m/getModifiedList', ({ sealed: asked }): ModifiedReply => {
  const all = found(asked.keyword)
  let rows = all.filter(row => (!asked.tradeName || row.tradeName === asked.tradeName)
    && anyOf(asked.applicationAreas, row.applicationAreas ?? [])
    && anyOf(asked.materialBehaviors, row.materialBehaviors ?? [])
    && anyOf(asked.comparisons, [rivalOf(row)])
    && anyOf(asked.fillers, [fillerOf(row)])
    && anyOf(asked.colors, [row.color])
    && anyOf(asked.auths, certificatesOf(row))
    && (!asked.baseMaterials || baseOf(row) === asked.baseMaterials)
    && (!asked.cityName || row.cityName === asked.cityName)
    && flag(asked.pcr, row.pcr)
    && flag(asked.flagshipStore, row.flagshipStore)
    && flag(asked.factoryEvaluation, row.factoryInspection)
    && flag(asked.type, kindOf(row)))
  if (asked.mergeSupplier === '1') rows = merged(rows)
  // The rows come the newest first.
  if (asked.dateSort === 1) rows = [...rows].sort((a, b) => Number(b.pageView) - Number(a.pageView))
  if (asked.dateSort === 2) rows = [...rows].sort((a, b) => Number(a.pageView) - Number(b.pageView))
  if (asked.dateSort === 4) rows = [...rows].reverse()
  const { records, ...page } = paged(rows, asked)
  return {
    list: {
      ...page,
      records: records.map(row => ({
        id: row.id,
        type: kindOf(row),
        top: row.id % 17 === 1 ? 1 : 0,
        pic: row.picture?.[0],
        tradeName: row.tradeName,
        modelName: row.modelName,
        title: row.title,
        pcr: row.pcr,
        pcrPercent: row.pcrPercent ?? '',
        price: row.price ?? '',
        materialBehaviors: row.materialBehaviors,
        applicationAreas: row.applicationAreas,
        supplierName: row.supplierName,
        manufacturerName: row.manufacturerName,
        flagshipStore: row.flagshipStore,
        factoryEvaluation: row.factoryInspection,
      })),
    },
    tradeNames: distinct(all.map(row => row.tradeName)),
    applicationAreas: distinct(all.flatMap(row => row.applicationAreas)),
    materialBehaviors: distinct(all.flatMap(row => row.materialBehaviors)),
    compares: distinct(all.map(rivalOf)),
    fillers: distinct(all.map(fillerOf)),
    colors: distinct(all.map(row => row.color)),
    cityNames: distinct(all.map(row => row.cityName)),
    auths: distinct(all.flatMap(certificatesOf)),
  }
})

/** Counts the listings for each word, the most frequent first. */
function counted(wordsOf: (row: Plastic) => (string | undefined)[]) {
  const words = found('').flatMap(wordsOf)
  return distinct(words).map(name => ({ name, count: words.filter(word => word === name).length })).sort((a, b) => b.count - a.count)
}
const tradeNames = () => counted(row => [row.tradeName])
const uses = () => counted(row => row.applicationAreas ?? [])
const features = () => counted(row => row.materialBehaviors ?? [])

servlet(731, (): FrequentWords => {
  const [pm, cply, tx] = [tradeNames(), uses(), features()]
  return { pm_num: pm.length, cply_num: cply.length, tx_num: tx.length, pm_list: pm.slice(0, 8), cply_list: cply.slice(0, 8), tx_list: tx.slice(0, 8) }
})
servlet(701, () => tradeNames().map(({ name }) => ({ pm_name: name })))
gateway.get('/core/gxCply/menu', (): Word[] => uses())
gateway.get('/core/gxTxuse/menu', (): Word[] => features())

const rivalWithSlash = ({ compareManufacturerName: maker, compareModelName: model }: Plastic) => maker && model ? `${maker}/${model}` : ''
// Not by `gateway.post`: the replies for later pages have the total beside `data`.
gateway.app.post('/search/gx/list', async (context) => {
  const asked = await context.req.parseBody() as Record<string, string>
  const priced = found(asked.key ?? '').filter(row => kindOf(row) === 0)
  const fitting = finder(priced, { ...asked, keyword: '' }, () => [], {
    tradeName: (row, name) => row.tradeName === name,
    comparison: (row, name) => rivalWithSlash(row) === name,
    property: (row, name) => row.materialBehaviors!.includes(name),
    productField: (row, name) => row.applicationAreas!.includes(name),
  })
  const rows = fitting()
  const gxPriceVOS = paged(rows, asked).records.map(row => ({
    id: row.id,
    pic: row.picture?.[0],
    pmName: row.tradeName,
    zzName: row.manufacturerName,
    xhName: row.modelName,
    ylZzName: row.compareManufacturerName,
    ylXhName: row.compareModelName,
    basematerial: row.baseMaterial ?? '',
    djName: row.flBili ? '增强级' : '注塑级',
    txDesc: row.materialBehaviors?.join('、'),
    anliDesc: row.applicationAreas?.join('、'),
    price: row.price ?? '',
  }))
  const data: OlderReply = {
    total: rows.length,
    records: rows.length
      ? [{
          gxPriceVOS,
          tradeNames: distinct(fitting('tradeName').map(row => row.tradeName)),
          rawMaterials: distinct(fitting('comparison').map(rivalWithSlash)),
          properties: distinct(fitting('property').flatMap(row => row.materialBehaviors)),
          productFields: distinct(fitting('productField').flatMap(row => row.applicationAreas)),
        }]
      : [],
  }
  return context.json({ code: 200, msg: '操作成功', data, ...Number(asked.currentPage) > 1 && { num: rows.length } })
})

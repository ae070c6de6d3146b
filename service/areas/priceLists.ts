import { type Asked, fits, gateway, paged, saysAll } from '../core'
import { grades, today, yesterday } from '../materials'
import { exFactory, exFactoryPrice, international, monomers, termsOf, type WorldPrice, worldPrice } from '../prices'
import { reference } from './market'

const root = '/portal/industryData'

interface Graded { tradeName: string, manufacturerName: string, modelName: string }
interface GradeQuestion { keyword?: string, tradeName?: string, manufacturerName?: string }

const asked = <T extends Graded>(rows: T[], { keyword, tradeName, manufacturerName }: GradeQuestion) => rows.filter(row =>
  saysAll(`${row.tradeName} ${row.modelName} ${row.manufacturerName}`, keyword)
  && fits(tradeName, row.tradeName)
  && fits(manufacturerName, row.manufacturerName))

const different = <T>(values: T[]) => [...new Set(values)]

/** The options of both filters. Each ignores its own choice, so that others can be chosen. */
const offered = (rows: Graded[], question: GradeQuestion) => ({
  tradeNames: different(asked(rows, { ...question, tradeName: '' }).map(row => row.tradeName)),
  manufacturerNames: different(asked(rows, { ...question, manufacturerName: '' }).map(row => row.manufacturerName)),
})

gateway.post('/search/referencePrice/m/getReferencePriceList', ({ body }) => {
  const { tradeNames: tradeName, manufacturerNames: manufacturerName } = offered(grades, body)
  const { records, ...page } = paged(asked(grades, body), body)
  return { page: { ...page, records: records.map(reference) }, dateTime: `${today()} 09:30:00`, tradeName, manufacturerName }
})

const atTheGate = exFactory.map(product => ({ ...product.grade, product }))

gateway.post(`${root}/exFactory/m/getList`, ({ body }) => {
  const { records, ...page } = paged(asked(atTheGate, body), body)
  return {
    ...page,
    ...offered(atTheGate, body),
    records: records.map(({ tradeName, modelName, manufacturerName, product }) => {
      const price = exFactoryPrice(product, today())
      return { id: product.eid, tradeName, modelName, manufacturerName, areas: product.areas, price, priceChange: price - exFactoryPrice(product, yesterday()), unit: '元/吨', dateTime: today() }
    }),
  }
})
gateway.post(`${root}/exFactory/m/getParameter`, ({ body }) => offered(atTheGate, body))

/** The delivery terms, with the ids of the monomers' list. */
const deliveries = different(monomers.map(termsOf)).map((name, at) => ({ id: 601 + at, name }))

const priced = (price: WorldPrice) => {
  const [now, before] = [worldPrice(price, today()), worldPrice(price, yesterday())]
  return { id: price.eid, tradeName: price.product.name, price: now, yesterdayPrice: before, amountOfIncrease: now - before, unit: '美元/吨', dateTime: today() }
}
const listed = <T extends object>(rows: WorldPrice[], body: Asked['body'], more: (price: WorldPrice) => T) => {
  const { records, ...page } = paged(rows, body)
  return { page: { ...page, records: records.map(price => ({ ...priced(price), ...more(price) })) }, dateTime: today() }
}

gateway.post(`${root}/internationalPrice/m/getList`, ({ body }) => listed(
  international.filter(price => fits(body.tradeNameId, price.product.id) && fits(body.standardId, price.standard?.id) && fits(body.tradeType, termsOf(price))),
  body,
  ({ standard, tradeType, market }) => ({ standard: standard?.name, tradeType, market }),
))
gateway.post(`${root}/internationalPrice/getParameter`, ({ body }) => {
  const ofProduct = international.filter(({ product }) => fits(body.tradeNameId, product.id))
  return {
    tradeNames: different(international.map(({ product }) => product)),
    standards: different(ofProduct.map(({ standard }) => standard)),
    tradeTypes: different(ofProduct.filter(({ standard }) => fits(body.standardId, standard?.id)).map(termsOf)).map(name => ({ name })),
  }
})

gateway.post(`${root}/dantiPrice/m/getList`, ({ body }) => {
  const terms = deliveries.find(({ id }) => id === body.tradeTypeId)?.name
  return listed(monomers.filter(price => fits(body.tradeNameId, price.product.id) && fits(terms, termsOf(price))), body, price => ({ tradeType: termsOf(price) }))
})
gateway.post(`${root}/dantiPrice/m/getParameter`, ({ body }) => ({
  tradeNames: different(monomers.map(({ product }) => product)),
  tradeTypes: deliveries.filter(({ name }) => monomers.some(price => fits(body.tradeNameId, price.product.id) && termsOf(price) === name)),
}))

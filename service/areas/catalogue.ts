import type { ModifiedPage } from '../../src/packageGxsl/detail/api'
import type { Additive, Masterbatch, Related } from '../../src/packageSlzj/api/details'
import type { RecycledPlastic } from '../../src/packageZs/zsdetail/api'
import { additives, masterbatches, modifiedPlastics, recycledPlastics } from '../catalogue'
import { type Asked, gateway, servlet } from '../core'
import { datasheets, propertiesOf } from '../datasheets'

/** The property sheet of a grade of the same plastic stands in for the listing's own. */
const sheetOf = (tradeName?: string) => {
  const sheet = datasheets.find(sheet => sheet.tradeName === tradeName)
  return sheet ? propertiesOf(sheet) : []
}
const certificates = (name = '') => [{ id: 1, name: `${name} RoHS 检测报告`, url: '' }]
const shown = <T extends { id: number }>(row: T) => ({ ...row, eid: row.id })

for (const path of ['getModifiedDetails', 'getPhModifiedDetails']) {
  gateway.get(`/portal/modified/m/${path}/:id`, (asked): ModifiedPage => {
    const plastic = modifiedPlastics.find(asked.param('id'))
    const price = path === 'getPhModifiedDetails' ? '' : plastic.price
    return { id: plastic.id, details: { ...shown(plastic), price }, physicalProperty: sheetOf(plastic.tradeName), auth: plastic.id % 3 ? certificates(plastic.modelName) : [] }
  })
}
servlet(725, () => [])

const recycled = (asked: Asked) => recycledPlastics.find(asked.param('id'))
gateway.get('/portal/gxtjPrice/getRebirthDetailsApp/:id', (asked): RecycledPlastic => shown(recycled(asked)))
gateway.get('/portal/physicalProperty/rebirthData/getDetails/:id', asked => sheetOf(recycled(asked).tradeName))

gateway.get('/portal/adjuvant/getAdjuvantDetailsApp/:id', (asked): Additive => shown(additives.find(asked.param('id'))))

gateway.get('/portal/masterbatch/m/getDetails/:id', (asked): Masterbatch => {
  const masterbatch = masterbatches.find(asked.param('id'))
  const otherRecommendations = masterbatches.rows
    .filter(({ id, typeName }) => id !== masterbatch.id && typeName === masterbatch.typeName)
    .slice(0, 3)
    .map((row): Related => ({ ...row, adjuvantType: 0, productPicture: row.productPictures?.[0] }))
  return { ...shown(masterbatch), otherRecommendations }
})

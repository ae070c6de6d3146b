import { gateway, matching, paged, servlet, signedIn } from '../core'
import * as labels from '../labels'
import { grades, manufacturers, type Named, tradeNames } from '../materials'
import { propertyClasses } from '../properties'
import { provinces, regionsBelow } from '../regions'

const below = (tree: { id: number, name: string, children: Named[] }[], id: unknown) =>
  Number(id) ? tree.find(entry => entry.id === Number(id))?.children ?? [] : labels.namesOf(tree)

const producersOf = (tradeName: unknown) => {
  const made = new Set(grades.filter(grade => grade.tradeNameId === Number(tradeName)).map(grade => grade.manufacturerId))
  return manufacturers.filter(({ id }) => made.has(id))
}
const modelsOf = (tradeName: unknown, producer: unknown) => grades
  .filter(grade => grade.tradeNameId === Number(tradeName) && grade.manufacturerId === Number(producer))
  .map(({ modelId, modelName }) => ({ id: modelId, name: modelName }))

gateway.get('/member/chinaPrice/getMemberTradeName', ({ me }) => me && tradeNames)
gateway.get('/core/tradeFactory/getManufacturerList', () => manufacturers)
gateway.get('/member/xhDj/getGradeList', ({ me }) => me && labels.gradeKinds)
gateway.get('/core/xhDj/getGradeList', () => labels.gradeKinds)
gateway.get('/core/phProcessingMethod/getProcessMethodList', () => labels.processingMethods)
gateway.get('/portal/wuxingAuthType/getList', () => labels.approvals)

gateway.get('/core/tradeProduct/selectProductAll', () => tradeNames)
gateway.get('/core/tradeFactoryProduct/getManufacturerList/:tradeName', asked => producersOf(asked.param('tradeName')))
gateway.get('/core/tradeFactoryProduct/getModelList/:tradeName/:producer', asked => modelsOf(asked.param('tradeName'), asked.param('producer')))
gateway.get('/core/address/getAddress', () => provinces)
gateway.get('/core/address/selectByParentId/:id', asked => regionsBelow(Number(asked.param('id'))))
gateway.get('/admin/authCenterType/getAuthCenterTypeList/:id', asked => below(labels.certificationClasses, asked.param('id')))
gateway.get('/portal/physicalProperty/classification/getListByParentId/:id', asked => below(propertyClasses, asked.param('id')))
gateway.get('/member/physicalPropertyClassification/getListByParentId/:id', asked => asked.me && below(propertyClasses, asked.param('id')))

gateway.get('/portal/adjuvant/getAdjuvantTypeListAll', () => labels.additiveClasses)
gateway.get('/portal/adjuvant/getManufacturerList/:class', asked => labels.additiveProducersOf(Number(asked.param('class'))))
gateway.get('/portal/adjuvant/getModelList/:class', asked => labels.additiveModelsOf(Number(asked.param('class'))))
gateway.get('/member/masterbatch/getOtherManufacturer', ({ me }) => me && labels.masterbatchMakers)
gateway.get('/member/masterbatch/getModel', (asked) => {
  const maker = Number(asked.query('manufacturerId'))
  return asked.me && labels.masterbatchMakers.some(({ id }) => id === maker) ? labels.masterbatchModelsOf(maker) : []
})

gateway.post('/member/phTxLabel/getTxLabel', asked => asked.me && paged(labels.materialFeatures, asked.body))
gateway.post('/member/phYtLabel/getYtLabel', asked => asked.me && paged(labels.applications, asked.body))
gateway.get('/member/masterbatch/getMasterbatchApplicablePlastic', ({ me }) => me && labels.masterbatchPlastics)
gateway.get('/member/xhColor/getList', ({ me }) => me && labels.colours)

gateway.post('/member/physicalPropertyTestMethods/getList', asked => asked.me && paged(matching(labels.testMethods, asked.body.keyword, 'name', 'desc'), asked.body))
gateway.post('/member/physicalPropertyUnit/getList', asked => asked.me && paged(matching(labels.testUnits, asked.body.keyword, 'name'), asked.body))

servlet(102, ({ pm_id }) => producersOf(pm_id))
servlet(103, ({ pm_id, zz_id }) => modelsOf(pm_id, zz_id))
servlet(104, ({ addr_id }) => regionsBelow(Number(addr_id)))
servlet(155, () => labels.namesOf(labels.companyTypes))
servlet(156, ({ typeid }) => below(labels.companyTypes, typeid))
servlet(2004, () => labels.gradeKinds)
for (const type of [714, 948]) servlet(type, ({ pm_id }, member) => signedIn(member) && producersOf(pm_id))
for (const type of [723, 949]) servlet(type, ({ pm_id, zz_id }, member) => signedIn(member) && modelsOf(pm_id, zz_id))

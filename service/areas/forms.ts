import type { AppliedGrade } from '../../src/packagePublic/api'
import { type Asked, gateway, paged, Refusal, resource } from '../core'
import { daysAgo, manufacturers, tradeNames } from '../materials'
import type { Member } from '../members'
import { pictureOf } from '../pictures'
import { cityNamed, regionById } from '../regions'

const named = (...names: string[]) => names.map((name, at) => ({ id: at + 1, name }))

const gradeClasses = named('通用级', '注塑级', '挤出级', '吹塑级', '薄膜级', '纤维级', '阻燃级', '增强级', '食品级', '医用级', '耐候级', '电镀级')
gateway.get('/member/chinaPrice/getMemberTradeName', ({ me }) => me && tradeNames)
gateway.get('/core/tradeFactory/getManufacturerList', () => manufacturers)
gateway.get('/member/xhDj/getGradeList', ({ me }) => me && gradeClasses)
gateway.get('/core/xhDj/getGradeList', () => gradeClasses)
gateway.get('/core/phProcessingMethod/getProcessMethodList', () => named('注塑成型', '挤出成型', '吹塑成型', '吸塑成型', '压延成型', '流延成型', '发泡成型', '3D打印'))
gateway.get('/portal/wuxingAuthType/getList', () => named('UL', 'FDA', 'RoHS', 'REACH', '食品接触', '医用', '饮用水', '汽车行业'))

/** The company's place is in its name; 余姚 belongs to 宁波. */
function companyOf({ company, status }: Member) {
  const city = cityNamed(company.slice(0, 2)) ?? cityNamed('宁波')
  const province = regionById(city.parentId)!
  const area = city.children[0]
  return {
    companyName: company,
    status: Number(status),
    provinceName: province.name,
    provinceId: province.id,
    cityName: city.name,
    cityId: city.id,
    areaName: area?.name ?? '',
    areaId: area?.id ?? '',
  }
}
gateway.get('/member/merchant/m/getCompanyInfo', ({ me }) => ({ baseInfo: companyOf(me) }))

gateway.get('/member/vietnam/vietnamPrice/getPriceExchange', ({ me }) => me && { priceAmerica: 7.12 })

type Applied = AppliedGrade & { memberId: number }

const answers = [
  '您申请的型号已收录，欢迎发布报价。',
  '很抱歉，包装图片不清晰，无法辨认型号，请重新拍摄后再次提交申请。为便于审核，请将包装袋平铺，在光线充足处拍摄，并保证品名、型号、制造商的字样完整。',
  '正在审核中',
]
const earlier = Array.from({ length: 23 }, (_, at): Applied => ({
  id: at + 1,
  memberId: 102,
  pics: at % 5 === 3 ? [] : [pictureOf(`${tradeNames[at]!.name} 包装`)],
  content: `品名：${tradeNames[at]!.name}，制造商：${manufacturers[at % manufacturers.length]!.name}，型号：LH${700 + at * 3}，等级：${gradeClasses[at % gradeClasses.length]!.name}`,
  applyTime: `${daysAgo(3 + at * 9)} 10:${10 + at}`,
  status: at === 0 ? 0 : 1,
  answer: at === 0 ? answers[2]! : answers[at % 2]!,
}))
const applications = resource<Applied>(earlier)

const root = '/member/leaguerBjph/m'
const own = ({ me }: Asked) => applications.rows.filter(({ memberId }) => memberId === me.id)

gateway.post(`${root}/applicationModel`, ({ me, body }) => {
  if (!body.tradeNameId || !body.manufacturerId || !body.modelName || !body.modelPic?.length || !body.frontPic?.length) throw new Refusal(500, '申请资料不完整')
  const { id } = applications.save({
    memberId: me.id,
    pics: [...body.modelPic, ...body.frontPic],
    content: `品名：${body.tradeName}，制造商：${body.manufacturerName}，型号：${body.modelName}，等级：${body.grade}`,
    applyTime: new Date().toLocaleString('sv').slice(0, 16),
    status: 0,
    answer: answers[2]!,
  })
  return id
})
gateway.post(`${root}/getMemberApplicationList`, asked => paged(own(asked), asked.body))
gateway.delete(`${root}/delete/:id`, (asked) => {
  const application = own(asked).find(({ id }) => id === Number(asked.param('id')))
  if (!application) throw new Refusal(500, '申请记录不存在')
  applications.remove(application.id)
})

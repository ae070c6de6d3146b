import type { AppliedGrade } from '../../src/packagePublic/api/gradeApplications'
import { type Asked, gateway, paged, Refusal, resource } from '../core'
import { gradeKinds } from '../labels'
import { daysAgo, manufacturers, tradeNames } from '../materials'
import { pictureOf } from '../pictures'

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
  content: `品名：${tradeNames[at]!.name}，制造商：${manufacturers[at % manufacturers.length]!.name}，型号：LH${700 + at * 3}，等级：${gradeKinds[at % gradeKinds.length]!.name}`,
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

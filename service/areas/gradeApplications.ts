import type { AppliedGrade, GradeApplication } from '../../src/packagePublic/api/gradeApplications'
import { type Asked, gateway, paged, Refusal, resource } from '../core'
import { datasheets, takeUp } from '../datasheets'
import { daysAgo, timeText, tradeNames } from '../materials'
import type { Member } from '../members'
import { pictureOf } from '../pictures'
import { isReadable } from '../storage'
import { notify } from './notices'

type Applied = AppliedGrade & { memberId: number }

const answers = [
  '您申请的型号已收录，欢迎发布报价。',
  '很抱歉，包装图片不清晰，无法辨认型号，请重新拍摄后再次提交申请。为便于审核，请将包装袋平铺，在光线充足处拍摄，并保证品名、型号、制造商的字样完整。',
  '正在审核中',
]
const contentOf = ({ tradeName, manufacturerName, modelName, grade }: Pick<GradeApplication, 'tradeName' | 'manufacturerName' | 'modelName' | 'grade'>) =>
  `品名：${tradeName}，制造商：${manufacturerName}，型号：${modelName}，等级：${grade}`
/** Earlier applications. Accepted ones name a grade that is in the lists. */
const earlier = tradeNames.slice(0, 23).map(({ id, name }, at): Applied => {
  const sheet = datasheets.find(({ tradeNameId }) => tradeNameId === id)!
  const isTakenUp = at > 0 && at % 2 === 0
  return {
    id: at + 1,
    memberId: 102,
    pics: at % 5 === 3 ? [] : [pictureOf(`${name} 包装`)],
    content: contentOf(isTakenUp ? sheet : { ...sheet, modelName: `LH${700 + at * 3}` }),
    applyTime: `${daysAgo(3 + at * 9)} 10:${10 + at}`,
    status: at === 0 ? 0 : 1,
    answer: at === 0 ? answers[2]! : answers[at % 2]!,
  }
})
const applications = resource<Applied>(earlier)

const root = '/member/leaguerBjph/m'
function decide(member: Member, { tradeNameId, tradeName, manufacturerId, manufacturerName, modelName, grade, modelPic }: GradeApplication, applied: Applied) {
  const isTakenUp = modelPic.every(isReadable)
  Object.assign(applied, { status: 1, answer: answers[isTakenUp ? 0 : 1] })
  if (isTakenUp) takeUp({ tradeNameId: Number(tradeNameId), tradeName, manufacturerId: Number(manufacturerId), manufacturerName, modelName }, grade)
  notify(member, { title: '型号申请已处理', contentIntro: `${tradeName} ${modelName}：${applied.answer}`, wxUrl: '/packagePublic/applyModelList/index' })
}

const own = ({ me }: Asked) => applications.rows.filter(({ memberId }) => memberId === me.id)

gateway.post(`${root}/applicationModel`, ({ me, body }) => {
  if (!body.tradeNameId || !body.manufacturerId || !body.modelName || !body.modelPic?.length || !body.frontPic?.length) throw new Refusal(500, '申请资料不完整')
  const applied = applications.save({
    memberId: me.id,
    pics: [...body.modelPic, ...body.frontPic],
    content: contentOf(body),
    applyTime: timeText().slice(0, 16),
    status: 0,
    answer: answers[2]!,
  })
  setTimeout(() => decide(me, body, applied), 10_000).unref()
  return applied.id
})
gateway.post(`${root}/getMemberApplicationList`, asked => paged(own(asked), asked.body))
gateway.delete(`${root}/delete/:id`, (asked) => {
  const application = own(asked).find(({ id }) => id === Number(asked.param('id')))
  if (!application) throw new Refusal(500, '申请记录不存在')
  applications.remove(application.id)
})

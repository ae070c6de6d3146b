import type { FactoryReport, Registration, StoreReport, VisitFile, VisitVideo } from '../../src/pages/tdPage/api'
import { type Asked, gateway } from '../core'
import { daysAgo, isVisited, suppliers } from '../materials'
import { pictureOf } from '../pictures'

const visited = (asked: Asked) => suppliers.find(({ userId }) => userId === Number(asked.param('uid')) && isVisited(userId))
type Company = typeof suppliers[number]

const masked = (phone: string) => `${phone.slice(0, -8)}****${phone.slice(-4)}`
export const officeOf = ({ userId }: Company) => `0769-8${String(userId * 37).slice(-3)}${userId}`
const addressOf = ({ city, userId }: Company) => `${city.replace(/市$/, '')}市塑料城${userId % 9 + 1}栋${userId % 30 + 101}号`

export const registration = (company: Company): Registration => {
  const { userId, supplierName, linkman } = company
  const code = `9144${userId}MA5${userId}XK${userId % 10}`
  return {
    thirdPartyCertification: userId % 8 ? 1 : 0,
    name: supplierName,
    legalPerson: linkman,
    industryInvolved: '批发业',
    businessTerm: '2012-05-08 至 长期',
    unifySocialCreditCodes: code,
    taxpayerId: code,
    registrationNumber: '',
    organizationCode: code.slice(8, 17),
    businessType: '有限责任公司',
    managementStatus: '存续',
    establishmentTime: '2012-05-08',
    registeredCapital: `${userId % 9 + 1}00万元人民币`,
    approvalTime: '2023-11-20',
    contributorsIn: userId % 40 + 5,
    registeredAddress: addressOf(company),
    businessScope: '销售：塑胶原料、改性塑料、塑料制品；货物进出口。',
  }
}

export const videos = ({ userId }: Company, word: string): VisitVideo[] => ['外景与仓库', '办公与样品间'].slice(0, userId % 8 ? 1 : 2)
  .map((name, at) => ({ id: userId * 10 + at, imageUrl: pictureOf(name), fileName: `${word}：${name}`, occurDate: daysAgo(200) }))
const pictures = (...names: string[]): VisitFile[] => names.map(twoName => ({ pic: pictureOf(twoName), twoName }))
const documents = ({ userId }: Company): VisitFile[] => [...pictures('营业执照'), { pic: `/gateway/portal/wuxingAuthData/file/${userId}.pdf`, twoName: '代理授权书' }]

gateway.get('/portal/validStore/getValidStoreData/:uid', (asked): StoreReport | null => {
  const company = visited(asked)
  if (!company) return null
  const { userId, supplierName, linkman, phoneNumber } = company
  return {
    userVO: {
      companyName: supplierName,
      linkMan: linkman,
      address: addressOf(company),
      telephone: masked(officeOf(company)),
      mobilePhone: masked(phoneNumber),
      ifRawMaterial: 1,
      bjYear: userId % 12,
      ifAgent: userId % 9 ? 0 : 1,
      agentYear: 2,
    },
    tencentVideos: videos(company, '探店'),
    companyLiveAction: pictures('公司门头', '仓库', '样品间'),
    companyClueVO: registration(company),
    authCenterDataCompanyVOS: documents(company),
  }
})

gateway.get('/portal/validStore/getUserContactInformation/:uid', (asked) => {
  const company = asked.me && visited(asked)
  return company ? { telephone: officeOf(company), mobilePhone: company.phoneNumber } : null
})

gateway.get('/portal/validFactory/getValidFactoryEnterpriseInfo/:uid', (asked): FactoryReport | null => {
  const company = visited(asked)
  if (!company) return null
  const { userId, linkman, phoneNumber } = company
  return {
    tencentVideoVOS: videos(company, '探厂'),
    companyLiveAction: pictures('厂区大门', '挤出车间', '实验室'),
    companyClueVO: registration(company),
    authCenterDataCompanyVOS: documents(company),
    adminUserListMsgVO: { nickName: linkman, address: addressOf(company), tel: officeOf(company), mTel: phoneNumber },
    leaguerLoginNamesVO: { ifQjd: userId % 8 ? 0 : 1, qjdYear: 3, ifModified: 1, modifiedYear: userId % 6 },
  }
})

gateway.post('/portal/validFactory/applyValidFactory', ({ body }) => body.name && body.linkman && body.tel ? '提交成功' : null)

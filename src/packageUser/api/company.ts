import { placeOf } from '@/component/form/deliveryPlace'
import { Failure } from '@/core/failure'
import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { memberServlet } from '@/core/servlet'

type Told = string | number | null

/** The details that a company gives of itself. Any may be missing; those that a page doesn't know are sent back unchanged. */
export interface BaseInfo extends Partial<Record<keyof ReturnType<typeof placeOf>, Told>> {
  /** 1: approved. */
  status?: Told
  companyName?: string | null
  companyAbbreviation?: string | null
  companyTypeOne?: string | null
  companyTypeOneId?: Told
  companyTypeOnTwo?: string | null
  companyTypeOnTwoId?: Told
  addr?: string | null
  numberOfEmployees?: Told
  officeAarea?: Told
  /** 0: the company owns its premises, 1: it rents them. */
  ifLease?: Told
  productionLine?: Told
  officialWebsite?: string | null
  companyLogo?: string | null
  companySignature?: string | null
  /** HTML */
  companyProfile?: string | null
  businessLicense?: string | null
}

/** The company's entry in the business register. */
export type BusinessInfo = Partial<Record<
  'legalPerson' | 'registrationNumber' | 'registeredCapital' | 'registeredCapitalUnit' | 'establishmentTime' | 'managementStatus' | 'industryInvolved'
  | 'managementStartTime' | 'managementEndtime' | 'registeredAddress' | 'businessScope',
  Told
>>

export interface Company { baseInfo?: BaseInfo | null, businessInfo?: BusinessInfo | null }

/** The person who runs the company's trade in the app: the member himself. */
export interface Manager {
  linkman: string | null
  /** 1: his identity is verified. */
  certification: number | null
  phoneNumber: string | null
  telephone: string | null
  email: string | null
  qq: string | null
  /** 1: can log in by WeChat. */
  wechat: number | null
  department: string | null
  position: string | null
  signature: string | null
  personalProfile: string | null
  /** 0 male, 1 female. */
  sex: number | null
}

export interface Certificate {
  id: number
  pic: string
  oneName: string
  twoName: string
  /** 1 valid, 2 rejected, 3 not to be listed; else under review. */
  status: number | string
  /** Why it was rejected. */
  reply?: string | null
}

const merchant = '/member/merchant/m'

async function done(reply: Promise<unknown>, failed: string) {
  if (!await reply) throw new Failure(failed)
}

export const getCompany = async () => await gateway.get<Company | null>(`${merchant}/getCompanyInfo`) ?? {}
export const saveCompany = (company: BaseInfo & { id?: number }) => done(gateway.put(`${merchant}/updateBaseInfo`, company), '保存失败')

export const getManager = async () => await gateway.get<Partial<Manager> | null>(`${merchant}/getEcManagerInfo`) ?? {}
export const saveManager = ({ department, email, linkman, personalProfile, position, qq, sex, signature, telephone }: Manager) =>
  done(gateway.post(`${merchant}/updateEcManagerInfo`, { department, email, linkman, personalProfile, position, qq, sex, signature, telephone }), '保存失败')

export async function getCertificates() {
  const reply = await gateway.post<{ records?: Certificate[] | null } | null>('/member/authCenterData/m/getList', { currentPage: 1, keyword: '', oneId: 0, size: 100, twoId: 0 })
  return (reply?.records ?? []).filter(({ status }) => Number(status) !== 3)
}
export const deleteCertificate = (id: number) => memberServlet(162, { id })

export const unbindWeChat = () => done(gateway.put('/member/leaguer/m/deblockingWeChat', {}), '解绑失败')
/** A picture to scan with WeChat. With its `token`, `isWeChatBound` tells whether it was scanned. */
export const getWeChatCode = () => gateway.get<{ qrcodeUrl: string, token: string } | null>('/user/wechat/m/getQrCode')
export const isWeChatBound = (token: string) => gateway.get<unknown>(pathTo`/user/wechat/m/bindWeChat/${token}`)

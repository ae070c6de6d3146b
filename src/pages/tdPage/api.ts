import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'

type Id = number | string
type Text = string | number | null

export interface VisitVideo { id: Id, imageUrl: string, fileName: string, occurDate: string }
export interface VisitFile { pic: string, twoName: string }

/** A company's entry in the business register. */
export type Registration = Partial<Record<
  'name' | 'legalPerson' | 'industryInvolved' | 'businessTerm' | 'unifySocialCreditCodes' | 'taxpayerId' | 'registrationNumber' | 'organizationCode'
  | 'businessType' | 'managementStatus' | 'establishmentTime' | 'registeredCapital' | 'approvalTime' | 'contributorsIn' | 'registeredAddress' | 'businessScope',
  Text
>> & { /** 0: not certified by others. */ thirdPartyCertification?: number }

export interface Phones { telephone?: string, mobilePhone?: string }

interface Common {
  companyClueVO?: Registration | null
  companyLiveAction?: VisitFile[] | null
  authCenterDataCompanyVOS?: VisitFile[] | null
}
/** The report on a visit to a store of raw materials. */
export interface StoreReport extends Common {
  userVO?: Phones & {
    companyName?: string
    linkMan?: string
    address?: string
    /** A recommended supplier, and for how many years. */
    ifRawMaterial?: number
    bjYear?: number
    ifAgent?: number
    agentYear?: number
  } | null
  tencentVideos?: VisitVideo[] | null
}
/** The report on a visit to a producer of modified plastics. */
export interface FactoryReport extends Common {
  tencentVideoVOS?: VisitVideo[] | null
  adminUserListMsgVO?: { nickName?: string, address?: string, tel?: string, mTel?: string } | null
  leaguerLoginNamesVO?: { ifQjd?: number, qjdYear?: number, ifModified?: number, modifiedYear?: number } | null
}

export const getStoreReport = (uid: string) => gateway.get<StoreReport | null>(pathTo`/portal/validStore/getValidStoreData/${uid}`)
export const getFactoryReport = (uid: string) =>
  gateway.get<FactoryReport | null>(pathTo`/portal/validFactory/getValidFactoryEnterpriseInfo/${uid}`)
export const getPhones = (uid: string) => gateway.get<Phones | null>(pathTo`/portal/validStore/getUserContactInformation/${uid}`)

/** `field1` says what is applied for. */
export interface Application { field1: number, linkman: string, name: string, tel: string, content: string }
export const applyForVisit = (application: Application) => gateway.post<unknown>('/portal/validFactory/applyValidFactory', application)

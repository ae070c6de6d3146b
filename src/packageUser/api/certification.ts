import { http } from '@/core/http'
import { pathTo } from '@/core/path'
import { keepReview } from '@/core/session'
import { getCardData } from '@/utils/cardData'
import { recordsOf } from '@/utils/records'

/** The review of a company: 0 not certified, 1 under review, 2 certified, 3 refused. */
export interface CertificationReview {
  businessLicenseStatus?: number
  /** Why it was refused, in the reviewer's words. */
  businessLicenseForFailure?: string | null
}

/** The details of a company that is to be certified. */
export interface CompanyCertification {
  addr: string
  areaId: number | string
  areaName: string
  /** The address of the picture. */
  businessLicense: string
  cityId: number | string
  cityName: string
  companyAbbreviation: string
  companyName: string
  companyTypeOnTwo: string
  companyTypeOnTwoId: number
  companyTypeOne: string
  companyTypeOneId: number
  legalRepresentative: string
  provinceId: number | string
  provinceName: string
  unifySocialCreditCodes: string
  /** The licence's term, each end as YYYY-MM-DD or empty. */
  startTime: string
  endTime: string
}
export type StoredCertification = { [field in keyof CompanyCertification]?: CompanyCertification[field] | null } & CertificationReview

export const getCompanyCertification = () => keepReview(http.get<StoredCertification | null>('/member/merchant/getCompanyCertification'))
export const editCompanyCertification = (company: CompanyCertification) => http.post<unknown>('/member/merchant/editCompanyCertification', company)
export const getMemberAuthsStatus = () => keepReview(http.get<CertificationReview | null>('/member/merchant/getMemberAuthsStatus'))

/** The account that the company already has, if it is another's. */
export interface OtherAccount { phoneNumber?: string, name?: string }
export const getOtherCompanyCertification = (companyName: string) =>
  http.get<OtherAccount | null>('/member/merchant/getOtherCompanyCertification', { companyName })

/** The text read from a picture of a business licence. */
export interface LicenceReading {
  name?: string
  person?: string
  reg_num?: string
  address?: string
  /** YYYYMMDD; a licence without end has words here. */
  establish_date?: string
  valid_period?: string
}
/** Lets the person choose the picture of a licence, stores it and has it read. */
export const pickLicence = () => getCardData<LicenceReading | null>('/user/auth/merchant06/ocr', 'post')

export interface CompanyType { id: number, name: string }
/** The types of the first level for 0, else those below a type. */
export const getCompanyTypes = async (parent: number) => recordsOf<CompanyType>(await http.get(pathTo`/member/merchantType/getCompanyType/${parent}`))

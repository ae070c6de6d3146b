import type { CardReading, CardSide } from '@/component/form/idCard'
import { http } from '@/core/http'
import { gateway } from '@/core/request'
import { getCardData } from '@/utils/cardData'

/** The documents of a member who wants to sell raw materials, and the state of their review. Any field may be missing. */
export interface MemberAuthsInfo {
  /** 0 employee, 1 legal person of the company. */
  memberIdentity?: 0 | 1
  idCardFront?: string
  idCardReverse?: string
  name?: string
  idCard?: string
  /** YYYY-MM-DD */
  startIdCardExpireDate?: string
  /** The same, or "长期". */
  endIdCardExpireDate?: string
  phoneNum?: string
  /** The check of the legal person: 0 not done, 1 passed, 2 failed. */
  certification?: number
  linkmanAuthStatus?: number
  storefrontAuthStatus?: number
  packageAuthStatus?: number
  linkmanAuthFailReason?: string
  storefrontAuthFailReason?: string
  packageAuthReason?: string
  storefrontAuthUrl?: string
  packageAuthUrl?: string
  companyAuthorizationLetterUrl?: string
  storefrontAuthExampleUrl?: string
  /** Templates to fill in. */
  packageAuthExampleUrl?: string
  companyAuthorizationLetterDownloadUrl?: string
}

export type HandedIn = Required<Pick<MemberAuthsInfo, 'memberIdentity' | 'idCardFront' | 'idCardReverse' | 'name' | 'idCard' | 'startIdCardExpireDate'
  | 'endIdCardExpireDate' | 'storefrontAuthUrl' | 'packageAuthUrl' | 'companyAuthorizationLetterUrl'>>

export const getMemberAuthsInfo = () => http.get<MemberAuthsInfo | null>('/member/merchant/getMemberAuthsInfo')
export const updateMemberAuthsInfo = (handedIn: HandedIn) => http.put<unknown>('/member/merchant/m/updateMemberAuthsInfo', handedIn)

const readings: Record<CardSide, string> = { front: '/member/idCardAuth/imageA', back: '/member/idCardAuth/imageB' }

/** Lets the person choose the picture of a side, stores it and has it read. */
export const pickCardSide = (side: CardSide) => getCardData<CardReading | null>(readings[side], 'get')
/** Has a stored picture read. */
export const readCardSide = (side: CardSide, url: string) => gateway.get<CardReading | null>(readings[side], { url })

/** Proves that a phone number belongs to the person on an identity card. */
export interface RealNameCheck {
  name: string
  idCard: string
  idCardFront: string
  idCardReverse: string
  startIdCardExpireDate: string
  endIdCardExpireDate: string
  phoneNum: string
  /** The SMS code that the phone got, and the token it was sent with. */
  code: string
  token: string
}
const realNameAuth = '/member/merchant/m/realNameAuth'
export const checkLegalPerson = (check: RealNameCheck) => http.post<unknown>(realNameAuth, check)
export const checkRealName = (check: RealNameCheck) => gateway.post<unknown>(realNameAuth, check)

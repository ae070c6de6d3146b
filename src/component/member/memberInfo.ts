import { http } from '@/core/http'
import { keepReview } from '@/core/session'
import type { Memberships } from './membershipKinds'

/** 1: granted. */
type Grant = number | string

/** The member's rights, and the figures of his member centre. */
export interface MemberInfo extends Memberships {
  /** 1: on the trial that leaves the listings of 东莞, 佛山, 惠州, 深圳 and 广州 out of the public search. */
  eastChinaPermission?: Grant
  vietNameRawMaterialPermission?: Grant
  vietNameModifiedPermission?: Grant
  vietNameAdjuvantPermission?: Grant
  internationRawMaterialPermission?: Grant
  internationModifiedPermission?: Grant
  internationAdjuvantPermission?: Grant
  /** The company's certification: 0 none, 1 under review, 2 certified, 3 refused. */
  businessLicenseStatus?: number
  /** 1: may open the trial membership. */
  trialMemberStatus?: number
  loginName?: string
  companyName?: string
  headPortrait?: string
  /** 1: there are unread notices. */
  unread?: number
  customerManager?: { managerName: string, phoneNumber: string }[]
  /** Today's listings of each kind. */
  rawMaterial?: number
  modified?: number
  rebirth?: number
  adjuvant?: number
  masterBatch?: number
  dull?: number
  yesterdayPageView?: number
  /** Of the last 30 days. */
  potentialCustomerVolume?: number
}

export const fetchMemberInfo = () => keepReview(http.get<MemberInfo | null>('/member/homepage/getMemberInfo'))

import { pathTo } from '@/core/path'
import { isAndroid } from '@/platform/device'
import { gateway, type PageReply } from '@/core/request'

/** The place of a buyer: in China, in Vietnam or elsewhere. Those elsewhere are known by what they have imported. */
export const origins = { china: 0, vietnam: 1, abroad: 2 } as const
export type Origin = typeof origins[keyof typeof origins]

type Flag = 0 | 1
type Text = string | null

/** A purchase lead: what a company wants to buy. What the member hasn't paid for is masked or empty. */
export interface Lead {
  id: number
  businessSource: Origin
  companyName: string
  companyTypeName?: Text
  provinceName?: Text
  cityName?: Text
  address?: Text
  countryName?: Text
  time: string
  /** The material's kind: 0 raw, 1 modified, 2 recycled, 3 an additive. */
  type: number
  typeName?: Text
  tradeName?: Text
  manufacturerName?: Text
  modelName?: Text
  materialBehavior?: Text
  monthDemand?: number | string | null
  /** 0: plastic products, otherwise modified material. */
  productType?: number | '' | null
  productName?: Text
  representClient?: Text
  /** There when the buyer looks for a partner. */
  materialCooperationVO?: Cooperation | null
  onSiteVisit?: Flag
  /** 1: a joint visit can be ordered; 0: the contact is hidden. */
  accompanyVisit?: 0 | 1 | 2
  linkman?: Text
  phone?: Text
  /** 1: the contact also sells for others. */
  partTimeSales?: Flag
  /** 1: the member can pay to see the company. */
  checkCompany?: Flag
}

export interface Cooperation { cooperationIntention?: Text, recommendSupplier?: Text, factoryArea?: number | Text, landArea?: number | Text }

export interface Machine { typeOneName?: Text, typeTwoName?: Text, modelName?: Text, brand?: Text, quantityStr?: Text, pics?: string[] | null }

export const registrationFields = ['unifySocialCreditCodes', 'legalPerson', 'registeredCapital', 'establishmentTime', 'businessTerm', 'industryInvolved', 'registeredAddress', 'businessScope'] as const
export type Registration = Partial<Record<typeof registrationFields[number], Text>>

export interface BuyerCompany extends Registration {
  companyName?: Text
  companyTypeName?: Text
  provinceName?: Text
  cityName?: Text
  countryName?: Text
  address?: Text
  phoneNum?: Text
  whatsApp?: Text
  email?: Text
}

export type VisitPictures = Partial<Record<'companyPics' | 'finishedProductPics' | 'businessGroupPhotos' | 'otherPics', string[] | null>>

export interface LeadDetail {
  materialInfoVO: Lead & { createTime?: Text }
  materialCompanyVO?: BuyerCompany | null
  /** In China 0 hides the contact; elsewhere 1 says that the company was visited. */
  accompanyVisit?: 0 | 1 | 2
  materialMachineVOList?: Machine[] | null
  materialCooperationVO?: Cooperation | null
  materialCompanyVisitVO?: VisitPictures | null
}

export interface LeadQuery {
  businessSource: Origin | ''
  keyword: string
  typeName: string
  tradeName: string
  applicationArea: string
  countryName: string
  companyType: number | ''
  /** YYYY-MM-DD */
  startTime: string
  endTime: string
  provinceId: string
  cityId: string
  areaId: string
}

/** The options of the filters for the leads found. */
export interface LeadOptions {
  materialTypeNames?: string[] | null
  tradeNames?: string[] | null
  applicationAreas?: string[] | null
  countryNames?: { name: string }[] | null
}
export interface LeadsReply extends LeadOptions { materialInfoPageVO?: PageReply<Lead> | null }

export async function searchLeads(query: LeadQuery, currentPage: number, size: number) {
  const unsorted = { pageViewSort: 0, timeSort: 0, representClient: '', onSiteVisit: '' }
  const { materialInfoPageVO, ...options } = await gateway.post<LeadsReply | null>('/search/materialInfo/m/getMaterialInfoM', { ...query, currentPage, size, ...unsorted }) ?? {}
  return { records: materialInfoPageVO?.records ?? [], total: materialInfoPageVO?.total ?? 0, options }
}

/** How many companies ask for material, and how many leads there are. */
export const getLeadCounts = () => gateway.get<{ purchaser?: number | null, materialInfo?: number | null } | null>('/portal/partTimeNew/getDynamicData')

export const getLead = (businessSource: Origin | string, id: number | string) => gateway.get<LeadDetail>(pathTo`/portal/partTimeNew/getMaterialsBusinessChanceDetails/${businessSource}/${id}`)
/** A picture with the code that opens the lead. */
export const getLeadCode = (businessSource: Origin | string, id: number | string) => gateway.get<string>(pathTo`/portal/partTimeNew/createShareImg/${businessSource}/${id}`)

/** The number by which the lead services know the phone's system. */
export const clientSide = () => isAndroid() ? 3 : 2

/** Orders a joint visit to a buyer; gives the order's number. */
export async function orderJointVisit({ id, businessSource }: Pick<Lead, 'id' | 'businessSource'>) {
  const order = { clientSide: clientSide(), type: '1', sid: id, paymentMethod: 0, businessSource }
  return (await gateway.post<{ orderNo: string }>('/portal/partTimeNew/addOrder', order)).orderNo
}

/** A material that the member offers in the Vietnam station. */
export interface SupplyOffer { tradeName: string, manufacturerName: string, modelName: string, type: number }

export const isVietnamSupplier = async () => await gateway.get<boolean>('/user/leaguer/vietnamDataMember') === true
export const getSupplyOffers = (lead: string) => gateway.get<SupplyOffer[]>(pathTo`/portal/partTimeNew/getUserWantSupply/${lead}`)
export const pushOffer = (sid: string, { manufacturerName, modelName, tradeName, type }: SupplyOffer) =>
  gateway.post<unknown>('/portal/partTimeNew/pushMaterialInfo', { manufacturerName, modelName, sid, tradeName, type })

export interface VisitContact { linkman?: Text, phone?: Text }
/** The person who arranges a visit to a buyer in Vietnam. */
export const getVisitContact = (lead: string) => gateway.get<VisitContact | null>(pathTo`/portal/partTimeNew/vietnamCoordinationVisit/2/${lead}`)

import { pathTo } from '@/core/path'
import { gateway, type PageReply } from '@/core/request'
import { isAndroid } from '@/platform/device'

/** The fields of a service order on a purchase lead that every reply has. */
export interface OrderHead {
  id: number
  orderNo: string
  /** One of `leadStatus`. */
  status: number
  /** 0 the company is shown, otherwise an agent visits it with the member. */
  type: number
  /** The place of the lead's company: 0 China, 1 Vietnam, 2 elsewhere. */
  businessSource: number
  price: number | string
  /** 1: an agent can be invited to a joint visit. */
  accompanyVisit: number
  /** Above 0 once the member has judged the lead. */
  comment: number
}

/** The material that the lead's company uses, and what it makes of it. */
interface OrderedMaterial {
  type: number
  materialTypeName: string
  tradeName: string
  manufacturerName: string
  modelName: string
  materialBehavior: string
  productType: number
  productName: string
  linkman: string
  phone: string
  createTime: string
}

interface Registration {
  unifySocialCreditCodes: string
  legalPerson: string
  registrationStatus: string
  registeredCapital: string
  establishmentTime: string
  businessTerm: string
  industryInvolved: string
  registeredAddress: string
  businessScope: string
}

export interface LeadOrder extends OrderHead, OrderedMaterial { company: string }
export type DomesticOrder = LeadOrder & Partial<Registration>

export interface Machine { typeOneName: string, typeTwoName: string, modelName: string, brand: string, quantityStr: string, pics: string[] }

interface BuyingCompany { companyName?: string, companyTypeName?: string, provinceName?: string, countryName?: string, address?: string, phoneNum?: string }

export interface VietnamOrder extends OrderHead {
  materialInfoVO: OrderedMaterial
  materialCompanyVO?: BuyingCompany | null
  materialMachineVOList: Machine[]
  materialCooperationVO: { recommendSupplier: string, factoryArea: string | number, landArea: string | number } | null
  materialCompanyVisitVO: { finishedProductPics: string[], businessGroupPhotos: string[], otherPics: string[] } | null
}

const root = '/member/partTime'

export const getDomesticOrders = (asked: object) => gateway.post<PageReply<LeadOrder>>(`${root}/myBuy`, asked)
export const getVietnamOrders = (asked: object) => gateway.post<PageReply<LeadOrder>>(`${root}/myBuyVietnam`, asked)
export const getDomesticOrder = (id: string) => gateway.get<DomesticOrder>(pathTo`${root}/myBuyOrderDetails/${id}`)
export const getVietnamOrder = (id: string) => gateway.get<VietnamOrder>(pathTo`${root}/myBuyOrderDetailsVietnam/${id}`)

/** Asks the agent of an order's lead to visit its company with the member. */
export const inviteAgent = ({ id, type, businessSource }: OrderHead) =>
  gateway.post<unknown>('/portal/partTimeNew/addOrder', { clientSide: isAndroid() ? 3 : 2, sid: id, type, businessSource, paymentMethod: 0 })
export const completeVisit = (id: number) => gateway.get<unknown>(pathTo`${root}/completeTheVisit/${id}`)
export const cancelLeadOrder = (id: number) => gateway.get<unknown>(pathTo`${root}/cancelOrder/${id}`)

/** Sends the member's judgement of a lead that he has bought. `label`: 1 it is true, 2 it isn't. */
export const judgeLead = (businessSource: string, judgement: { orderId: string, label: number, content: string }) =>
  gateway.post<unknown>(pathTo`${root}/${businessSource === '0' ? 'addComment' : 'addCommentVietnam'}`, judgement)

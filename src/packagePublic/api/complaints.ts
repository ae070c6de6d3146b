import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { recordsOf, textsOf, withoutGaps } from '@/utils/records'

type Id = string | number

/** The supply listing that a complaint is about. */
export interface AccusedListing {
  tradeName?: string | null
  manufacturerName?: string | null
  modelName?: string | null
  cityName?: string | null
  /** Empty or 0: to be agreed. */
  price?: number | string | null
  companyName?: string | null
}

/** A reason to choose from. It is sent back whole. */
export interface ComplaintReason { name: string, statue?: boolean }

/** `type` is "image" or "video"; of older complaints it may be anything else. */
export interface Evidence { file: string, type: string }

export interface Complaint {
  attachments: Evidence[]
  complaintTypes: ComplaintReason[]
  description: string
  /** The id of the listing, and the number of its kind. */
  id: string
  priceType: string
}

const root = '/portal/productComplaints'

export const getListing = (id: string, priceType: string) => gateway.post<AccusedListing | null>(`${root}/getComplaintsBasicsInfo`, { id, priceType })

export const getReasons = async () => recordsOf<ComplaintReason>(await gateway.get(`${root}/getComplaintType`)).filter(({ name }) => name)

export const sendComplaint = (complaint: Complaint) => gateway.post<unknown>(`${root}/m/add`, { ...complaint, title: '' })

/** A complaint as the server tells it to one of its two parties. */
export interface ComplaintReply extends Omit<AccusedListing, 'companyName'> {
  id: Id
  supplierName?: string | null
  /** Position in `complaintStates`. */
  status: number
  complaintTypes: string[]
  description?: string | null
  attachments: { url: string, typeName: string }[]
  /** 1: the complaint is about this member. */
  role: number
}

export async function getComplaint(id: string) {
  const { supplierName, complaintTypes, attachments, ...complaint } = await gateway.get<ComplaintReply>(pathTo`${root}/getDetails/${id}`)
  return {
    ...complaint,
    companyName: supplierName,
    complaintTypes: textsOf(complaintTypes),
    attachments: recordsOf<ComplaintReply['attachments'][0]>(attachments).map(({ url, typeName }): Evidence => ({ file: '', type: '附件', ...withoutGaps({ file: url, type: typeName }) })),
  }
}

export const withdrawComplaint = (id: Id) => gateway.post<unknown>(pathTo`${root}/cancel/${id}`)

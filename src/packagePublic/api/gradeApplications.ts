import { pathTo } from '@/core/path'
import type { PageReply } from '@/core/request'
import { olderGateway } from '@/core/requestHelpers'
import { userId } from '@/core/session'

/** Something that a form picks from a list. */
export interface Choice { id: string | number, name: string }

/** The paths of the lists in the application form, by name. */
const choices = {
  品名: '/member/chinaPrice/getMemberTradeName',
  制造商: '/core/tradeFactory/getManufacturerList',
  等级: '/member/xhDj/getGradeList',
}
type ChoiceName = keyof typeof choices

export const getChoices = (name: ChoiceName) => olderGateway.get<Choice[]>(choices[name])

/** A member asks for a grade that the lists lack. */
export interface GradeApplication {
  tradeName: string
  tradeNameId: string | number
  manufacturerName: string
  manufacturerId: string | number
  modelName: string
  /** The name of the grade class. */
  grade: string
  modelPic: string[]
  frontPic: string[]
  /** The picture of the datasheet, if there is one. */
  physicalProperty: string
}

const root = '/member/leaguerBjph/m'

export const applyForGrade = (application: GradeApplication) =>
  olderGateway.post<unknown>(`${root}/applicationModel`, { ...application, pcr: 0, pcrValue: 0, pir: 0, pirValue: 0 })

export interface AppliedGrade {
  id: number
  pics: string[] | null
  /** The application in the service's words. */
  content: string
  applyTime: string
  /** 1: decided. */
  status: number
  answer: string | null
}

export const getApplications = (currentPage: number, size: number) => olderGateway.post<PageReply<AppliedGrade>>(`${root}/getMemberApplicationList`, {
  currentPage,
  size,
  endTime: '',
  keyword: '',
  startTime: '',
  status: '',
  type: 1,
  userId: userId(),
})

export const deleteApplication = (id: number) => olderGateway.delete<unknown>(pathTo`${root}/delete/${id}`)

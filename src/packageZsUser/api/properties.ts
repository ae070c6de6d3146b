import { newLogin } from '@/core/endpointBases'
import { Failure } from '@/core/failure'
import { pathTo } from '@/core/path'
import { gateway, type PageReply, requestNew2 } from '@/core/request'

type Id = number | string

/** One thing that was measured on an offered plastic. */
export interface PropertyLine {
  id: Id
  classificationId: Id
  classificationName: string
  classificationSubclassId: Id
  /** What was tested. */
  classificationSubclassName: string
  testCondition?: string
  testMethodName?: string
  testResult?: string
  testUnitName?: string
}
export interface LinesOfClass { classificationName: string, subclass: PropertyLine[] }

export interface SentLine {
  /** 0 for a new line. */
  id: Id
  rebirthId: Id
  classificationId: Id
  classificationSubclassId: Id
  testCondition: string
  testMethod: string
  testResult: string
  testUnit: string
}

const root = '/member/physicalPropertyRebirthData'

export const getLines = (offer: Id) => gateway.get<LinesOfClass[]>(pathTo`${root}/getDetails/${offer}`)
/** Nothing comes back when nothing was deleted. */
export const deleteLine = ({ id }: PropertyLine) => gateway.delete<unknown>(pathTo`${root}/delete/${id}`)

/** Only a 1 says that the line was saved; else the reply tells why not. */
export async function saveLine(line: SentLine) {
  const { data, msg } = await requestNew2<unknown>(newLogin + pathTo`${root}/${line.id ? 'updateById' : 'add'}`, line, line.id ? 'PUT' : 'POST')
  if (Number(data) !== 1) throw new Failure(msg)
}

const namesFrom = (path: string) => async (keyword: string) =>
  (await gateway.post<PageReply<{ name: string }>>(path, { currentPage: 1, size: 10, keyword })).records.map(({ name }) => name)
export const getMethods = namesFrom('/member/physicalPropertyTestMethods/getList')
export const getUnits = namesFrom('/member/physicalPropertyUnit/getList')

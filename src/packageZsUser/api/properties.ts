import type { PropertyClass } from '@/component/product/properties'
import { newLogin } from '@/core/endpointBases'
import { Failure } from '@/core/failure'
import { pathTo } from '@/core/path'
import { gateway, requestNew2 } from '@/core/request'
import { namedOf, recordsOf } from '@/utils/records'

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

export const getLines = async (offer: Id) =>
  recordsOf<PropertyClass>(await gateway.get(pathTo`${root}/getDetails/${offer}`)).flatMap(({ subclass }) => recordsOf<PropertyLine>(subclass))
/** Nothing comes back when nothing was deleted. */
export const deleteLine = ({ id }: PropertyLine) => gateway.delete<unknown>(pathTo`${root}/delete/${id}`)

/** Only a 1 says that the line was saved; else the reply tells why not. */
export async function saveLine(line: SentLine) {
  const { data, msg } = await requestNew2<unknown>(newLogin + pathTo`${root}/${line.id ? 'updateById' : 'add'}`, line, line.id ? 'PUT' : 'POST')
  if (Number(data) !== 1) throw new Failure(msg)
}

const namesFrom = (path: string) => async (keyword: string) =>
  namedOf(await gateway.post(path, { currentPage: 1, size: 10, keyword })).map(({ name }) => name)
export const getMethods = namesFrom('/member/physicalPropertyTestMethods/getList')
export const getUnits = namesFrom('/member/physicalPropertyUnit/getList')

import type { PropertyClass } from '@/component/product/properties'
import { newLogin } from '@/core/endpointBases'
import { Failure } from '@/core/failure'
import { pathTo } from '@/core/path'
import { gateway, requestNew2 } from '@/core/request'
import { namedOf, recordsOf } from '@/utils/records'

type Id = number | string

/** One measured property of an offer. */
export interface PropertyLine {
  id: Id
  classificationId: Id
  classificationName: string
  classificationSubclassId: Id
  /** The name of the tested property. */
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
/** Gives nothing when nothing was deleted. */
export const deleteLine = ({ id }: PropertyLine) => gateway.delete<unknown>(pathTo`${root}/delete/${id}`)

/** The server replies with 1 when the line is saved, otherwise with a text that says why not. */
export async function saveLine(line: SentLine) {
  const { data, msg } = await requestNew2<unknown>(newLogin + pathTo`${root}/${line.id ? 'updateById' : 'add'}`, line, line.id ? 'PUT' : 'POST')
  if (Number(data) !== 1) throw new Failure(msg)
}

const namesFrom = (path: string) => async (keyword: string) =>
  namedOf(await gateway.post(path, { currentPage: 1, size: 10, keyword })).map(({ name }) => name)
export const getMethods = namesFrom('/member/physicalPropertyTestMethods/getList')
export const getUnits = namesFrom('/member/physicalPropertyUnit/getList')

import type { PropertyClass, PropertyLine } from '@/component/product/properties'
import { http } from '@/core/http'
import { pathTo } from '@/core/path'

type Id = number | string

/** A line of a supplier's own datasheet, with what its editor needs. */
export interface OwnLine extends PropertyLine {
  id: Id
  classificationId: Id
  classificationSubclassId: Id
}
export type OwnClass = PropertyClass<OwnLine>

/** The datasheet of a modified plastic as its supplier keeps it. */
export interface OwnSheet {
  /** The picture from which it was read. */
  url?: string | null
  phId: Id
  physicalPropertyDetails?: OwnClass[] | null
}

/** A line as it is stored: the method and the unit by their names. */
export interface SavedLine {
  classificationId: Id
  classificationSubclassId: Id
  /** 0 for a new line. */
  id: Id
  /** The datasheet that it belongs to. */
  phId: Id
  testCondition: string
  testMethod: string
  testResult: string
  testUnit: string
}

const root = '/member/physicalPropertyModifiedNewData'

/** `materialId` is that of the material whose datasheet it is. */
export const getOwnSheet = (materialId: Id) => http.get<OwnSheet | null>(pathTo`${root}/getDetails/${materialId}`)

/** Reads the properties from a picture of a datasheet. */
export const readPicture = (url: string) => http.get<unknown>(`${root}/uploadPhysicalPictures`, { url })

/** Stores what was read from a picture, as it came. */
export const completeSheet = (phId: Id, url: string, physicalDataGroupList: unknown) =>
  http.post<unknown>(`${root}/improveModifiedPhysicalData`, { physicalDataGroupList, phId, url })

export const addLine = (line: SavedLine) => http.post<unknown>(`${root}/add`, line)
export const changeLine = (line: SavedLine) => http.put<unknown>(`${root}/updateById`, line)

/** The classes of properties for 0, else the properties of a class. */
export const getPropertiesOf = (classId: Id) => http.get<object[]>(pathTo`/member/physicalPropertyClassification/getListByParentId/${classId}`)

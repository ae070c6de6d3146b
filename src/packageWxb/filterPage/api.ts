import { gateway } from '@/core/request'

/** A property that grades can be found by. */
export interface PropertyItem {
  id: number
  key?: string | null
  classificationSubclassName: string
  unitName?: string | null
  /** 1: by one value, 2: by a range. */
  selectType: number
  testMethod?: string | null
}
export interface PropertyCategory { id: number, classificationName: string, subClass?: PropertyItem[] | null }

/** Asked without the headers that name the member and his city. */
export const fetchPhysicalItems = () => gateway.get<PropertyCategory[]>('/search/physicalPropertyNew/getPhysicalItems', {}, {})

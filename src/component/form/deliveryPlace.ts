type Id = string | number
interface PlaceFields { s_id: Id, s_name: string, city_id: Id, city_name: string, area_id: Id, area_name: string }

/** Turns a form's delivery place into the fields of a stored record. */
export const placeOf = ({ s_id, s_name, city_id, city_name, area_id, area_name }: PlaceFields) =>
  ({ provinceId: s_id, provinceName: s_name, cityId: city_id, cityName: city_name, areaId: area_id, areaName: area_name })
/** Turns a stored delivery place into the fields of a form. */
export const placeFields = ({ provinceId, provinceName, cityId, cityName, areaId, areaName }: ReturnType<typeof placeOf>): PlaceFields =>
  ({ s_id: provinceId, s_name: provinceName, city_id: cityId, city_name: cityName, area_id: areaId, area_name: areaName })
/** The delivery place that most forms start with: most goods are there. */
export const usualPlace = (): PlaceFields => ({ s_id: '6', s_name: '广东', city_id: 74, city_name: '东莞', area_id: '', area_name: '' })

import { http } from '@/core/http'

/** The lists that a cell can pick from. */
const paths = {
  品名: '/core/tradeProduct/selectProductAll',
  制造商: '/core/tradeFactory/getManufacturerList',
  等级: '/core/xhDj/getGradeList',
  填充物: '/portal/adjuvant/getAdjuvantTypeListAll',
  加工方式: '/core/phProcessingMethod/getProcessMethodList',
  认证: '/portal/wuxingAuthType/getList',
}
export type CellName = keyof typeof paths

export const getChoices = (name: CellName) => http.get<object[]>(paths[name])

import type { Region } from '../../src/component/form/addr/api'
import { gateway } from '../core'
import { cityOf, type Member } from '../members'
import { cityNamed, regionById } from '../regions'

function companyOf(member: Member): Region & { companyName: string, status: number } {
  const { company, status } = member
  const city = cityNamed(cityOf(member))
  const province = regionById(city.parentId)!
  const area = city.children[0]
  return {
    companyName: company,
    status: Number(status),
    provinceName: province.name,
    provinceId: String(province.id),
    cityName: city.name,
    cityId: String(city.id),
    areaName: area?.name ?? '',
    areaId: String(area?.id ?? ''),
  }
}
gateway.get('/member/merchant/m/getCompanyInfo', ({ me }) => ({ baseInfo: companyOf(me) }))

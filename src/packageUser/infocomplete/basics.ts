import { placeFields, placeOf, usualPlace } from '@/component/form/deliveryPlace'
import type { BaseInfo } from '../api/company'

type Id = string | number

/** The form of a company that nothing is known of yet. */
export const blank = () => ({
  comInput: '',
  bjcomInput: '',
  kind: '-1' as Id,
  kind_name: '',
  kind2: '-1' as Id,
  kind2_name: '',
  ...usualPlace(),
  area_id: '-1' as Id,
  addrInput: '',
  pic: '',
})
export type Basics = ReturnType<typeof blank>

export const basicsOf = (company: BaseInfo): Basics => ({
  ...placeFields({
    provinceId: company.provinceId ?? '',
    provinceName: String(company.provinceName ?? ''),
    cityId: company.cityId ?? '',
    cityName: String(company.cityName ?? ''),
    areaId: company.areaId ?? '',
    areaName: String(company.areaName ?? ''),
  }),
  comInput: company.companyName ?? '',
  bjcomInput: company.companyAbbreviation ?? '',
  kind: company.companyTypeOneId ?? '-1',
  kind_name: company.companyTypeOne ?? '',
  kind2: company.companyTypeOnTwoId ?? '-1',
  kind2_name: company.companyTypeOnTwo ?? '',
  addrInput: company.addr ?? '',
  pic: company.businessLicense ?? '',
})

/** The record as it is saved. What this form doesn't show stays as it is `stored`. */
export const recordOf = (form: Basics, stored: BaseInfo) => ({
  ...placeOf(form),
  id: 0,
  companyName: form.comInput,
  companyAbbreviation: form.bjcomInput,
  companyTypeOne: form.kind_name,
  companyTypeOneId: form.kind,
  companyTypeOnTwo: form.kind2_name,
  companyTypeOnTwoId: form.kind2,
  addr: form.addrInput,
  businessLicense: form.pic,
  companyLogo: stored.companyLogo ?? '',
  companyProfile: stored.companyProfile ?? '',
  companySignature: stored.companySignature ?? '',
  ifLease: stored.ifLease ?? '',
  numberOfEmployees: stored.numberOfEmployees ?? '',
  officeAarea: stored.officeAarea ?? '',
  officialWebsite: stored.officialWebsite ?? '',
  productionLine: stored.productionLine ?? 0,
})

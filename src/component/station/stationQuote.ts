import { placeFields, placeOf } from '../form/deliveryPlace'
import type { Named } from '../picker/api'
import { type Benchmark, noBenchmark } from '../product/quoteForm/benchmarks'
import { formGrade, noGrade } from '../product/quoteForm/grade'
import { containerTotal } from '../product/quoteForm/shipment'
import { namesIn, recordsOf, textsOf, withoutGaps } from '@/utils/records'
import { type Station, stationContainers, type StationKind, type TradeTerm, tradeTerms } from './stations'

type Id = number | string
type Figure = number | string
type Text = string | null
type Names = string[] | null

export interface PackingMaterial extends Named { nameE: string }
interface Certificate { url: string, type: string, name: string }

/** A quote on a station, as the servers keep it. */
export interface StationQuote {
  id: Id
  version?: Id | null
  priceType: Figure
  tradeNameId: Id
  tradeName?: Text
  manufacturerId: Id
  manufacturerName?: Text
  modelId: Id
  modelName?: Text
  /** 0: the supplier's own product. */
  produced?: number | null

  packageStandard?: Text
  packageStandardId?: Id | null
  /** For Vietnam its English name. */
  packingMaterial?: Text
  packingMaterialId?: Id | null
  /** 1: with a COA certificate. */
  cert?: number | null

  /** US dollars for a `priceMeasureUnit`: 0 a tonne, 1 a kilogram. */
  price: Figure
  priceMeasureUnit?: number | null
  /** Tonnes. */
  quantity: Figure
  /** Days. */
  periodOfValidity?: Figure | null
  /** Always 1, in Vietnam only: prices in dollars. */
  schemeType?: Id
  price_unit?: Id

  /** The international station's number of a trade term; Vietnam says "CIF". */
  deliveryTerms?: Figure | null
  portId?: Id | null
  portName?: Text
  provinceId?: Id | null
  provinceName?: Text
  cityId?: Id | null
  cityName?: Text
  areaId?: Id | null
  areaName?: Text

  /** 1: in containers. */
  shipmentType?: Figure | null
  standardContainers?: Figure | null
  containerQuantity?: Figure | null
  /** Tonnes in each. */
  containerWeight?: Figure | null

  linkmanId?: Id | null
  leaguerLinkmanId?: Id | null

  productImages?: Names
  /** The pictures of a masterbatch in Vietnam. */
  productPictures?: Names
  productDesc?: Text
  /** The description of a masterbatch. */
  description?: Text
  materialBehaviors?: Names
  applicationAreas?: Names
  productHighlights?: Text
  /** 1: contains recycled material, `pcrPercent` per cent of it. */
  pcr?: number | null
  pcrPercent?: Figure | null
  compareInfo?: Benchmark[] | null

  /** The kind of masterbatch: sent as `type`, its id; Vietnam replies with `typeName`. */
  type?: Id | null
  typeName?: Text
  carriers?: Names
  color?: Names
  colorCustomization?: number | null
  pigment?: Text
  pigmentContent?: Figure | null
  applicablePlastics?: Names
  additiveAmount?: Text
  /** Sent as `auth`, but replies have it as `auths`. */
  auth?: Certificate[] | null
  auths?: Certificate[] | null
  physicalProperty?: Text
}

/** The lists that a form offers. They must have loaded before `formOf` reads a record. */
export interface QuoteLists { packings: Named[], materials: PackingMaterial[], types: Named[] }

export const materialText = ({ name, nameE }: PackingMaterial) => name + (nameE ? `(${nameE})` : '')

/** The form's fields for the lists, with the first entry of each chosen. */
export const firstChoices = (lists: QuoteLists) => ({
  ...lists,
  packageStandard: lists.packings[0]?.name ?? '',
  packingMaterial: lists.materials[0] ? materialText(lists.materials[0]) : '',
  typeName: lists.types[0]?.name ?? '',
})

/** An empty form. The pickers write into it by these names. */
export const blankQuote = (station: Station, kind: StationKind = 0) => ({
  kind,
  /** Empty for a new quote. */
  id: '' as Id,
  version: '' as Id,
  ...noGrade('-1'),
  produced: 0,
  ...firstChoices({ packings: [], materials: [], types: [] }),
  /** Values of the stored quote: ids that the lists may no longer contain, and its price. */
  stored: {} as Partial<Pick<StationQuote, 'packageStandardId' | 'packingMaterialId' | 'type' | 'price' | 'priceMeasureUnit'>>,
  cert: station === 'vietnam' && kind === 0 ? 1 : 0,
  priceInput: '' as Figure,
  priceMeasureUnit: 0,
  quantity: (station === 'vietnam' ? '' : 1) as Figure,
  validity: '7天',
  term: 'FOB' as TradeTerm,
  portId: '' as Id,
  gkname: '',
  ...placeFields({ provinceId: '', provinceName: '', cityId: '', cityName: '', areaId: '', areaName: '' }),
  /** An index of `containerSizes`. */
  containerSize: 2,
  containerQuantity: 1,
  containerWeight: '' as Figure,
  contact_id: '' as Id | null,
  contact_name: '',
  pictures: [] as string[],
  description: '',
  cltx: [] as string[],
  displayCltx: '',
  cply: [] as string[],
  displayCply: '',
  productHighlights: '',
  pcr: 0,
  pcrPercent: '' as Figure,
  compareInfo: [] as Benchmark[],
  ...noBenchmark(),
  /** The same in every quote. */
  payment: 'T/T',
  shipping: '货柜',
  zt: [] as string[],
  displayZt: '',
  color: [] as string[],
  displayColor: '',
  sysl: [] as string[],
  displaySysl: '',
  colorCustomization: 0,
  pigment: '',
  pigmentContent: '' as Figure,
  additiveAmount: '',
  auth: [] as Certificate[],
  physicalProperty: [] as string[],
})
export type StationForm = ReturnType<typeof blankQuote>

export const isOwnProduct = ({ zz_id }: StationForm) => String(zz_id) === '0'
/** Additives and own modified material have no model in the service's lists. */
const modelOf = (form: StationForm) => form.kind === 3 || (form.kind === 1 && isOwnProduct(form)) ? -1 : form.xh_id

const labels = ({ cltx, cply }: StationForm) => ({ materialBehaviors: cltx, applicationAreas: cply })

const masterbatch = (form: StationForm) => ({
  ...labels(form),
  type: form.types.find(({ name }) => name === form.typeName)?.id ?? form.stored.type,
  carriers: form.zt,
  color: form.color,
  colorCustomization: form.colorCustomization,
  pigment: form.pigment,
  pigmentContent: form.pigmentContent === '' ? null : Math.trunc(Number(form.pigmentContent)),
  applicablePlastics: form.sysl,
  additiveAmount: form.additiveAmount,
  auth: form.auth,
  physicalProperty: form.physicalProperty[0] ?? '',
  description: form.description,
  linkmanId: form.contact_id,
  produced: 0,
})

/** The fields that only some kinds have, the same on both stations. */
const described: Record<StationKind, (form: StationForm) => Partial<StationQuote>> = {
  0: () => ({}),
  1: form => ({
    ...labels(form),
    productImages: form.pictures,
    productDesc: form.description,
    pcr: form.pcr,
    pcrPercent: form.pcr ? form.pcrPercent : '',
    compareInfo: form.compareInfo,
  }),
  3: form => ({ ...labels(form), productImages: form.pictures, productDesc: form.description, productHighlights: form.productHighlights }),
  4: masterbatch,
}

const common = (form: StationForm) => ({
  id: form.id,
  version: form.version,
  tradeNameId: form.pm_id,
  manufacturerId: form.zz_id,
  manufacturerName: form.zz_name,
  modelId: modelOf(form),
  modelName: form.xh_name,
  packageStandard: form.packageStandard,
  packageStandardId: form.packings.find(({ name }) => name === form.packageStandard)?.id ?? form.stored.packageStandardId ?? '',
  cert: form.cert,
  priceMeasureUnit: form.priceMeasureUnit,
  ...described[form.kind](form),
})

const packedIn = ({ materials, packingMaterial, stored }: StationForm, name: 'name' | 'nameE') => {
  const material = materials.find(material => materialText(material) === packingMaterial)
  return { packingMaterial: material?.[name] ?? packingMaterial, packingMaterialId: material?.id ?? stored.packingMaterialId ?? '' }
}

const bodies: Record<Station, (form: StationForm) => StationQuote> = {
  international: form => ({
    ...common(form),
    ...packedIn(form, 'name'),
    priceType: String(form.kind),
    price: Number(form.priceInput),
    quantity: Number(form.quantity),
    periodOfValidity: Number.parseInt(form.validity),
    linkmanId: form.contact_id,
    deliveryTerms: tradeTerms[form.term],
    ...form.term === 'EXW' ? placeOf(form) : { portId: form.portId },
    ...form.kind === 1 && { produced: isOwnProduct(form) ? 0 : 1 },
    ...form.kind === 3 && { produced: 0 },
    ...form.kind === 4 && { productImages: form.pictures },
  }),
  vietnam: form => ({
    ...common(form),
    ...packedIn(form, 'nameE'),
    priceType: form.kind,
    price: Number(form.priceInput),
    quantity: Number(form.quantity),
    schemeType: '1',
    price_unit: '1',
    portId: form.portId,
    leaguerLinkmanId: form.contact_id,
    shipmentType: 0,
    ...form.kind === 0 && {
      shipmentType: 1,
      standardContainers: stationContainers.vietnam[form.containerSize],
      containerQuantity: form.containerQuantity,
      containerWeight: Number(form.containerWeight),
      deliveryTerms: 'CIF',
      periodOfValidity: Number.parseInt(form.validity),
    },
    ...form.kind === 4 && { deliveryTerms: 'CIF', productPictures: form.pictures },
  }),
}

/** Turns a form into the record to send. */
export const quoteOf = (station: Station, form: StationForm) => bodies[station](form)

/** Gives the form for the next quote. It keeps the terms of the sale, not the goods. */
export function following(station: Station, form: StationForm): StationForm {
  const { kind, packings, materials, types, contact_id, contact_name, compareInfo, priceMeasureUnit, term, containerWeight } = form
  const next = {
    ...blankQuote(station, kind),
    ...firstChoices({ packings, materials, types }),
    ...placeFields(placeOf(form)),
    contact_id,
    contact_name,
    compareInfo,
    priceMeasureUnit,
    term,
    containerWeight,
    containerSize: 0,
    cert: 0,
  }
  return { ...next, quantity: containerTotal(next) }
}

function chosen(given: Names | undefined) {
  const list = namesIn(given)
  return { list, text: list.join(',') }
}

/** Finds the entries that a stored quote refers to. If the lists no longer have one, the quote's own text stays. */
function readChoices({ packings, materials, types }: QuoteLists, quote: StationQuote) {
  const packing = packings.find(({ id }) => String(id) === String(quote.packageStandardId))
  const material = materials.find(({ id }) => String(id) === String(quote.packingMaterialId))
    ?? materials.find(({ name, nameE }) => [name, nameE].includes(quote.packingMaterial ?? ''))
  return {
    packageStandard: quote.packageStandard || (packing?.name ?? ''),
    packingMaterial: material ? materialText(material) : quote.packingMaterial ?? '',
    typeName: quote.typeName || (types.find(({ id }) => String(id) === String(quote.type))?.name ?? ''),
    stored: {
      packageStandardId: quote.packageStandardId,
      packingMaterialId: quote.packingMaterialId,
      type: quote.type,
      price: quote.price,
      priceMeasureUnit: quote.priceMeasureUnit,
    },
  }
}

/** Turns a stored quote into fields of the form; the lists of `form` must have loaded. */
export function formOf(quote: StationQuote, form: StationForm): Partial<StationForm> {
  const [behaviours, areas] = [chosen(quote.materialBehaviors), chosen(quote.applicationAreas)]
  const [carriers, colours, plastics] = [chosen(quote.carriers), chosen(quote.color), chosen(quote.applicablePlastics)]
  const size = stationContainers.vietnam.indexOf(Number(quote.standardContainers))
  const term = (Object.keys(tradeTerms) as TradeTerm[]).find(term => tradeTerms[term] === Number(quote.deliveryTerms))
  const { provinceId, provinceName, cityId, cityName, areaId, areaName } = quote
  return {
    ...formGrade({ tradeNameId: '-1', manufacturerId: '-1', modelId: '-1', ...withoutGaps(quote) }),
    ...readChoices(form, quote),
    ...withoutGaps({
      version: quote.version,
      produced: quote.produced,
      cert: quote.cert,
      priceInput: quote.price,
      quantity: quote.quantity,
      validity: quote.periodOfValidity ? `${quote.periodOfValidity}天` : undefined,
      term,
      portId: quote.portId,
      gkname: quote.portName,
      containerSize: size < 0 ? undefined : size,
      containerQuantity: Number(quote.containerQuantity) || 1,
      containerWeight: quote.containerWeight,
      productHighlights: quote.productHighlights,
      pcrPercent: quote.pcrPercent,
      compareInfo: recordsOf<Benchmark>(quote.compareInfo),
      colorCustomization: quote.colorCustomization,
      pigment: quote.pigment,
      pigmentContent: quote.pigmentContent,
      additiveAmount: quote.additiveAmount,
      auth: recordsOf<Certificate>(quote.auths),
    }),
    ...placeFields({
      provinceId: provinceId ?? '',
      provinceName: provinceName ?? '',
      cityId: cityId ?? '',
      cityName: cityName ?? '',
      areaId: areaId ?? '',
      areaName: areaName ?? '',
    }),
    priceMeasureUnit: Number(quote.priceMeasureUnit) === 1 ? 1 : 0,
    pcr: Number(quote.pcr) ? 1 : 0,
    contact_id: quote.linkmanId || quote.leaguerLinkmanId || '',
    pictures: textsOf(quote.productImages ?? quote.productPictures),
    description: quote.productDesc || quote.description || '',
    physicalProperty: quote.physicalProperty ? [quote.physicalProperty] : [],
    cltx: behaviours.list,
    displayCltx: behaviours.text,
    cply: areas.list,
    displayCply: areas.text,
    zt: carriers.list,
    displayZt: carriers.text,
    color: colours.list,
    displayColor: colours.text,
    sysl: plastics.list,
    displaySysl: plastics.text,
  }
}

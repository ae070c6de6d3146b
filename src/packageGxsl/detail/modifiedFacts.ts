import { priced, said, tagged } from '@/component/product/facts'
import { toNumber } from '@/utils/numberFormat'
import { namedOf } from '@/utils/records'
import type { ModifiedPlastic } from './api'

const bases: Record<string, string> = { 2: '再生塑料', 3: '副牌料' }

export const modifiedFacts = (plastic: ModifiedPlastic) => [
  ...plastic.price === '' || plastic.price == null ? [] : [priced('价 格', plastic.price, '元/吨')],
  ...tagged('材料特性', plastic.materialBehaviors),
  ...tagged('典型应用', plastic.applicationAreas),
  ...said('颜 色', plastic.color),
  ...said('原料比对', plastic.compareManufacturerName && plastic.compareModelName && `${plastic.compareManufacturerName} ${plastic.compareModelName}`),
  // The server sends 选填 where no filler was named.
  ...said('填充物及比例', Boolean(toNumber(plastic.flBili)) && `${plastic.filler === '选填' ? '' : plastic.filler ?? ''} ${plastic.flBili}%`.trim()),
  ...said('基 材', plastic.baseMaterial != null && plastic.baseMaterial !== '' && (bases[plastic.baseMaterial] ?? '正牌新料')),
  ...said('可试用量', plastic.trial, '公斤'),
  ...tagged('认 证', namedOf(plastic.authentications).map(({ name }) => name)),
]

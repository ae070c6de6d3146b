import { expect, it } from 'vitest'
import { publishedQuotes, shopQuotes } from './areas/ownQuotes'
import { daysAgo } from './materials'
import { has, hasDeposit, members, type Membership } from './members'

const supplier = members[1]!
const [quote] = shopQuotes(supplier.id).filter(({ market }) => market === 0)

it.each<[string, Membership | undefined, string[]]>([
  ['none', undefined, ['shop']],
  ['on trial', { until: daysAgo(-30), onTrial: true }, ['shop', 'lists']],
  ['that ends today', { until: daysAgo(0) }, ['shop', 'lists', 'history', 'deposit']],
  ['that has expired', { until: daysAgo(1) }, ['shop']],
])('with a membership %s a supplier has %s', (_, rawMaterial, expected) => {
  supplier.bought = { rawMaterial }
  const standing = {
    shop: shopQuotes(supplier.id).includes(quote!),
    lists: publishedQuotes(0, Number(quote!.modelId), quote!.ifFupai).some(({ id }) => id === quote!.id),
    history: has(supplier, 'history'),
    deposit: hasDeposit(supplier),
  }
  expect(Object.entries(standing).flatMap(([name, holds]) => holds ? name : [])).toEqual(expected)
})

import type { PresaleOffer } from '@/component/trade/presale'

export const statuses = [
  { name: '有效', look: 'is-passed' },
  { name: '已撤盘', look: 'is-refused' },
  { name: '已过期', look: 'is-refused' },
] as const

export const isWithdrawn = ({ status }: PresaleOffer) => Number(status) === 1
export const statusOf = ({ status }: PresaleOffer) => statuses[Number(status ?? 2)] ?? statuses[2]

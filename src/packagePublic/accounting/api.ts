import { gateway } from '@/core/request'

/** Yuan for a US dollar. */
export const getPriceExchange = () => gateway.get<{ priceAmerica: number | string }>('/member/vietnam/vietnamPrice/getPriceExchange')

import { gateway } from '@/core/request'

/** What a member finds wrong on a datasheet; the pictures show it. */
interface Correction { phId: number | string, content: string, url: string[] }

export const sendCorrection = (correction: Correction) => gateway.put<unknown>('/portal/physicalProperty/error/m/add', correction)

import { gateway } from '@/core/request'

/** An error in a datasheet, with pictures that show it. */
interface Correction { phId: number | string, content: string, url: string[] }

export const sendCorrection = (correction: Correction) => gateway.put<unknown>('/portal/physicalProperty/error/m/add', correction)

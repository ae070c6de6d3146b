import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'

/** A certification or test document of a product. */
export interface AuthDocument { id: number | string, name: string, url: string }

/** Gives the address of a document; this costs the member points. */
export const getDocumentUrl = (id: AuthDocument['id']) => gateway.get<string>(pathTo`/portal/wuxingAuthData/m/getUrl/${id}`)

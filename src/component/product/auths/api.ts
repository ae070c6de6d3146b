import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'

/** A certification or test document of a product. */
export interface AuthDocument { id: number | string, name: string, url: string }

/** The address of a document that costs points. */
export const getDocumentUrl = (id: AuthDocument['id']) => gateway.get<string>(pathTo`/portal/wuxingAuthData/m/getUrl/${id}`)

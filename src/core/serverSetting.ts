import { pathTo } from './path'
import { gateway } from './request'

/** A switch or a text that the service sets for all apps; empty when it has none. */
export const serverSetting = async (key: string) =>
  (await gateway.get<{ confValue?: string } | null>(pathTo`/core/systemConfig/getByKey/${key}`))?.confValue ?? ''

import { gateway } from '@/core/request'
import { userId } from '@/core/session'
import { recordsOf } from '@/utils/records'

/** A programme that companies can join. */
export interface ServiceKind { name: string, openType: number | string }

interface JoinApplication { linkman: string, name: string, tel: string }

export const getServiceKinds = async () => recordsOf<ServiceKind>(await gateway.post('/member/memberServices/m/getSelect')).filter(({ name }) => name)

/** The service answers 1 when it has taken the application. */
export const applyToJoin = ({ name, openType }: ServiceKind, application: JoinApplication) =>
  gateway.post<number | string>('/portal/leaguerBjph/add', { ...application, content: `申请成为【${name}】`, field1: openType, userId: userId() })

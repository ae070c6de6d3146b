import { newBaseUrl } from '@/core/endpointBases'
import { address } from '@/core/route'
import { gateway, type PageReply } from '@/core/request'
import { sessionId } from '@/core/session'
import { fromWhere } from '@/platform/device'
import type { StoredExchange } from './conversation'
import type { Session } from './sessions'

const root = '/search/agent/ai'

export const getInit = () => gateway.get<{ greetingStr?: string } | null>(`${root}/getAiInit`)

/** The request that sends a question. The answer comes as server-sent events. */
export const questionRequest = (question: string, session: string | number, thinks: boolean) => ({
  url: `${newBaseUrl}${root}/getAiResult`,
  header: { 'Authorization': sessionId(), 'Content-Type': 'application/json' },
  body: JSON.stringify({ fromWhere: fromWhere(), question, sessionId: session, useThink: thinks ? 1 : 0 }),
})

export const getSessionId = () => gateway.get<string | number>(`${root}/getSessionId`)
export const addSession = () => gateway.get<string | number>(`${root}/addSession`)

/** The newest exchanges of a session, the newest first. */
export const getAnswerHistory = async (session: string | number) =>
  (await gateway.post<PageReply<StoredExchange>>(`${root}/getUserAnswerHistory`, { currentPage: 1, sessionId: session, size: 20 })).records ?? []

export const getHistorySessions = async () =>
  (await gateway.post<PageReply<Session>>(`${root}/getUserHistorySession`, { currentPage: 1, size: 20 })).records ?? []
export const deleteAllSessions = () => gateway.delete<unknown>(`${root}/deleteAllSession`)
export const deleteSingleSession = (session: string | number) => gateway.post<unknown>(`${root}/deleteBySessionIds`, [session])

export const feedbackCorrect = (historyId: string | number) => gateway.put<unknown>(address(`${root}/aiFeedBackCorrect`, { historyId }))

/** The faults that a member finds in an answer: the number of a reason, or 0. */
interface Feedback { errorMsg: string, forQuestion: number, forAnswer: number, forFormat: number }
export const submitFeedback = (historyId: string | number, feedback: Feedback) => gateway.post<unknown>(`${root}/aiFeedBack`, { ...feedback, historyId })

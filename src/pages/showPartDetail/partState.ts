/** The state of an exhibition on `today`. All days are texts like 2026-03-31. */
export function partState({ countDown, startTime, endTime }: { countDown: number, startTime: string, endTime: string }, today: string) {
  if (countDown > 0) return { text: `倒计时${countDown}天`, tone: 'text-up' }
  return startTime <= today && today <= endTime ? { text: '进行中', tone: 'text-link' } : { text: '展会结束', tone: 'text-up' }
}

const kinds: Record<string, string> = { 0: '线上会议', 1: '线下会议', 2: '线下会展' }
export const getTypeText = (type: number | string | null) => kinds[String(type)] ?? '未知类型'

/** The state of an exhibition on the day `today` (YYYY-MM-DD), and its colour. */
export function stateOf({ countDown, endTime }: { countDown: number, endTime: string }, today: string) {
  if (countDown > 0) return { text: `距开展还有${countDown}天`, colour: '#a85c0a' }
  return endTime < today ? { text: '已结束', colour: 'var(--muted)' } : { text: '进行中', colour: '#2ba471' }
}

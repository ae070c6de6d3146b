/** How a complaint stands, by its `status`. */
export const complaintStates: ({ label: string, look: string } | undefined)[] = [
  { label: '未处理', look: 'bg-page' },
  { label: '受理中', look: 'bg-#e4f1fb text-link' },
  { label: '已撤诉', look: 'is-waiting' },
  { label: '投诉不成立', look: 'is-refused' },
  { label: '投诉成立', look: 'is-passed' },
]

/** Only who has complained can take it back, and once; whether it is too late the server says. */
export const mayWithdraw = ({ role, status }: { role: number, status: number }) => Number(role) !== 1 && Number(status) !== 2

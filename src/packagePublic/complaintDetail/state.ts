/** The states of a complaint; the index is its `status`. */
export const complaintStates: ({ label: string, look: string } | undefined)[] = [
  { label: '未处理', look: 'bg-page' },
  { label: '受理中', look: 'bg-#e4f1fb text-link' },
  { label: '已撤诉', look: 'is-waiting' },
  { label: '投诉不成立', look: 'is-refused' },
  { label: '投诉成立', look: 'is-passed' },
]

/** True when the member can withdraw the complaint: he has made it, and hasn't withdrawn it yet. The server refuses if it is too late. */
export const mayWithdraw = ({ role, status }: { role: number, status: number }) => Number(role) !== 1 && Number(status) !== 2

/** The container sizes, under the Vietnam station's codes. */
export const containerLabels: Record<string, string> = { 10: '20尺柜', 20: '40尺柜', 30: '40尺高柜' }

export const taxLabel = (pType: unknown) => Number(pType) === 1 ? '含税' : '未税'

export const taxLabel = (pType: unknown) => Number(pType) === 1 ? '含税' : '未税'

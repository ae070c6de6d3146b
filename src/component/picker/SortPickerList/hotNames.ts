/** The trade names that are asked for most. */
const hotNames = ['PP', 'ABS', 'PC', 'HDPE', 'LLDPE', 'LDPE', 'PA6', 'PA66', 'POM', 'PVC', 'GPPS', 'HIPS']

/** Those of the records that bear one, the most asked for first. */
export const hotOf = <T extends { name: string }>(records: T[]) => hotNames.flatMap(hot => records.find(({ name }) => name === hot) ?? [])

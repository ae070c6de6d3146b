/** The trade names that are asked for most. */
const hotNames = ['PP', 'ABS', 'PC', 'HDPE', 'LLDPE', 'LDPE', 'PA6', 'PA66', 'POM', 'PVC', 'GPPS', 'HIPS']

/** The records with one of these names, the most popular first. */
export const hotOf = <T extends { name: string }>(records: T[]) => hotNames.flatMap(hot => records.find(({ name }) => name === hot) ?? [])

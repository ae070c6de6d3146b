/** The sizes of a container. Forms hold an index of this list. */
export const containerSizes = ['20尺', '40尺', '40尺高柜']
/** The names of containers of these sizes. */
export const containerNames = ['20尺柜', '40尺柜', '40尺高柜']
/** The servers' numbers of these sizes; the international station has others (`stations`). */
export const containerCodes = [10, 20, 30]

/** Gives the name for a server's number; for an unknown one that of the largest container. */
export const containerName = (code: unknown) => containerNames[containerCodes.indexOf(Number(code))] ?? containerNames[2]!

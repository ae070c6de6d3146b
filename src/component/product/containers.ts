/** The sizes of a container. Forms hold a size by its place here. */
export const containerSizes = ['20尺', '40尺', '40尺高柜']
/** The same sizes, each named as a container. */
export const containerNames = ['20尺柜', '40尺柜', '40尺高柜']
/** The servers' numbers of these sizes; the international station has others (`stations`). */
export const containerCodes = [10, 20, 30]

/** The name that belongs to a server's number; any other number stands for the largest. */
export const containerName = (code: unknown) => containerNames[containerCodes.indexOf(Number(code))] ?? containerNames[2]!

/** Where the pictures of a form are stored: a folder for each day, its date without leading zeros. */
export const pictureFolder = (box: string, day = new Date()) =>
  `vell-image/${box}/${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}/`

/** The certificates that a masterbatch can have. The servers use their index. */
export const certificates = ['SGS认证', 'UL认证', 'FDA认证', 'ROHS认证', 'MSDS认证', '其他认证'] as const

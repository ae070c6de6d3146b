/** What a masterbatch may be certified by; the servers know each by its place here. */
export const certificates = ['SGS认证', 'UL认证', 'FDA认证', 'ROHS认证', 'MSDS认证', '其他认证'] as const

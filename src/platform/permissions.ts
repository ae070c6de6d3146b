import { isIos } from './device'

/** Asks for the permission to use the camera. "blocked": it can only be given in the phone's settings. */
export function requestCamera(): Promise<'granted' | 'refused' | 'blocked'> {
  // #ifdef APP-PLUS
  // If an iPhone hasn't asked the person yet, it does so when the camera opens.
  if (isIos()) return Promise.resolve(/^(authorized|not determined)$/.test(uni.getAppAuthorizeSetting().cameraAuthorized) ? 'granted' : 'blocked')
  return new Promise(done => plus.android.requestPermissions(
    ['android.permission.CAMERA'],
    ({ granted, deniedAlways }) => done(granted.length ? 'granted' : deniedAlways.length ? 'blocked' : 'refused'),
    () => done('refused'),
  ))
  // #endif
  // #ifndef APP-PLUS
  return Promise.resolve('granted')
  // #endif
}

/** True when the app already has the permission to locate the phone. It doesn't ask for it. */
export async function mayLocate(): Promise<boolean> {
  // #ifdef APP-PLUS
  return uni.getAppAuthorizeSetting().locationAuthorized === 'authorized'
  // #endif
  // #ifndef APP-PLUS
  const permission = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined)
  return permission?.state === 'granted'
  // #endif
}

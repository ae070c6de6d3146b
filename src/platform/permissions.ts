import { isIos } from './device'

/** Asks for the camera. "blocked": only the phone's settings can still allow it. */
export function requestCamera(): Promise<'granted' | 'refused' | 'blocked'> {
  // #ifdef APP-PLUS
  // An iPhone that was never asked does so itself when the camera opens.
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

/** Whether the phone lets the app know where it is; nobody is asked. */
export async function mayLocate(): Promise<boolean> {
  // #ifdef APP-PLUS
  return uni.getAppAuthorizeSetting().locationAuthorized === 'authorized'
  // #endif
  // #ifndef APP-PLUS
  const permission = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined)
  return permission?.state === 'granted'
  // #endif
}

type ServiceName =
  | 'dialogPay'
  | 'applePay'
  | 'exitApp'
  | 'openWebview'
  /** Calls its `listener` when the anti-addiction service tells the player to quit. */
  | 'onAntiAddiction'
  /** Calls its `listener` when a payment that had been left hanging was delivered. */
  | 'onPaySupplement'
  | 'setClipboard'
  /** Asks the player to rate the game in the store. */
  | 'requestRating'
  /** Ends the app's own login. */
  | 'logout'
  /** Deletes the player's account, after asking him as the store wants it. */
  | 'deleteAccount';

/** What an app does for the game beyond the SDK's messages; it may lack some. Each settles when it is done. */
export type NativeServices = { [K in ServiceName]?: (options?: any) => Promise<unknown> };

/** Rejects when the app doesn't offer the service. */
export async function callService(name: ServiceName, options: unknown = {}) {
  const service = globalThis.nativeServices?.[name];
  if (!service) throw new Error(`The app has no ${name}`);
  return service(options);
}

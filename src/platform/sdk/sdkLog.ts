/*
 * Writes the SDK's log lines under one prefix, with debug lines passing only while the shared
 * configuration allows them.
 */
import { Debuger } from '../../app/Debuger';

/** What the SDK was started with. */
export const sdkConfig: { isOpenDebug: boolean; isHideIOSProtocol?: boolean; apmPostArea?: number } = {
  isOpenDebug: true,
};

export function sdkLog(...values: unknown[]) {
  Debuger.LogContent(`[QSDK] ${values.map((value) => `${write(value)} `).join('')}`);
}

export function sdkDebug(...values: unknown[]) {
  if (sdkConfig.isOpenDebug) sdkLog(...values);
}

function write(value: unknown) {
  if (['string', 'number', 'bigint'].includes(typeof value)) return value;
  // Values that can't be written as JSON, such as cyclic objects, must not make logging throw.
  try {
    return JSON.stringify(value);
  } catch {
    return 'tryJsonStringify fail';
  }
}

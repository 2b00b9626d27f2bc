import type { MiniGameRuntime } from './MiniGameRuntime';
import type { NativeRuntime } from './NativeRuntime';
import type { NativeServices } from './NativeServices';
import type { PlatformSdk } from './PlatformSdk';

interface VerificationTool {
  /** Starts watching. */
  bootstrap(): void;
  /** Lets the player prove that he is human. */
  verify(): Promise<boolean>;
}

declare global {
  /** Everywhere but in a plain browser. */
  var QSDK: PlatformSdk;
  /** Guards the game against manipulation, on hosts that have it. */
  var VERIFY: VerificationTool | undefined;

  // Each host has one of these: WeChat, ByteDance, QQ, Huawei, the native apps.
  var wx: MiniGameRuntime | undefined;
  var tt: MiniGameRuntime | undefined;
  var qq: MiniGameRuntime | undefined;
  var qg: MiniGameRuntime | undefined;
  var nativeRuntime: NativeRuntime | undefined;

  /** What the apps do for the game beyond the SDK's messages. */
  var nativeServices: NativeServices | undefined;
}

import { PICTURES, VERSION, WALLKEY } from '../../app/settings';
import type { ShowEvent } from '../MiniGameRuntime';
import { platform as sdk } from '../Platform';
import type { HostPlatform, MiniGamePlatform } from './HostPlatform';

/** What most hosts start the SDK with. */
export function startOptions(gameId: string, share = { title: '默认分享标题', picture: 'share.png' }) {
  return {
    env: QSDK.ENV.Production,
    gameId,
    gameVersion: VERSION,
    shareData: { title: share.title, query: 'key=val', imageUrl: PICTURES + share.picture },
    getUserInfoBtn: {
      type: 'image',
      image: `${PICTURES}enterbutton.png`,
      style: { width: 200, height: 70, top: 200, left: 80 },
    },
    stdAutoUpload: true,
    tgaAutoUpload: true,
    openGetShareTheme: true,
    useShareAdapter: true,
    openShareTimeline: true,
    /** Milliseconds that a player must be away for a share that the host doesn't confirm. */
    shareSuccessDiff: 2000,
    reportSubscribeMessage: true,
    expireTime: 6,
    wallKey: WALLKEY,
  };
}

/** Does nothing once the SDK runs; after a failure it can be tried again. */
export async function startSdk(platform: HostPlatform, options: object) {
  if (platform.initSuccess) return;
  const answer = await sdk.init(options);
  globalThis.VERIFY?.bootstrap();
  platform.initSuccess = true;
  return answer;
}

/** Keeps the id of the user that the SDK has logged in. */
export function hearLogins(platform: HostPlatform) {
  QSDK.onLogin({
    listener: ({ userSdk }) => {
      platform.uniqueId = userSdk?.uniqueId ?? '';
    },
  });
}

/** Restarts the game with a new version as soon as the player agrees. */
export function offerUpdates({ runtime }: MiniGamePlatform) {
  if (!runtime.getUpdateManager || !runtime.exitMiniProgram) return;
  const updates = runtime.getUpdateManager();
  updates.onUpdateReady(() => {
    runtime.showModal({
      title: '更新提示',
      content: '新版本已经准备好，是否重启应用？',
      showCancel: false,
      success: ({ confirm }) => {
        if (confirm) updates.applyUpdate();
      },
    });
  });
}

export function saveMemory({ runtime }: MiniGamePlatform) {
  if (runtime.onMemoryWarning && runtime.triggerGC) runtime.onMemoryWarning(() => runtime.triggerGC!());
}

/** Keeps the screen on, which every return to the game has to ask for again. */
export function hearReturns({ runtime }: MiniGamePlatform, onReturn: (event: ShowEvent) => void) {
  if (!runtime.onShow || !runtime.setKeepScreenOn) return;
  const keepScreenOn = () => runtime.setKeepScreenOn!({ keepScreenOn: true });
  keepScreenOn();
  runtime.onShow((event) => {
    onReturn(event);
    keepScreenOn();
  });
}

/** The player is back, perhaps by a friend's card. */
export function welcomeBack({ game }: HostPlatform, event: ShowEvent) {
  game?.shareManager?.setInvitedIdHot(event);
  game?.timerManager?.resetDateNowRecord();
}

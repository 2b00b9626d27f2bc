import { HUAWEI_PACKAGE, VERSION } from '../app/settings';
import { ask } from '../engine/miniGame/ask';
import type { GameApplication } from '../game/GameApplication';
import { PlatformType } from './IPlatform';
import { MiniGamePlatform } from './MiniGamePlatform';
import { platform as sdk } from './Platform';

/** The Huawei quick game. Its login data is fetched by `init`; logins use it. */
export class PlatformQuesselHW extends MiniGamePlatform {
  type = PlatformType.HW;
  readonly runtime = globalThis.qg!;

  override async init(game: GameApplication) {
    this.adVideoUnit = 'mirvonew_mix-1';
    const { Production: env } = QSDK.ENV;
    await this.start(game, { env, gameId: 'mirvohw_mix', gameVersion: VERSION, ...HUAWEI_PACKAGE });
    this.loginData = await this.login();
  }

  protected override followHost() {
    this.runtime.onShow!((event) => this.welcomeBack(event));
  }

  showUserProtocol = () => sdk.ui.showUserProtocol();
  showPrivacyPolicy = () => sdk.ui.showPrivacyPolicy();

  /** Puts the game on the device's home screen. False when it is there already. */
  async makeDeskLink(): Promise<boolean> {
    if (await ask<boolean>((answer) => this.runtime.hasShortcutInstalled(answer))) return false;
    const message = 'Adds the shortcut to the desktop for convenient use next time.';
    await ask((answer) => this.runtime.installShortcut({ message, ...answer }));
    return true;
  }
}

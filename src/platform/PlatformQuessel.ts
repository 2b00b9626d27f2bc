import { ask } from '../engine/miniGame/ask';
import type { GameApplication } from '../game/GameApplication';
import { hostAnswer, OWN_PATIENCE } from './hostAnswer';
import { PlatformType, type UserKey } from './IPlatform';
import { MiniGamePlatform } from './MiniGamePlatform';
import type { HostButton } from './MiniGameRuntime';

/** The WeChat mini game. */
export class PlatformQuessel extends MiniGamePlatform {
  type = PlatformType.WECHAT;
  gameCircleBtn: HostButton | null = null;
  readonly runtime = globalThis.wx!;

  override async init(game: GameApplication) {
    this.adVideoUnit = 'mirvonew_mix-1';
    const options = this.startOptions('mirvonew_mix');
    await this.start(game, { ...options, usePrivateShare: true, isGameTGALogUseRoleId: true });
    await this.weakLogin();
  }

  override async getLastUserKey(): Promise<UserKey> {
    try {
      const key = ask<UserKey>((answer) => this.runtime.getUserCryptoManager().getLatestUserKey(answer));
      const { encryptKey, version, iv } = await hostAnswer(key, OWN_PATIENCE);
      return { encryptKey, version, iv };
    } catch {
      return super.getLastUserKey();
    }
  }

  override toMiniProgramById(appId: string, path: string, extraData: unknown) {
    return this.openMiniProgram(appId, path, extraData);
  }

  override getNotchData() {
    return this.readMenuButton({ bottom: 84, height: 32 });
  }

  /** Nothing of it can be seen: the game draws what lies underneath. */
  override createGameCircleBtn(left: number, top: number, width: number, height: number) {
    if (this.gameCircleBtn) return;
    const button = this.runtime.createGameClubButton({
      type: 'text',
      text: '',
      image: '',
      icon: '',
      style: {
        left,
        top,
        width,
        height,
        backgroundColor: '',
        borderColor: '',
        borderWidth: 0,
        borderRadius: 0,
        color: '#ffffff',
        textAlign: 'center',
        fontSize: 30,
        lineHeight: 30,
      },
    });
    button.show();
    this.gameCircleBtn = button;
  }

  override hideGameCircleBtn() {
    this.gameCircleBtn?.destroy();
    this.gameCircleBtn = null;
  }
}

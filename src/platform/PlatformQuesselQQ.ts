import { Debuger } from '../app/Debuger';
import { PICTURES } from '../app/settings';
import { ask } from '../engine/miniGame/ask';
import type { GameApplication } from '../game/GameApplication';
import { PlatformType } from './IPlatform';
import { MiniGamePlatform } from './MiniGamePlatform';
import type { AudioPlayer, UploadOptions } from './MiniGameRuntime';

/** The QQ mini game. */
export class PlatformQuesselQQ extends MiniGamePlatform {
  type = PlatformType.QQ;
  innerAudioContext: AudioPlayer | null = null;
  readonly runtime = globalThis.qq!;

  override async init(game: GameApplication) {
    this.adVideoUnit = 'mirvo_qq';
    await this.start(game, { ...this.startOptions('mirvo_mix_qq'), usePrivateShare: true });
    this.runtime.showShareMenu();
    await this.weakLogin();
  }

  /** The store's reviewers want to see the user agreement before anything else, and read it as long as they like. */
  override async showProtocol() {
    await QSDK.showUserProtocol?.();
  }

  override toMiniProgramById(appId: string, path: string, extraData: unknown) {
    return this.openMiniProgram(appId, path, extraData);
  }

  override getNotchData() {
    return this.readMenuButton({ bottom: 40, height: 32 });
  }

  /** Sends the picture that the player chooses to a server; resolves with its answer. */
  override async uploadFile({
    count,
    url,
    name,
    formData,
    header,
  }: { count: number } & UploadOptions): Promise<string> {
    const { runtime } = this;
    const filePath = await this.choosePicture(count);
    if (!filePath) return '';
    runtime.showLoading({ title: '上传中', mask: true });
    try {
      const form = { url, name, formData, header, filePath };
      const answer = await ask<{ data: string }>((callbacks) => runtime.uploadFile({ ...form, ...callbacks }));
      return answer.data;
    } finally {
      runtime.hideLoading();
    }
  }

  // ---- Music through the host's own player

  playBgmMusic() {
    if (this.innerAudioContext) {
      this.innerAudioContext.play();
      this.startBgmMusic();
      return;
    }
    const player = this.runtime.createInnerAudioContext();
    this.innerAudioContext = player;
    player.autoplay = true;
    player.loop = true;
    player.volume = 0.5;
    player.src = `${PICTURES}bgm_main.mp3`;
    player.onPlay(() => Debuger.LogContent('开始播放'));
    player.onError(({ errMsg, errCode }) => console.warn(errMsg, errCode));
  }

  /** After a pause the volume may be another one. */
  startBgmMusic() {
    this.innerAudioContext!.volume = 0.5;
  }
}

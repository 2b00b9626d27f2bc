import { ofPlayer } from '../../app/PlayerScope';
import { delay } from '../../app/time';
import type { GameApplication } from '../../game/GameApplication';
import { EMBounsType } from '../../generated/records';
import { hostAnswer } from '../../platform/hostAnswer';
import type { AdBonusPoint } from '../../platform/IPlatform';
import { catchUp } from '../../ui/helpers/catchUp';

/** Milliseconds that the player waits for a video before he may do something else. */
const PATIENCE = 15_000;

/** What players get for watching a video. */
export class AdBonusManager {
  /** The player waits for a video, or watches it. */
  readonly isWatching = ofPlayer(() => false);

  constructor(private readonly game: GameApplication) {}

  /**
   * Shows a video, and tells whether the player has watched it to its end. Then he is connected again, and in the game.
   * If he hasn't, he knows. What he watches after he has given up waiting counts too.
   */
  async watch(point: AdBonusPoint): Promise<boolean> {
    const { guiTipsManager, platform, playerScope, soundManager, staticConfig } = this.game;
    if (this.isWatching.value) return false;
    this.isWatching.value = true;
    let isWaiting = true;
    let isInGame = true;
    playerScope.onEnd(() => {
      isInGame = false;
    });
    const letGo = () => {
      if (isWaiting && isInGame) this.isWatching.value = false;
      isWaiting = false;
    };
    this.trace(point, '0');
    const video = platform.playAdVideo(point);
    hostAnswer(video, PATIENCE).catch(letGo);
    const isWatched = await video;
    this.trace(point, isWatched ? '1' : '2');
    if (isWatched) {
      await catchUp();
      this.trace(point, '3');
    }
    letGo();
    if (!isInGame) return false;
    if (!isWatched) guiTipsManager.showTips('adPlayFailed');
    // The video has silenced it.
    soundManager.palyMusic(staticConfig.SoundConfig.bgm_main);
    return isWatched;
  }

  /** What a button that begins a video rests for: some hosts never tell how it went, and then he can try again. */
  untilLetGo(work: Promise<unknown>) {
    return Promise.race([work, delay(PATIENCE)]);
  }

  trace(point: AdBonusPoint, step: string) {
    this.game.platform.traceLog('playAdVideo', { c_step_str: step, c_data_str: point });
  }

  /** Offers something for diamonds, or for a video, while what it is `about` stays. `claim` asks the server for it. */
  offer(
    { costNum, ...offer }: { content: string; adBonusPoint: AdBonusPoint; costNum?: number; about?: () => unknown },
    claim: (paidBy: EMBounsType) => unknown,
  ) {
    const { guiManager, staticConfig } = this.game;
    return guiManager.pushPanelFrom(guiManager.pressedPanel, 'UIConfrimAD', {
      ...offer,
      costNum: costNum ?? staticConfig.SettingConfig.adSkipCost,
      buycallback: () => claim(EMBounsType.CostDiamond),
      adcallback: () => claim(EMBounsType.Video),
    });
  }

  // ---- Bonuses that belong to no feature: there are none

  async init() {}

  async check() {
    return EMBounsType.None;
  }

  async play() {}
}

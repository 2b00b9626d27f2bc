import { delay } from '../../app/time';
import type { GameApplication } from '../../game/GameApplication';
import { EffectItem } from '../../ui/effects/EffectItem';
import { View } from '../../ui/View';

/** How much faster wings beat when they were tapped, and for how many seconds. */
const FLUTTER = { speed: 3.2, seconds: 1.1 };

/** A pair of wings by themselves. They beat slowly; a tap has them flutter. */
export class WingFigure extends View.with({ wing: EffectItem }) {
  private game!: GameApplication;
  private templateId = 0;

  /** 0 leaves the place empty. */
  setData(game: GameApplication, templateId: number) {
    this.game = game;
    if (templateId === this.templateId) return;
    this.templateId = templateId;
    const animation = game.staticConfig.getWingsConfigById(templateId)?.animation;
    if (animation) this.wing.setDataByEffectName(game, `wing/${animation}`, 'stand', true, true);
    else this.wing.clear();
  }

  async onTap() {
    const { spine } = this.wing;
    if (!spine || spine.timeScale > 1 || !this.templateId) return;
    spine.timeScale = FLUTTER.speed;
    this.game.soundManager.palySound('wing_flutter');
    await delay(1000 * FLUTTER.seconds);
    spine.timeScale = 1;
  }
}

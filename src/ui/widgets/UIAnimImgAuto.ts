import { Component, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

/** A moving face: pictures of the atlas named "<id>_01", "<id>_02" and so on, over and over. */
export class UIAnimImgAuto extends Component {
  /** The sprite beside it unless the layout names one. */
  img!: Sprite;
  /** Milliseconds from picture to picture. */
  speed = 100;
  private game!: GameApplication;
  private imgId = '';
  private maxNum = 0;
  private index = 0;

  override onMade() {
    this.img ??= this.getComponent(Sprite)!;
  }

  startAnimation(game: GameApplication, imgId: string, maxNum: number) {
    Object.assign(this, { game, imgId, maxNum, index: 0 });
    this.run();
  }

  override onEnable() {
    this.run();
  }

  override onDisable() {
    this.unscheduleAllCallbacks();
  }

  private run() {
    if (!this.imgId) return;
    this.next();
    this.schedule(this.next, this.speed / 1000);
  }

  private readonly next = () => {
    // The tenth is "_010".
    this.game.atlasManager.AttachImage(this.img, `${this.imgId}_0${this.index + 1}`);
    this.index = (this.index + 1) % this.maxNum;
  };
}

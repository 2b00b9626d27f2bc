import { Node, type Point, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EffectItem } from '../../../ui/effects/EffectItem';
import { View } from '../../../ui/View';

/** The effect that is seen flying. */
export interface BulletLook {
  effect: string;
  bundle: string;
}

export interface BulletData {
  game: GameApplication;
  /** Places on the screen. */
  from: Point;
  to: Point;
  /** Of the flight, in ms. */
  time: number;
  autoMove: boolean;
  /** Goes when it has arrived. */
  autoDestroy: boolean;
  /** None: the layout's own picture. */
  showInfo: BulletLook | null;
  finishCallBack(): void;
}

/** Something that a fighter shoots. It is drawn flying to the left. */
export class UIBattleBulletItem extends View.with({ picture: Node, effect: EffectItem }) {
  set data(data: BulletData) {
    const { game, showInfo } = data;
    this.picture.active = !showInfo;
    if (showInfo) {
      this.effect.setDataByEffectName(game, showInfo.effect, 'stand', true, true, null, showInfo.bundle);
    }
    if (data.autoMove) this.fly(data);
  }

  private async fly({ from, to, time, autoDestroy, finishCallBack }: BulletData) {
    const { node } = this;
    const start = node.parent!.toLocal(from.x, from.y);
    const end = node.parent!.toLocal(to.x, to.y);
    const [dx, dy] = [end.x - start.x, end.y - start.y];
    node.setPosition(start.x, start.y);
    // Mirrored rather than turned over, so that it never flies upside down.
    if (dx > 0) node.scaleX = -node.scaleX;
    node.angle = dx === 0 ? 0 : (Math.atan(dy / dx) * 180) / Math.PI;
    if (
      !(await tween(node)
        .to(time / 1000, end)
        .start())
    )
      return;
    finishCallBack();
    if (autoDestroy) node.destroy();
  }
}

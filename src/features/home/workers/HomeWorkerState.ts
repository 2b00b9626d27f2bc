import { Node, Sprite } from '../../../engine';
import type { EMHomeWorkerState } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** One of the faces that workers make the more they collect in a day. The one that they make now stands out. */
export class HomeWorkerState extends UIItemTemplate.with({ face: Sprite, light: Node }) {
  declare data: EMHomeWorkerState;

  override dataChanged() {
    this.scope.follow(
      () => this.game.homeManager.getMyHomeWorkerState() === this.data,
      (isNow) => {
        this.light.active = isNow;
        this.face.gray = !isNow;
        this.node.setScale(isNow ? 1.2 : 1);
      },
    );
  }
}

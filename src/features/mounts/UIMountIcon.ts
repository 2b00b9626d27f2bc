import { Skeleton } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { View } from '../../ui/View';
import { MountIcon } from './MountIcon';

/** A mount by itself: in offers, rewards and lists. */
export class UIMountIcon extends View {
  get effect() {
    return this.node.getComponentInChildren(Skeleton)!;
  }

  get MountIcon() {
    return this.node.getComponentInChildren(MountIcon)!;
  }

  setData(game: GameApplication, templateId: number, scale?: number) {
    this.MountIcon.setData(game, templateId, scale);
    this.effect.play('idel', true);
  }
}

import type { Node } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import type { ItemIconInfoEx } from './ItemIconInfoEx';
import type { UIItemIconEx } from './UIItemIconEx';

/** A row that makes its item icon when it gets its first reward, and keeps it. */
export abstract class RewardIconRow<T> extends UIItemTemplate<T> {
  itemIconEx?: UIItemIconEx;
  /** What the icon shows, or will show when it has loaded. */
  private info!: ItemIconInfoEx;
  private isMaking = false;

  async initItemIcon(info: ItemIconInfoEx, parent: Node) {
    this.info = info;
    if (this.itemIconEx) this.itemIconEx.setData(this.game, info);
    if (this.itemIconEx || this.isMaking) return;
    this.isMaking = true;
    // Without a parent nobody misses the icon.
    this.itemIconEx = await this.game.itemIconTemplateManager.addItemIcon(parent).catch(() => undefined);
    this.isMaking = false;
    this.itemIconEx?.setData(this.game, this.info);
  }
}

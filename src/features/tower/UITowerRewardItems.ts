import { Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { View } from '../../ui/View';
import { UITowerRewardItem } from './UITowerRewardItem';

/** All slots for cards, also those that aren't open yet. */
export class UITowerRewardItems extends View.with({ UIItemsEx }) {
  private readonly scope = new Scope(this);

  override onMade() {
    this.node.once('destroyed', this.scope.dispose, this.scope);
  }

  /** `needscore`: see `CardSlot`. */
  setData(game: GameApplication, needscore: boolean) {
    this.scope.dispose();
    this.scope.follow(
      () => game.towerManager.getInfo()?.maxCardSlotCount ?? 0,
      (count) => {
        const slots = Array.from({ length: count }, (_, index) => ({ index, needscore }));
        this.UIItemsEx.setData(game, slots);
      },
    );
  }

  /** In their order. */
  get slots(): UITowerRewardItem[] {
    return this.UIItemsEx.items.map((node) => node.getComponent(UITowerRewardItem)!);
  }
}

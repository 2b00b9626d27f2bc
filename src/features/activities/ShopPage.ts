import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';
import { showTimeLeft } from './showTimeLeft';

/** What a page of gift packs asks of the manager of its activity. */
export interface ShopSource {
  getActiveEndAt(): number;
  getShopList(): readonly ShopGoodsEntry[];
}

/** Gift packs. An activity's own page says which; its layout is `Packs` of activityPages.tsx. */
export abstract class ShopPage extends Panel.with({ labTime: Label, UIItemsEx }) {
  override showMask = false;

  protected abstract readonly source: ShopSource;

  override onShow(game: GameApplication) {
    this.showTime();
    // It may have closed with the activity's end.
    if (!this.isValid) return;
    this.scope.follow(
      () => this.source.getShopList(),
      (list) => this.UIItemsEx.setDataNoDestoryItems(game, list),
    );
  }

  /** For pages that tell it in another way. */
  protected showTime() {
    showTimeLeft(this, this.labTime, () => this.source.getActiveEndAt());
  }
}

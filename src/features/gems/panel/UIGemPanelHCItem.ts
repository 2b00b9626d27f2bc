import { Node, type Touch } from '../../../engine';
import type { GDItem } from '../../../generated/records';
import { GemIcon } from '../../../items/icons/GemIcon';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

interface SlotData {
  gem(): GDItem | null;
  take(gem: GDItem, touch: Touch): void;
}

/** One of the three places for gems that shall become a better one. */
export class UIGemPanelHCItem extends UIItemTemplate.with({ gemIcon: GemIcon, objNoHave: Node }) {
  declare data: SlotData;

  override addListener() {
    this.node.on('touchstart', this.onTouchStart, this);
  }

  override dataChanged() {
    this.scope.follow(
      () => this.data.gem(),
      (gem) => {
        this.gemIcon.node.active = gem !== null;
        this.objNoHave.active = gem === null;
        if (gem) this.gemIcon.setData(gem.gemInfo!);
      },
    );
  }

  private onTouchStart(touch: Touch) {
    const gem = this.data.gem();
    if (gem) this.data.take(gem, touch);
    else this.game.guiTipsManager.showTips('UIGemPanel_chooseBelow');
  }
}

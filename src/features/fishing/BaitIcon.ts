import { Label, Sprite } from '../../engine';
import { UIFishBaseType } from '../../generated/records';
import { getItemQualityTextAndColor } from '../../items/itemQuality';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** The bait on the hook. A tap opens the bait box. */
export class BaitIcon extends UIItemTemplate.with({ icon: Sprite, quality: Sprite, labLv: Label }) {
  override dataChanged() {
    const { game, scope } = this;
    const { fishManager, staticConfig } = game;
    const mode = fishManager.getMode(UIFishBaseType.fish);
    scope.follow(
      () => mode.curUseBaitId,
      (bait) => {
        this.icon.image = staticConfig.getItemConfigById(bait)?.icon ?? '';
        this.quality.image = bait ? getItemQualityTextAndColor(game, bait).qualityFrame : 'icon_quality_01';
      },
    );
    scope.bind(this.labLv, 'string', () => mode.baitText(mode.curUseBaitId));
  }

  onTap() {
    this.game.guiManager.pushPanel('UIFishBait', { fishType: UIFishBaseType.fish });
  }
}

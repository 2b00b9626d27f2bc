import { lengthText } from '../../app/amounts';
import { UIText } from '../../app/UIText';
import { Label, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMFishType } from '../../generated/records';
import { ask } from '../../ui/helpers/ask';
import { Panel } from '../../ui/Panel';
import type { FishItemInfo } from './FishItemInfo';

/** One kind of fish, and the longest that the player has caught of it. */
export class UIFishDetailsSecond extends Panel.with({
  icon: Sprite,
  iconBg: Sprite,
  fishName: Label,
  fishType: Label,
  recordDesc: Label,
  desc: Label,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication, data: FishItemInfo) {
    const { atlasManager, fishManager } = game;
    const { subtype } = data.itemConf!;
    const known = fishManager.getFishAtlas(data.templateId);
    this.fishName.string = data.name;
    this.fishName.color = data.qualityColor!;
    this.fishName.outlineColor = data.qualityOutColor!;
    this.fishType.string = fishManager.getFishTypeName(subtype);
    this.desc.string = data.desc;
    atlasManager.AttachImage(this.icon, data.icon, data.resBundle);
    atlasManager.AttachImage(this.iconBg, data.quality);
    if (subtype === EMFishType.Rubbish) this.recordDesc.string = UIText.wu;
    else if (!known) this.recordDesc.string = UIText.UIPetAtlasSingleItem_noget;
    else {
      const length = lengthText(Number(known.maxLen.toFixed(2)), 'cm');
      this.recordDesc.string = `${UIText.UIFishDetailsSecond_record}: ${length}`;
    }
    // What fails is asked again when he opens it next.
    if (known?.isNew) ask(() => fishManager.fishBaseData?.requestFishAtlasNewClear(data.templateId));
  }
}

import { StringDefine } from '../../../app/StringDefine';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node, RichText, Skeleton } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { Panel } from '../../../ui/Panel';

/** Says what automatic merging does and spends, and starts it. */
export class UIPetFuseEntrust extends Panel.with({
  dbEgg: Skeleton,
  labEggName: Label,
  costTicket: UICostIdNumTemplate,
  costDiamond: UICostIdNumTemplate,
  /** Diamonds follow when the tickets run out. */
  objDiamond: Node,
  labKeep: RichText,
}) {
  override onShow(game: GameApplication) {
    const { SettingConfig, getPetEggConfigById } = game.staticConfig;
    const { petEntrustBuyEggId, petEntrustRemainQuality: quality } = SettingConfig;
    const egg = getPetEggConfigById(petEntrustBuyEggId);
    if (egg) {
      this.dbEgg.play(egg.actionName, true);
      this.labEggName.string = egg.name;
      this.costTicket.setData(game, EMValueItemId.PetTicket, egg.costPetTicket, true);
      this.costDiamond.setData(game, EMValueItemId.Diamond, egg.costDiamond, true);
    }
    this.costTicket.node.active = !!egg?.costPetTicket;
    this.objDiamond.active = !!egg?.costDiamond;
    const letters = `<color=${StringDefine.petQualityColor[quality]}>${StringDefine.qualityPetText[quality]}</color>`;
    this.labKeep.string = StringUtil.stringFormat(UIText.UIPetFuseEntrust_keep, letters);
  }

  onBtnStartClick() {
    this.game.petManager.entrustStart.value = true;
    this.onBtnClosedClick();
  }
}

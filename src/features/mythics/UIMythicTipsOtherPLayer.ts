import type { GameApplication } from '../../game/GameApplication';
import type { GDBattleTarget, GDBattleTargetEquip } from '../../generated/records';
import { MythicTips } from './MythicTips';

interface Worn {
  data: GDBattleTargetEquip;
  mythicMap: GDBattleTarget['mythicsQualityLv'];
}

/** The mythic that another player wears. */
export class UIMythicTipsOtherPLayer extends MythicTips {
  override onShow(_game: GameApplication, { data, mythicMap }: Worn) {
    this.showMythic(data.templateId, () => data.level);
    this.showSuits(mythicMap);
    for (const mark of [this.lab_suit1Bg, this.lab_suit2Bg, this.lab_suit3Bg]) mark.active = false;
  }
}

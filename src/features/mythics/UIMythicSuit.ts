import { levelText } from '../../app/amounts';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { percent, suitEffect } from './mythicTexts';
import { SUITS } from './suits';

/** What the three suits of mythics give, and what they need for more. */
export class UIMythicSuit extends Panel.with({
  lab_suit1Level: Label,
  lab_suit1AddPro: Label,
  lab_suit1SurplusLevelUpgrade: Label,
  lab_suit1describe: Label,
  lab_suit2Level: Label,
  lab_suit2AddPro: Label,
  lab_suit2SurplusLevelUpgrade: Label,
  lab_suit2describe: Label,
  lab_suit3Level: Label,
  lab_suit3AddPro: Label,
  lab_suit3SurplusLevelUpgrade: Label,
  lab_suit3describe: Label,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { mythicsManager, staticConfig } = game;
    const { SettingConfig } = staticConfig;
    const { mythicsStageLevel: stage } = SettingConfig;
    const sums = mythicsManager.getLevelPro();
    SUITS.forEach((quality, index) => {
      const suit = `lab_suit${(index + 1) as 1 | 2 | 3}` as const;
      const levels = sums.get(quality)!;
      const missing = mythicsManager.getMissing(quality);
      this[`${suit}Level`].string = levelText(levels);
      this[`${suit}AddPro`].string = suitEffect(game, index, levels);
      this[`${suit}SurplusLevelUpgrade`].string = missing
        ? StringUtil.stringFormat(UIText.UIMythic_suitMissing, missing)
        : StringUtil.stringFormat(UIText.UIMythic_suitLeft, stage - (levels % stage));
      this[`${suit}describe`].string = StringUtil.stringFormat(
        UIText.UIMythic_suitRule,
        staticConfig.getAttributeConfigById(SettingConfig.mythicsStageLevelAttributeType[index])?.name,
        percent(SettingConfig.mythicsUnlockAttributeValue[index]),
        stage,
        percent(SettingConfig.mythicsStageLevelAttributeValue[index]),
      );
    });
  }
}

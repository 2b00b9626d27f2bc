import { EMFunctionType } from '../../app/EMFunctionType';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { EMEquipSlot } from '../../generated/records';
import { entry } from '../../ui/entries/FeatureEntry';
import type { GemTipsData } from './UIGemTips';

export default [
  entry<GemTipsData>(EMFunctionType.Gem, {
    needs: ['playerItems', 'playerEquips'],
    locked: 'toOpenGem',
    /** The slot among the equipment tells what is in it; everybody else goes to the workshop. */
    open({ guiManager, playerManager, staticConfig }, slot) {
      // Gems need a blueprint to lie in, which the first chapters bring.
      if (!playerManager.getEquipByEMEquipSlot(EMEquipSlot.GemSlot)) {
        const { SysOpenGem } = staticConfig.SettingConfig;
        guiManager.showTips(StringUtil.stringFormat(UIText.tongGuanChapterIdToOpenGem, SysOpenGem));
        return false;
      }
      return slot ? guiManager.pushPanel('UIGemTips', slot) : guiManager.pushPanel('UIGemPanel');
    },
  }),
  // A tab of the workshop.
  entry(EMFunctionType.GemHeCheng),
];

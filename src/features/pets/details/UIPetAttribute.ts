import { AttributeItemData } from '../../../app/AttributeItemData';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDPetData } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** All attributes of a pet. */
export class UIPetAttribute extends Panel.with({ proList: UIItemsEx }) {
  override showMask = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { templateId, level }: Pick<GDPetData, 'templateId' | 'level'>) {
    const { petManager } = game;
    const pairs = petManager.getEquipPros(petManager.getPetAttributeList(templateId, level));
    const rows = pairs.filter(([, value]) => value !== 0).map(([type, value]) => new AttributeItemData(type, value));
    rows.forEach((row, index) => {
      row.index = index;
    });
    this.proList.setData(game, rows);
  }

  onBtnHelpClick() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanel('UIHelp', helpManager.getHelpConf('宠物属性说明'));
  }
}

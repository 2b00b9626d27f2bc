import { StringDefine } from '../../app/StringDefine';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UIHuntingEquipItem } from './UIHuntingEquipItem';

/** What the hunter wears, and how strong he is. */
export class UIHuntingGameEquipAndPro extends UIItemTemplate.with({
  UIHuntingEquipItems: [UIHuntingEquipItem],
  UIItemsEx,
}) {
  override dataChanged() {
    const { game, scope } = this;
    const { huntingManager } = game;
    for (const [index, slot] of StringDefine.huntingEquipTypeIds.entries()) {
      this.UIHuntingEquipItems[index]?.updateItem(game, slot);
    }
    scope.follow(
      () => huntingManager.getHunterAttributes().basePro.map(({ num }) => num),
      () => this.UIItemsEx.setDataNoDestoryItems(game, huntingManager.getHunterAttributes().basePro),
    );
  }

  onBtnOtherProClick() {
    const { guiManager, huntingManager } = this.game;
    guiManager.pushPanelFrom(this, 'UIPlayerOtherPros', huntingManager.getHunterAttributes().otherPro);
  }
}

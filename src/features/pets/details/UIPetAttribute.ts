import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDPetData } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { ScrollViewArrowVertical } from '../../../ui/lists/ScrollViewArrowVertical';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** All attributes of a pet. */
export class UIPetAttribute extends Panel.with({ proList: UIItemsEx, objUp: Node, objDown: Node }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, pet: Pick<GDPetData, 'templateId' | 'level'>) {
    const { petManager } = game;
    new ScrollViewArrowVertical().initWithUIItemEx(this.proList, this.objUp, this.objDown);
    this.scope.follow(
      () => petManager.getAttributeRows(petManager.getPetAttributeList(pet.templateId, pet.level)),
      (rows) => this.proList.setDataNoDestoryItems(game, rows),
    );
  }

  onBtnHelpClick() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanel('UIHelp', helpManager.getHelpConf('宠物属性说明'));
  }
}

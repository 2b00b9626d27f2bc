import { levelText } from '../../../app/amounts';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { EMFishSlot } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { showProperties } from './propertyList';
import { pieceParts, showPiece } from './showPiece';
import { FishEquipTrainTab, UIFishEquipTrain } from './UIFishEquipTrain';

/** A piece of tackle and what it does. */
export class UIFishEquip extends Panel.with({ ...pieceParts, labLevel: Label, proItemsEx: UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  private data!: EMFishSlot;

  override onShow(game: GameApplication, slot: EMFishSlot) {
    this.data = slot;
    const { fishManager } = game;
    const equip = fishManager.getEquipData(slot);
    if (!equip) return;
    showPiece(game, this.scope, this, equip);
    this.scope.bind(this.labLevel, 'string', () => levelText(equip.level));
    showProperties(this, this.proItemsEx, () => fishManager.getEquipPropertyData(slot));
  }

  onBtnEnterClick() {
    this.game.guiManager.pushPanel(UIFishEquipTrain, { type: this.data, tab: FishEquipTrainTab.lvUp });
  }
}

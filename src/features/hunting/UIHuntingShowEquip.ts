import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDHunterEquip } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIShowEquipItem } from '../equipment/UIShowEquipItem';
import { HuntingPanel } from './HuntingPanel';

/** The piece from a box beside the one that the hunter wears: he puts it on, throws it away, or decides later. */
export class UIHuntingShowEquip extends HuntingPanel.with({
  oldItem: UIShowEquipItem,
  downItem: UIShowEquipItem,
  /** Only for a piece that waits. */
  objButtons: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;

  override onShow(game: GameApplication, { item }: { item: GDHunterEquip }) {
    const { huntingManager } = game;
    const worn = huntingManager.getEquipByEMEquipSlot(huntingManager.slotOf(item));
    const isWorn = worn?.id === item.id;
    this.downItem.setData(game, item);
    this.oldItem.node.active = worn !== null && !isWorn;
    if (worn && !isWorn) this.oldItem.setData(game, worn);
    if (!isWorn) this.downItem.setArrow(worn);
    this.downItem.obDownTitle!.active = this.objButtons.active = !isWorn;
    // Whatever has settled it: a request may have been done although its answer was lost.
    if (isWorn) return;
    this.closeOnChange(() => huntingManager.getTempEquip()?.id);
  }

  onBtnWearClick() {
    return this.game.huntingManager.getGDHunter()!.requestWrapTempEquip();
  }

  onBtnDestroyClick() {
    return this.game.huntingManager.getGDHunter()!.requestDestoryTempEquip();
  }
}

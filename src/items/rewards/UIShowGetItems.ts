import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { ObtainedItemsPanel } from './ObtainedItemsPanel';

/** Lists won items. */
export class UIShowGetItems extends ObtainedItemsPanel.with({
  /** Where won gear waits: in the chest, one piece after the other. */
  objGear: Node,
}) {
  override onShow({ staticConfig }: GameApplication, { target }: { target: GDAward[] }) {
    this.showItems(target);
    this.objGear.active = target.some(({ templateId }) => staticConfig.getEquipConfigById(templateId));
  }
}

import type { AttributeItemData } from '../../../app/AttributeItemData';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDItem } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { MountStand } from '../MountStand';
import { headerParts, showMountHeader } from '../showMount';

interface Preview {
  data: GDItem;
  /** Its special attributes as they will be. */
  list: { data: AttributeItemData; isNew: boolean }[];
  callback: () => unknown;
}

/** Asks before two mounts become one. */
export class UIMountHeChengConfrim extends Panel.with({ stand: MountStand, ...headerParts, attributes: UIItemsEx }) {
  override depth = IPanelDepth.PanelFour;
  private callback!: () => unknown;

  override onShow(game: GameApplication, { data, list, callback }: Preview) {
    this.callback = callback;
    this.stand.setData(game, data.templateId);
    showMountHeader(game, this, data.templateId, data.mountsInfo?.level ?? 0);
    this.attributes.setData(game, list);
  }

  onBtnConfirmClick() {
    const answer = this.callback();
    this.onBtnClosedClick();
    return answer;
  }
}

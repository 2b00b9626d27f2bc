import { Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { GuildRaidType } from './GuildRaidType';

interface RaidItemData {
  type: GuildRaidType;
  clickFunc: (item: UIGuildRaidItem) => void;
}

/** An adventure in the menu: a header that unfolds. */
export class UIGuildRaidItem extends UIItemTemplate.with({ objSelect: Node }) {
  declare data: RaidItemData;
  /** What it says when it is unfolded. */
  objDown!: Node;
  objRedPanel!: Node;

  override addListener() {
    this.hideDown();
  }

  onBtnClick() {
    return this.data.clickFunc(this);
  }

  showDown() {
    this.unfold(true);
  }

  hideDown() {
    this.unfold(false);
  }

  private unfold(isOpen: boolean) {
    this.objSelect.active = isOpen;
    this.objDown.active = isOpen;
    this.objRedPanel.active = !isOpen;
  }
}

import { Button, Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UITools } from '../../../ui/UITools';
import type { GuildRaidType } from './GuildRaidType';

interface RaidItemData {
  type: GuildRaidType;
  clickFunc: (item: UIGuildRaidItem) => void;
}

/** An adventure in the menu: a header that unfolds. */
export class UIGuildRaidItem extends UIItemTemplate.with({
  btn: Button,
  /** What it says when it is unfolded. */
  objDown: Node,
  objSelect: Node,
  objRedPanel: Node,
}) {
  declare data: RaidItemData;

  override addListener() {
    UITools.AddButtonEvent(this.btn, () => this.data.clickFunc(this), this, true, this.game);
    this.hideDown();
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

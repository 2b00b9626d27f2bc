import { AttributeItemData } from '../../app/AttributeItemData';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIFishBaseType } from '../../generated/records';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../items/icons/UIItemIconEx';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { closeWhenOver } from './closeWhenOver';
import type { UIFishBaitItemData } from './UIFishBaitItem';

/** What a bait does, and the button that puts it on the hook. */
export class UIFishChangeBait extends Panel.with({
  icon: UIItemIconEx,
  labName: Label,
  labDesc: Label,
  proList: UIItemsEx,
  /** Why it does more here than in the shop. */
  labTackle: Label,
  btnChange: Button,
  /** In place of the button. */
  objInUse: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  private data!: UIFishBaitItemData;

  private get mode() {
    return this.game.fishManager.getMode(this.data.fishType ?? UIFishBaseType.fish);
  }

  override onShow(game: GameApplication, data: UIFishBaitItemData) {
    this.data = data;
    const { templateId } = data;
    const item = new ItemIconInfoEx(game, templateId, 0);
    item.canClick = false;
    this.icon.setData(game, item);
    this.labName.string = item.name;
    this.labDesc.string = item.desc;
    const properties = [...this.mode.getBaitProperty(templateId, true).values()];
    this.labTackle.node.active = properties.length > 0;
    this.proList.setData(
      game,
      properties.map(({ type, value }) => new AttributeItemData(type, value)),
    );
    this.scope.bind(this.objInUse, 'active', () => this.mode.curUseBaitId === templateId);
    this.scope.bind(this.btnChange.node, 'active', () => this.mode.curUseBaitId !== templateId);
    closeWhenOver(this, this.mode);
  }

  async onBtnChangeClick() {
    await this.mode.reqChangeBait(this.data.templateId);
    if (this.isValid) this.onBtnClosedClick();
  }
}

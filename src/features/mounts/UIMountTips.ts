import { Button, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { type GDBattleTargetEquip, GDItem } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { MountStand } from './MountStand';
import { attributeRows, headerParts, showMountHeader } from './showMount';

const NONE = { level: 0, mountsProperties: new Map() };

/** The mount in a slot among somebody's equipment. The own slot leads to the stable. */
export class UIMountTips extends Panel.with({
  btnEnter: Button,
  btn_otherplayer: Node,
  objHave: Node,
  objNoHave: Node,
  stand: MountStand,
  ...headerParts,
  proUIItemsEx: UIItemsEx,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(
    game: GameApplication,
    { self, target }: { self: boolean; target: GDItem | GDBattleTargetEquip | null },
  ) {
    this.btnEnter.node.active = self;
    this.btn_otherplayer.active = !self;
    this.objHave.active = target !== null;
    this.objNoHave.active = target === null;
    if (!target) return;
    const { level, mountsProperties } = target instanceof GDItem ? (target.mountsInfo ?? NONE) : target;
    showMountHeader(game, this, target.templateId, level);
    this.stand.setData(game, target.templateId);
    this.proUIItemsEx.setData(game, attributeRows(game, mountsProperties));
  }

  /** The tutorial's hand goes on there. */
  onBtnEnterClick() {
    const { guiManager, subscribeManager } = this.game;
    subscribeManager.callSubscribeFrame('UIMount');
    guiManager.pushPanel('UIMount');
    guiManager.closePanel(this, false);
  }
}

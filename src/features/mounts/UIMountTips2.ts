import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { MountStand } from './MountStand';
import { headerParts, joined, showMountHeader } from './showMount';

/** What a kind of mount begins with, for those who could win one. */
export class UIMountTips2 extends Panel.with({ stand: MountStand, ...headerParts, proUIItemsEx: UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication, templateId: number) {
    const row = game.staticConfig.getMountsConfigById(templateId);
    showMountHeader(game, this, templateId, 1);
    this.stand.setData(game, templateId);
    this.proUIItemsEx.setData(game, row && joined(game.mountManager.getDefaultAttributeByMountsConfig(row)));
  }
}

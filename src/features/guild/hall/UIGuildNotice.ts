import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';

/** What the leader wants members to know. */
export class UIGuildNotice extends Panel.with({ label: Label }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication) {
    this.label.string = game.guildManager.getMyGuildInfo()?.notice ?? '';
  }
}

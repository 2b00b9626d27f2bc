import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { GuildBattleMapEvent } from './GuildBattleMapEvent';

/** Leads back to the battle, or out of it. */
export class UIGuildBattleResume extends Panel.with({ labDesc: Label }) {
  override showMask = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(_game: GameApplication, { text }: { text: string }) {
    this.labDesc.string = text;
  }

  onBtnBackClick() {
    this.onBtnClosedClick();
    this.game.gbMapManager.emit(GuildBattleMapEvent.enterBattle);
  }

  /** For good. */
  async onBtnExitClick() {
    const { gbMapManager } = this.game;
    await gbMapManager.sendCancelOperation();
    if (await gbMapManager.reqExitBattle()) this.onBtnClosedClick();
  }
}

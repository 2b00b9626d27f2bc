import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { GuildBattleMapEvent } from './GuildBattleMapEvent';
import { surrender } from './surrender';

/** Leads back to the battle, or out of it. */
export class UIGuildBattleResume extends Panel.with({ labDesc: Label }) {
  override depth = IPanelDepth.PanelThree;

  override onShow({ gbManager }: GameApplication, { text }: { text: string }) {
    this.labDesc.string = text;
    // It may end while he thinks about it.
    this.closeOnChange(() => gbManager.battleFlag());
  }

  onBtnBackClick() {
    this.onBtnClosedClick();
    this.game.gbMapManager.emit(GuildBattleMapEvent.enterBattle);
  }

  /** For good. */
  async onBtnExitClick() {
    if (await surrender(this.game)) this.onBtnClosedClick();
  }
}

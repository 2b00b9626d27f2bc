import { EditBox, Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { LONGEST_NOTICE } from '../rules';

/** Lets the leader write the guild's notice. */
export class UIGuildNoticeChanged extends Panel.with({ input: EditBox, labLeft: Label }) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    this.input.string = game.guildManager.getMyGuildInfo()?.notice ?? '';
    this.onChange();
  }

  onChange() {
    this.labLeft.string = `${this.input.string.length}/${LONGEST_NOTICE}`;
  }

  async onBtnSaveClick() {
    const { guildManager } = this.game;
    const content = this.input.string;
    const isChanged = content !== guildManager.getMyGuildInfo()?.notice;
    if (isChanged) await guildManager.getMyGuildPlayer()!.requestUpdateNotice(content);
    if (this.isValid) this.onBtnClosedClick();
  }
}

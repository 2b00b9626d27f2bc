import { Label } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { GuildRaidType } from './GuildRaidType';

/** What the menu says of the guild battle. */
export class UIGuildRaidItemGuildBattle extends UIItemTemplate.with({ labDesc: Label }) {
  override dataChanged() {
    this.labDesc.string = this.game.guildRaidManager.getActivityDownDesc(GuildRaidType.Battle);
  }
}

import { getSettingStr } from '../../../app/configTexts';
import { Button, Label, Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UITools } from '../../../ui/UITools';
import { GuildRaidType } from './GuildRaidType';

/** What the menu says of the race between guilds, and the way into it. */
export class UIGuildRaidItemRace extends UIItemTemplate.with({
  labOpenTimeDesc: Label,
  labDesc: Label,
  btnFight: Button,
  btnFightGray: Button,
  btnFightRed: Node,
}) {
  initDown = false;

  override addListener() {
    for (const button of [this.btnFight, this.btnFightGray]) {
      UITools.AddButtonEvent(button, () => this.game.guildRaidManager.enter(this), this, true, this.game);
    }
  }

  override dataChanged() {
    const { game, scope } = this;
    const { guildRaidManager } = game;
    scope.bind(this.labOpenTimeDesc, 'string', () => getSettingStr(game, 'guildRaceOpenTimeShowText'));
    scope.bind(this.btnFightRed, 'active', () => guildRaidManager.showRaidRed() || guildRaidManager.showBtnSignUpRed());
  }

  showDown() {
    if (this.initDown) return;
    this.initDown = true;
    const { guildManager, guildRaidManager } = this.game;
    this.labDesc.string = guildRaidManager.getActivityDownDesc(GuildRaidType.Race);
    this.scope.follow(
      () => guildManager.isHaveUnion() && !guildRaidManager.obstacle,
      (canEnter) => {
        if (!guildManager.isHaveUnion()) return;
        this.btnFight.node.active = canEnter;
        this.btnFightGray.node.active = !canEnter;
      },
    );
  }
}

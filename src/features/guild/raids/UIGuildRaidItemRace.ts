import { getSettingStr } from '../../../app/configTexts';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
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
    UITools.AddButtonEvent(this.btnFight, this.enter, this, true, this.game);
    UITools.AddButtonEvent(this.btnFightGray, this.onBtnFightGrayClick, this, true, this.game);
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
      () => guildManager.isHaveUnion() && this.canEnter,
      (canEnter) => {
        if (!guildManager.isHaveUnion()) return;
        this.btnFight.node.active = canEnter;
        this.btnFightGray.node.active = !canEnter;
      },
    );
  }

  private get canEnter() {
    const { guildRaidManager } = this.game;
    return guildRaidManager.isThere && !guildRaidManager.isNewGuild() && !guildRaidManager.isNewMember();
  }

  private enter() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildRace');
  }

  private onBtnFightGrayClick() {
    const { guildRaidManager, guiManager, staticConfig } = this.game;
    const tell = (text: string) => guiManager.showTips(text);
    if (!guildRaidManager.isThere) return tell(UIText.noOpenTips_guildRaid);
    if (guildRaidManager.isNewGuild()) return tell(UIText.tips_UIGuildRaceTask_NoCanJoin_NewGuild);
    if (!guildRaidManager.isNewMember()) return this.enter();
    const hours = Math.ceil(staticConfig.SettingConfig.guildRaceNewMemberLimitTime / 3600);
    return tell(StringUtil.stringFormat(UIText.tips_UIGuildRaceTask_NoCanJoin_NewMember, hours));
  }
}

import { SwitchKeys } from '../../../app/SwitchKeys';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UITools } from '../../../ui/UITools';
import { GBSeasonState } from '../battle/GBSeasonState';
import { GuildRaidType } from './GuildRaidType';

/** The way to the guild battle: what it is, and when it takes place. */
export class UIGuildRaidItemGuildBattle extends UIItemTemplate.with({
  labDesc: Label,
  objOpen: Node,
  objNoOpen: Node,
  labOpenTimeDesc: Label,
  labOpenJoinTimeDesc: Label,
  btnFight: Button,
  btnFightGray: Button,
  btnFightRed: Node,
}) {
  override addListener() {
    UITools.AddButtonEvent(this.btnFight, this.onBtnFightClick, this, true, this.game);
    UITools.AddButtonEvent(this.btnFightGray, this.onBtnFightGrayClick, this, true, this.game);
  }

  override dataChanged() {
    const { game, scope } = this;
    const { gbManager, redPointManager } = game;
    const times = () => gbManager.getGuildBattleActivity();
    this.labDesc.string = game.guildRaidManager.getActivityDownDesc(GuildRaidType.Battle);
    scope.bind(this.objOpen, 'active', () => this.hasSeason);
    scope.bind(this.objNoOpen, 'active', () => !this.hasSeason);
    scope.bind(this.labOpenTimeDesc, 'string', () => this.span(times()?.battleStartAt, times()?.battleEndAt));
    scope.bind(this.labOpenJoinTimeDesc, 'string', () => this.span(times()?.signUpStartAt, times()?.signUpEndAt));
    scope.bind(this.btnFight.node, 'active', () => this.isOpen);
    scope.bind(this.btnFightGray.node, 'active', () => !this.isOpen);
    scope.bind(this.btnFightRed, 'active', () => redPointManager.GuildBattleEnter);
  }

  private get hasSeason() {
    const { gbManager, switchManager } = this.game;
    return switchManager.get(SwitchKeys.GuildBattle) && gbManager.seasonState !== GBSeasonState.none;
  }

  private get isOpen() {
    return this.hasSeason && this.game.gbManager.isOldGuildOrMember();
  }

  /** 1/5 12:00–12:10, in the server's time. */
  private span(start = 0, end = 0) {
    const [from, to] = [start, end].map((time) => this.game.timerManager.getServerDate(time));
    const clock = (date: Date) => `${date.getHours()}:${String(date.getMinutes()).padStart(2, '0')}`;
    return `${from.getMonth() + 1}/${from.getDate()} ${clock(from)}–${clock(to)}`;
  }

  private onBtnFightClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildBattleEnterTips');
  }

  private onBtnFightGrayClick() {
    const { tips_UIGuildRace_activityIsNoStart, UIGuildRaidItemGuildBattle_new } = UIText;
    const reason = this.hasSeason ? UIGuildRaidItemGuildBattle_new : tips_UIGuildRace_activityIsNoStart;
    this.game.guiManager.showTips(reason);
  }
}

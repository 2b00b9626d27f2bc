import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { EMGuildBattleMemberLogType as Log, EMGuildBattlePlayerStatusType as Status } from '../../../generated/records';

// What members do, in the language that the player has now.

/** What he gives up when he goes on elsewhere. */
export function describeWork(status: Status, ground: string, ownerGuild: string) {
  const { stringFormat } = StringUtil;
  switch (status) {
    case Status.Attack:
      return stringFormat(UIText.UIGuildBattle_tips_attack, ground, ground);
    case Status.Broken:
      return stringFormat(UIText.UIGuildBattle_tips_broken, ownerGuild, ground);
    case Status.Collect:
      return stringFormat(UIText.UIGuildBattle_tips_collect, ground);
    case Status.Repair:
      return stringFormat(UIText.UIGuildBattle_tips_repair, ground);
    case Status.Explore:
      return UIText.UIGuildBattle_tips_explore;
    default:
      return '';
  }
}

export const statusTexts = () =>
  new Map<number, string>([
    [Status.None, UIText.UIGuildBattle_no_join],
    [Status.Idle, UIText.UIGuildBattleIdle],
    [Status.Attack, UIText.UIGuildBattleUnderOccupation],
    [Status.Collect, UIText.UIGuildBattleCollecting],
    [Status.Explore, UIText.UIGuildBattleUnderInvestigation],
    [Status.Broken, UIText.UIGuildBattleDestorying],
    [Status.Repair, UIText.UIGuildBattleUnderRepair],
    [Status.Injured, UIText.UIGuildBattleInjured],
    [Status.Exit, UIText.UIGuildBattleEnterTips_exit],
  ]);

export const statusColours = () =>
  new Map<number, string>([
    [Status.Idle, '#DD8639'],
    [Status.Attack, '#E11F1F'],
    [Status.Collect, '#248300'],
    [Status.Explore, '#DD8639'],
    [Status.Broken, '#B80200'],
    [Status.Repair, '#248300'],
    [Status.Injured, '#B80200'],
    [Status.Exit, '#DD8639'],
  ]);

export const logTexts = () =>
  new Map<number, string>([
    [Log.AttackPointWin, UIText.UIGuildBattleChange_strongpoint_win],
    [Log.AttackPointLose, UIText.UIGuildBattleChange_strongpoint_lose],
    [Log.DefendPointWin, UIText.UIGuildBattleDefend_strongpoint_win],
    [Log.DefendPointLose, UIText.UIGuildBattleDefend_strongpoint_lose],
    [Log.AttackBuildingWin, UIText.UIGuildBattleChangeOther_strongpoint_win],
    [Log.AttackBuildingLose, UIText.UIGuildBattleChangeOther__strongpoint_lose],
    [Log.DefendBuildingWin, UIText.UIGuildBattleDefendSelf_strongpoint_win],
    [Log.DefendBuildingLose, UIText.UIGuildBattleDefendSelf_strongpoint_lose],
    [Log.AttackResWin, UIText.UIGuildBattleDefendSelf_resource_win],
    [Log.AttackResLose, UIText.UIGuildBattleDefendSelf_resource_lose],
    [Log.DefendResWin, UIText.UIGuildBattleDefendSelf_collect_res_win],
    [Log.DefendResLose, UIText.UIGuildBattleDefendSelf_collect_res_lose],
  ]);

import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import {
  type GDGuildBattleGroundPlayer,
  EMGuildBattleMemberLogType as Log,
  EMGuildBattlePlayerStatusType as Status,
} from '../../../generated/records';
import type { Field } from './groundRules';

// What members do on the battlefield, and where.

/** Ground 0: nowhere. */
export interface MemberPlace {
  status: Status;
  slotId: number;
}

/** When he gets his next point of energy, in epoch ms. */
export function nextEnergyAt(
  { energyRecoverLastTime }: Pick<GDGuildBattleGroundPlayer, 'energyRecoverLastTime'>,
  { energyRecoverInterval }: Pick<Row<'GuildBattleBase'>, 'energyRecoverInterval'>,
) {
  return energyRecoverLastTime + energyRecoverInterval * 1000;
}

/** Who holds a stronghold and gathers beside it counts as gathering. */
export function placeOf(field: Field, { status, statusValue }: GDGuildBattleGroundPlayer, playerId: string) {
  const place: MemberPlace = { status, slotId: status === Status.Injured ? 0 : Number(statusValue) || 0 };
  if (status !== Status.Attack) return place;
  const guarded = field.getMapConf(place.slotId)?.ownSlots ?? [];
  const gathered = guarded.findLast((id) => field.getGroundPlayerInfo(id)?.id === playerId);
  return gathered ? { status: Status.Collect, slotId: gathered } : place;
}

/** The stronghold that he holds, unless it guards this ground. */
export function strongholdElsewhere(field: Field, groundId: number, member: GDGuildBattleGroundPlayer) {
  if (member.status !== Status.Attack) return null;
  const slotId = Number(member.statusValue);
  return field.getMapConf(slotId)?.ownSlots.includes(groundId) ? null : { status: Status.Attack, slotId };
}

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

// ---- In the language that the player has now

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

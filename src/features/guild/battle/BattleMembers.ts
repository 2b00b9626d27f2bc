import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import {
  type GDGuildBattleGroundPlayer,
  EMGuildBattleMemberLogType as Log,
  EMGuildBattlePlayerStatusType as Status,
} from '../../../generated/records';
import { BattleGroundRules } from './BattleGroundRules';

/** What a member does, and where; ground 0: nowhere. */
export interface MemberPlace {
  status: Status;
  slotId: number;
}

const COLOURS: Partial<Record<Status, string>> = {
  [Status.Idle]: '#DD8639',
  [Status.Attack]: '#E11F1F',
  [Status.Collect]: '#248300',
  [Status.Explore]: '#DD8639',
  [Status.Broken]: '#B80200',
  [Status.Repair]: '#248300',
  [Status.Injured]: '#B80200',
  [Status.Exit]: '#DD8639',
};

/** What members do on the ground, in words. */
export class BattleMembers extends BattleGroundRules {
  memberStataDesc = new Map<number, string>();
  memberStataColor = new Map<number, string>();
  memberLog = new Map<number, string>();

  override async loadMapData() {
    await super.loadMapData();
    // In the language that the player has now.
    this.setMemberLogDesc();
    this.setMemberStataDesc();
    this.setMemberStataColor();
  }

  setMemberStataDesc() {
    this.memberStataDesc = new Map([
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
  }

  setMemberStataColor() {
    this.memberStataColor = new Map(Object.entries(COLOURS).map(([status, colour]) => [Number(status), colour]));
  }

  setMemberLogDesc() {
    this.memberLog = new Map([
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
  }

  getMemberStata(status: number) {
    return this.memberStataDesc.get(status) ?? '';
  }

  getMemberStataColor(status: number) {
    return this.memberStataColor.get(status) ?? '#6B5A45';
  }

  getMemberLogDesc(logType: number) {
    return this.memberLog.get(logType) ?? '';
  }

  // ---- Where a member is busy

  getGroundPlayer(guildId: string, roleId: string) {
    return this.getGuildMemberData(guildId, roleId);
  }

  /** Who holds a stronghold and gathers beside it counts as gathering. */
  getPlayerGroundStatusAddSlotId(member: GDGuildBattleGroundPlayer): MemberPlace {
    const { status } = member;
    const place = { status, slotId: status === Status.Injured ? 0 : Number(member.statusValue) || 0 };
    if (status !== Status.Attack) return place;
    const guarded = this.getMapConf(place.slotId)?.ownSlots ?? [];
    const gathered = guarded.findLast((id) => this.isSelf(this.getGroundPlayerInfo(id)));
    return gathered ? { status: Status.Collect, slotId: gathered } : place;
  }

  /** The stronghold that he holds, unless it guards this ground. */
  getPlayerGroundStrongPointWatch(groundId: number, member: GDGuildBattleGroundPlayer): MemberPlace | null {
    if (member.status !== Status.Attack) return null;
    const slotId = Number(member.statusValue);
    return this.getMapConf(slotId)?.ownSlots.includes(groundId) ? null : { status: Status.Attack, slotId };
  }

  /** What keeps him from acting on this ground; null: nothing. */
  getPlayerGroundDesc(guildId: string, roleId: string, groundId: number): (MemberPlace & { desc: string }) | null {
    const member = this.getGroundPlayer(guildId, roleId);
    if (!member) return null;
    const place = this.getPlayerGroundStrongPointWatch(groundId, member) ?? this.getPlayerGroundStatusAddSlotId(member);
    if (place.slotId === groundId) return null;
    if (place.status === Status.Injured) return { ...place, desc: UIText.UIGuildBattle_tips_injured };
    const slot = this.getGroundInfo(place.slotId);
    const name = this.getMapResConf(place.slotId)?.name;
    if (!slot || name === undefined) return null;
    const isGuarded = this.getMapConf(place.slotId)?.ownSlots.includes(groundId);
    if (place.status === Status.Attack && isGuarded) return null;
    return { ...place, desc: this.describe(place.status, name, slot.ownerGuildId) };
  }

  private describe(status: Status, name: string, ownerGuildId: string) {
    const { stringFormat } = StringUtil;
    switch (status) {
      case Status.Attack:
        return stringFormat(UIText.UIGuildBattle_tips_attack, name, name);
      case Status.Broken:
        return stringFormat(UIText.UIGuildBattle_tips_broken, this.getGuildName(ownerGuildId), name);
      case Status.Collect:
        return stringFormat(UIText.UIGuildBattle_tips_collect, name);
      case Status.Repair:
        return stringFormat(UIText.UIGuildBattle_tips_repair, name);
      case Status.Explore:
        return UIText.UIGuildBattle_tips_explore;
      default:
        return '';
    }
  }

  getGuildName(guildId: string) {
    return this.game.tesselManager.getEntity(this.getGuild(guildId)?.guildBaseInfo)?.name ?? '';
  }

  /** The ground where the player is busy; 0: none. */
  get selfGroundId() {
    const member = this.selfMember;
    if (!member) return 0;
    const { slotId, status } = this.getPlayerGroundStatusAddSlotId(member);
    return [Status.Idle, Status.Exit, Status.Injured, Status.None].includes(status) ? 0 : slotId;
  }

  printGroundLog(groundId: number, ext?: unknown) {
    console.log(this.getGroundInfo(groundId), this.getGroundPlayerInfo(groundId), this.getGroundState(groundId), ext);
  }
}

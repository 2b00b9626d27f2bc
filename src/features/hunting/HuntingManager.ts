import { AttributeItemData } from '../../app/AttributeItemData';
import type { Row } from '../../app/data';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import type { EMEquipSlot, GDHunterEquip, GDHunterGroupMember } from '../../generated/records';
import { EMRewardState, EMPropertyType as Type } from '../../items/enums';
import { getItemRow } from '../../items/itemRows';

type Target = Row<'HuntTask'>;

const BASE: number[] = [Type.Speed, Type.Hp, Type.Atk, Type.Def];
/** Groups of the attribute table that a hunter has. */
const HUNTER_POOLS = [1, 2, 3];
/** A hunter's score grows in steps of so many seconds. */
const SCORE_STEP = 5;

/** Reads the hunt: rounds, the player's group and hunter, the group's targets. */
export class HuntingManager {
  constructor(private readonly game: GameApplication) {}

  /** The hunt is over. What else belongs to it was opened from these. */
  closedAllUI() {
    this.game.guiManager.closePanels('UIHuntingGame', 'UIHuntingTeamInfo', 'UIHuntingAttributeConversion');
  }

  // ---- Where everything is; null until it has arrived

  getInfo() {
    return this.game.tesselManager.getEntity(this.game.rootModel.player?.hunter);
  }

  getActivityInfo() {
    return this.game.tesselManager.getEntity(this.getInfo()?.activity);
  }

  /** Of the hunt that the player joined last, also when that is over. */
  getGroupInfo() {
    return this.game.tesselManager.getEntity(this.getInfo()?.currentGroup);
  }

  /** The same. */
  getGDHunter() {
    return this.game.tesselManager.getEntity(this.getInfo()?.currentRount);
  }

  // ---- Times

  getActiveStartAt() {
    return this.getActivityInfo()?.startAt ?? 0;
  }

  getActiveEndAt() {
    return this.getActivityInfo()?.endAt ?? 0;
  }

  private isOver(end: number) {
    return this.game.timerManager.hasCome(end + 1);
  }

  /** A round runs. */
  activeIng() {
    return this.game.timerManager.hasCome(this.getActiveStartAt()) && !this.isOver(this.getActiveEndAt());
  }

  /** The player has joined the current round, now or earlier. */
  private get isInRound() {
    return this.getInfo()?.currentRoundId === this.getActivityInfo()?.activityRoundId;
  }

  /** When his hunt ends: with the round, or earlier with his group's. */
  getEndAt() {
    const roundEnd = this.getActiveEndAt();
    const groupEnd = this.isInRound && this.getGroupInfo()?.endAt;
    return groupEnd ? Math.min(roundEnd, groupEnd) : roundEnd;
  }

  /** He is in a hunt. */
  isJoin() {
    return this.getGroupInfo() !== null && this.isInRound && !this.isOver(this.getEndAt());
  }

  /** His hunt is over, and he hasn't got what it has brought. */
  showUIHuntResult() {
    const info = this.getInfo();
    if (!info || !this.getActivityInfo() || info.currentRoundId === 0 || info.finalAwardGot) return false;
    return !this.isInRound || this.game.timerManager.hasCome(this.getEndAt());
  }

  /** How often he can still join this round; 0 or less: no more. */
  getPlayTime() {
    const info = this.getInfo();
    if (!info) return 0;
    const isNewRound = this.getActivityInfo() !== null && !this.isInRound;
    return info.roundJoinLimit - (isNewRound ? 0 : info.roundJoinTimes);
  }

  // ---- The group

  /** It has grown since the server told it last. Changes every second. */
  calculationMemberScore({ score, scoreSpeed, lastUpdateScoreAt }: GDHunterGroupMember) {
    const seconds = Math.floor((this.game.timerManager.timestamps.second - lastUpdateScoreAt) / 1000);
    return Math.ceil(seconds / SCORE_STEP) * scoreSpeed + score;
  }

  /** What he is shown with: when the hunt is over it grows no more. */
  scoreOf(member: GDHunterGroupMember) {
    return this.activeIng() && this.isJoin() ? this.calculationMemberScore(member) : member.score;
  }

  /** The best first. */
  getHuntMembers(): GDHunterGroupMember[] {
    return this.game.tesselManager
      .getEntities(this.getGroupInfo()?.members.values())
      .map((member) => ({ member, score: this.scoreOf(member) }))
      .sort((a, b) => b.score - a.score)
      .map(({ member }) => member);
  }

  getMyScore() {
    const id = this.game.rootModel.player?.id;
    const mine = this.getHuntMembers().find(({ playerId }) => playerId === id);
    return mine ? this.scoreOf(mine) : 0;
  }

  // ---- Targets

  getHuntGrounpLevel() {
    return this.getGroupInfo()?.level ?? 0;
  }

  getHuntTargetList(): Target[] {
    const { staticConfig } = this.game;
    const level = staticConfig.getHuntLevelConfigById(this.getHuntGrounpLevel());
    return level ? staticConfig.HuntTaskConfigList.filter(({ id }) => id <= level.taskCount) : [];
  }

  /** The player's place among those who have reached the target; 0: he hasn't. */
  getRank(targetId: number) {
    return this.getGDHunter()?.targetsRank.get(targetId) ?? 0;
  }

  getHuntTargetRewardState({ id }: Target): EMRewardState {
    if (this.getGDHunter()?.targetsAwardGot.get(id)) return EMRewardState.GetRewardSucc;
    return this.getRank(id) > 0 ? EMRewardState.CanGetReward : EMRewardState.NoCanReward;
  }

  private isReached(target: Target) {
    return this.getHuntTargetRewardState(target) !== EMRewardState.NoCanReward;
  }

  /** How many are reached, of how many. */
  getHuntTargetDesc() {
    const targets = this.getHuntTargetList();
    return StringUtil.stringFormat(
      '{0}/{1}',
      targets.filter((target) => this.isReached(target)).length,
      targets.length,
    );
  }

  /** Something can be claimed. */
  showTargetRed() {
    return this.getHuntTargetList().some(
      (target) => this.getHuntTargetRewardState(target) === EMRewardState.CanGetReward,
    );
  }

  /**
   * The score that the last and largest target takes, until it is reached. `isInPlaceOfClaim`: for a place where the
   * player could claim something; empty while he can.
   */
  getHuntTargetBossDesc(isInPlaceOfClaim = false) {
    const boss = this.getHuntTargetList().at(-1);
    if (!boss || this.isReached(boss) || (isInPlaceOfClaim && this.showTargetRed())) return '';
    return StringUtil.stringFormat(UIText.UIHunting_bossTarget, boss.teamTaskValue);
  }

  // ---- The hunter

  getHunterAttributes() {
    const totals = this.getGDHunter()?.totalAttributes;
    const attributes = this.game.staticConfig.AttributeConfigList.filter(({ pool }) => HUNTER_POOLS.includes(pool)).map(
      ({ id }) => new AttributeItemData(id, totals?.get(id) ?? 0),
    );
    const isBase = ({ attributeId }: AttributeItemData) => BASE.includes(attributeId);
    return { basePro: attributes.filter(isBase), otherPro: attributes.filter((one) => !isBase(one)) };
  }

  /** What he wears there. */
  getEquipByEMEquipSlot(slot: EMEquipSlot): GDHunterEquip | null {
    const { staticConfig, tesselManager } = this.game;
    const pieces = tesselManager.getEntities(this.getGDHunter()?.equips.values());
    return pieces.find((piece) => staticConfig.getItemConfigById(piece.templateId)?.subtype === slot) ?? null;
  }

  /** The piece from the last box, while the player hasn't decided about it. */
  getTempEquip() {
    return this.game.tesselManager.getEntity(this.getGDHunter()?.tempEquip);
  }

  slotOf({ templateId }: GDHunterEquip): EMEquipSlot {
    return getItemRow(this.game, templateId).subtype;
  }

  getCardNum(cardId: number) {
    return this.getGDHunter()?.cards.get(cardId) ?? 0;
  }

  getTeamCardNum(cardId: number) {
    return this.getGDHunter()?.teamCards.get(cardId) ?? 0;
  }

  /** What all cards add to the attributes. */
  getHuntCardAttMap(): Map<number, number> {
    const total = new Map<number, number>();
    for (const { id, attribute, teamValue, selfValue } of this.game.staticConfig.HuntCardConfigList) {
      const value = this.getTeamCardNum(id) * teamValue + this.getCardNum(id) * selfValue;
      total.set(attribute, (total.get(attribute) ?? 0) + value);
    }
    return total;
  }

  // ---- Red dots

  /** He can turn over a card for free. */
  showHelpCardRed() {
    return (this.getGDHunter()?.freeCardCount ?? 0) > 0;
  }

  /** An award waits. */
  showGameEndRed() {
    return this.showUIHuntResult();
  }
}

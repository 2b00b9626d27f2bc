import { computed } from '@vue/reactivity';
import { AttributeItemData } from '../../app/AttributeItemData';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { type Component, reportError, TypedEmitter } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import {
  EMActFishResultHandle,
  type EMFishSlot,
  EMTaskType,
  type GDFishActTask,
  type GDFishGroup,
  type GDFishGroupMember,
  type RespActFishGroupEndRewards,
  UIFishBaseType,
} from '../../generated/records';
import { EMRewardState, EMValueItemId } from '../../items/enums';
import { UIWait } from '../../ui/dialogs/UIWait';
import { behindCurtain } from '../../ui/helpers/behindCurtain';
import { read, send } from '../../ui/helpers/send';
import { addProperty, baitProperties, makeProperty, type Properties, roomsAt } from '../fishing/fishRules';
import { ActHolidayIsLandFishData } from './ActHolidayIsLandFishData';
import {
  allProperties,
  baitBonus,
  baitPerCast,
  deliveryAwards,
  finish,
  fishProperties,
  hasSailor,
  merge,
  roundProperties,
  SPECIAL_TYPES,
  tankProperties,
} from './islandRules';

/** What the player's group is at. */
export enum HolidayIsLandMapTimeState {
  prepare,
  competition,
  /** For a second. */
  result,
  end,
}

/** What the island is for the player now. */
export enum ActHolidayIsLandType {
  none,
  canJoin,
  noJoinCnt,
  end,
}

export enum HolidayIslandManagerEvents {
  /** A bait has been chosen. */
  closeBaitPanel = 'closeBaitPanel',
  /** The player has come to another place of the island. */
  showEnterAction = 'showEnterAction',
}

/** What the entry panel shows for each. */
const CONTENTS = {
  [ActHolidayIsLandType.none]: 'starttime',
  [ActHolidayIsLandType.canJoin]: 'join',
  [ActHolidayIsLandType.noJoinCnt]: 'unopened',
  [ActHolidayIsLandType.end]: 'starttime',
} as const;

const SECOND = 1000;

/** One of the group, with his place from 1. */
export interface RankedMember {
  data: GDFishGroupMember;
  rank: number;
}

/** Reads the fishing matches on the holiday island, and asks the server for them. Keeps no copies. */
export class HolidayIslandManager extends TypedEmitter<{ [event in HolidayIslandManagerEvents]: [] }> {
  /** Address of the group, as the server has told it last. */
  private readonly group = ofPlayer(() => '');
  /** The last group in which the player has cast. */
  private readonly tipsSeenIn = remembered('IsLandFishNewPlayerTipsKey', '');

  constructor(private readonly game: GameApplication) {
    super();
    game.fishManager.modes.set(UIFishBaseType.holidayIsLand, new ActHolidayIsLandFishData(game));
  }

  // ---- Where everything is; null until it has arrived

  get fishActData() {
    return this.game.tesselManager.getEntity(this.game.rootModel.player?.playerFishAct);
  }

  get fishBaseData() {
    return this.game.tesselManager.getEntity(this.fishActData?.fishActBase);
  }

  getFishBoxData() {
    return this.game.tesselManager.getEntity(this.fishActData?.fishActBox);
  }

  get fishLockPropertiesData() {
    return this.game.tesselManager.getEntity(this.fishActData?.fishActLockProperties);
  }

  get getHolidayIslandConf() {
    return this.game.tesselManager.getEntity(this.fishActData?.fishActivityGlobal);
  }

  get groupInfoStr() {
    return this.group.value;
  }

  get fishGroup(): GDFishGroup | null {
    return this.game.tesselManager.getEntity<GDFishGroup>(this.groupInfoStr);
  }

  get fishGroupId() {
    return this.fishBaseData?.fishGroupId ?? '';
  }

  get curUseBaitId() {
    return this.fishBaseData?.actBaitInUse ?? 0;
  }

  /** On the island he fishes with the tackle of his pond. */
  getEquipData(slot: EMFishSlot) {
    return this.game.fishManager.getEquipData(slot);
  }

  // ---- The period, and what the player can do in it

  getActiveStartAt() {
    return this.getHolidayIslandConf?.actStartAt ?? 0;
  }

  getActiveEndAt() {
    return this.getHolidayIslandConf?.actEndAt ?? 0;
  }

  isActHolidayIn() {
    const { timerManager } = this.game;
    return timerManager.hasCome(this.getActiveStartAt()) && !timerManager.hasCome(this.getActiveEndAt());
  }

  /** The entries that he has used up belong to this period. */
  isActiveCurrentSession() {
    const base = this.fishBaseData;
    return base !== null && this.getActiveStartAt() > 0 && base.fishActStartTime === this.getActiveStartAt();
  }

  getJoinActiveCnt() {
    const base = this.fishBaseData;
    if (!base || !this.isActHolidayIn()) return 0;
    const { fishActJoinMax } = this.game.staticConfig.FishActBaseConfig;
    return this.isActiveCurrentSession() ? Math.max(fishActJoinMax - base.fishActJoinCount, 0) : fishActJoinMax;
  }

  private readonly state = computed(() => {
    if (!this.getHolidayIslandConf || !this.fishBaseData) return ActHolidayIsLandType.none;
    if (!this.isActHolidayIn()) return ActHolidayIsLandType.end;
    const canJoin = this.getJoinActiveCnt() > 0 || this.getIsTeamExistIn();
    return canJoin ? ActHolidayIsLandType.canJoin : ActHolidayIsLandType.noJoinCnt;
  });

  get getActStata() {
    return this.state.value;
  }

  getStataValue(state: ActHolidayIsLandType) {
    return CONTENTS[state];
  }

  /** Milliseconds until the island opens. */
  getStartTime() {
    return Math.max(0, this.getActiveStartAt() - this.game.timerManager.timestamps.second);
  }

  /** He can go back to his match, which costs no entry; also when the answer about its group was lost. */
  getIsTeamExistIn() {
    const { fishGroupId = '', fishGroupEnd = 0 } = this.fishBaseData ?? {};
    return fishGroupId !== '' && this.isActHolidayIn() && !this.game.timerManager.hasCome(fishGroupEnd);
  }

  /** The period ends too soon for another match. */
  isActEndBeforeOneRoundTimeInside() {
    const { fishActJoinEndTime } = this.game.staticConfig.FishActBaseConfig;
    return this.game.timerManager.hasCome(this.getActiveEndAt() - fishActJoinEndTime * SECOND);
  }

  // ---- The match

  /** When the group begins to fish; without a group a length of time, of which nothing is left. */
  get startAt() {
    const wait = this.game.staticConfig.FishActBaseConfig.fishActGroupJoinTime * SECOND;
    const group = this.fishGroup;
    if (!group) return wait;
    return group.members.size >= group.memberMax ? group.startAt : group.createAt + wait;
  }

  private readonly phase = computed(() => {
    const State = HolidayIsLandMapTimeState;
    const group = this.fishGroup;
    const { timerManager } = this.game;
    if (!this.isActHolidayIn() || !group) return State.end;
    // Also a new group, which the second that all clocks go by is still behind.
    if (!timerManager.hasCome(this.startAt)) return State.prepare;
    if (!timerManager.hasCome(group.endAt)) return State.competition;
    return timerManager.hasCome(group.endAt + SECOND) ? State.end : State.result;
  });

  get mapTimeState() {
    return this.phase.value;
  }

  /** Asks which group he is in. Without an answer he is in none, until he asks again. */
  async reqRefreshGroupTeamInfo() {
    const { fishGroupId } = this;
    const response = await this.reqFishGroupInfo(fishGroupId);
    // He may have joined another one meanwhile.
    if (fishGroupId === this.fishGroupId) this.group.value = response?.groupInfo ?? '';
  }

  async reqFishGroupInfo(groupId: string) {
    return groupId ? read(() => this.fishActData!.requestFishGroupInfo(groupId)) : null;
  }

  /** The best first; null without a group, and (`checkEndTime`) when its match is over. */
  getGroupTeamList(checkEndTime = true) {
    const group = this.fishGroup;
    if (!group || (checkEndTime && this.game.timerManager.hasCome(group.endAt))) return null;
    return this.rank(group);
  }

  /** How the last match has ended. */
  async getGroupTeamRank() {
    const response = await this.reqFishGroupInfo(this.fishGroupId);
    const group = this.game.tesselManager.getEntity<GDFishGroup>(response?.groupInfo);
    return group && this.rank(group);
  }

  private rank({ members }: GDFishGroup): RankedMember[] {
    return this.game.tesselManager
      .getEntities([...members.values()])
      .sort((a, b) => b.score - a.score || a.scoreUpdateAt - b.scoreUpdateAt || a.playerUId - b.playerUId)
      .map((data, index) => ({ data, rank: index + 1 }));
  }

  /** 0: he has none now. */
  getSelfGroundRank() {
    const { player } = this.game.rootModel;
    return this.getGroupTeamList()?.find(({ data }) => data.id === player?.id)?.rank ?? 0;
  }

  // ---- The award of the last match

  canGetAward() {
    const base = this.fishBaseData;
    if (!base || !this.game.timerManager.hasCome(base.fishGroupEnd)) return false;
    return base.fishGroupId !== base.fishGroupAwardGot;
  }

  requestFinalAward(): Promise<RespActFishGroupEndRewards | null> {
    return send(() => this.fishActData!.requestActFishGroupEndRewards(this.fishGroupId));
  }

  private readonly claiming = ofPlayer(() => ({ award: null as Promise<boolean> | null }));

  /** Resolves with true when he has got it and seen it. Whoever asks meanwhile waits for the same. */
  async checkAndOpenAward() {
    const claiming = this.claiming.value;
    if (!claiming.award && !this.canGetAward()) return false;
    claiming.award ??= this.claimAward().finally(() => {
      claiming.award = null;
    });
    return claiming.award;
  }

  private async claimAward() {
    const s2c = await this.requestFinalAward();
    if (!s2c) return false;
    const { guiManager, showRewardManager } = this.game;
    await showRewardManager.show(() => guiManager.pushPanel('UIActHolidayIsLandAward', { s2c }));
    return true;
  }

  // ---- The way there

  /** False when he hasn't got there, and knows why. */
  async enterFishMain() {
    const { fishEntrustManager, guiManager, guiTipsManager } = this.game;
    const target = this.reqRefreshGroupTeamInfo();
    guiManager.pushPanel(UIWait, { target });
    await target;
    if (!this.fishGroup || this.mapTimeState >= HolidayIsLandMapTimeState.result) {
      guiTipsManager.showTips(this.fishGroup ? 'activityIsEnd' : 'UIActivityHolidayIsland_lost');
      return false;
    }
    try {
      const panel = await behindCurtain(this.game, UIText.UIFishGround_go_fish, () =>
        guiManager.pushPanel('UIActHolidayIsLandMap'),
      );
      if (panel) fishEntrustManager.onEntrustStop();
      return panel !== null;
    } catch (error) {
      reportError(error);
      guiTipsManager.showTips('functionNotLoaded');
      return false;
    }
  }

  /** Rejects when the server doesn't place him in a group. */
  sendJoinActFish() {
    return this.fishActData!.requestActJoinFishGroup();
  }

  needShowNewPlayerTips(groupId: string) {
    return this.tipsSeenIn.value !== groupId || groupId === '';
  }

  saveShowNewPlayerTipsData() {
    this.tipsSeenIn.value = this.fishGroup?.groupId ?? '';
  }

  // ---- Fishing

  reqFish() {
    return this.fishActData!.requestActFishStart();
  }

  /** Nothing when no cast is open, or the match doesn't run. */
  async reqFishEnd() {
    const isOpen = (this.fishBaseData?.actFishingStartTime ?? 0) > 0;
    if (!isOpen || this.mapTimeState !== HolidayIsLandMapTimeState.competition) return undefined;
    return this.fishActData!.requestActFishEnd();
  }

  reqFishResultFish() {
    return this.fishActData!.requestActFishResultHandle(EMActFishResultHandle.Commit);
  }

  reqFishAddBox() {
    return this.fishActData!.requestActFishResultHandle(EMActFishResultHandle.FishBox);
  }

  async reqChangeBait(baitId: number) {
    await this.fishActData!.requestActFishBaitChoose(baitId);
    this.emit(HolidayIslandManagerEvents.closeBaitPanel);
  }

  /** Whether he can cast. The standard bait takes over when another runs out. */
  async getFishCsondition() {
    const { guiTipsManager, rootModel, staticConfig } = this.game;
    const { fishActBaitInitId } = staticConfig.FishActBaseConfig;
    const bait = this.curUseBaitId;
    if (!bait) {
      guiTipsManager.showTips('noSetFishBait');
      return false;
    }
    if (bait !== fishActBaitInitId && rootModel.getItemCount(bait) < this.getFishCostBaitCnt()) {
      await this.reqChangeBait(fishActBaitInitId);
      guiTipsManager.showTips('ActHolidayIsLandMap_bait_tips');
    }
    return true;
  }

  getFishCostBaitCnt() {
    return baitPerCast(this.game.staticConfig, this.getFishAttribute());
  }

  // ---- Attributes

  private get keptFishes() {
    return [...(this.getFishBoxData()?.showFishes.values() ?? [])];
  }

  isSpecialRebirth(type: number) {
    return SPECIAL_TYPES.has(type);
  }

  getAllEquipPropertyData(): Properties {
    const properties = this.fishLockPropertiesData?.properties ?? new Map<number, number>();
    return new Map([...properties].map(([type, value]) => [type, makeProperty(type, value)]));
  }

  getFishAttribute(): Properties {
    return tankProperties(this.game.staticConfig, this.keptFishes);
  }

  getSingleFishAttribute(fishId: number, length: number): Properties {
    return fishProperties(this.game.staticConfig, fishId, length);
  }

  getBoxAddEquipPropertyData(): Properties {
    return merge(this.getAllEquipPropertyData(), this.getFishAttribute());
  }

  /** `addProEffect`: as much better as tackle and aquarium make it. */
  getBaitProperty(baitId: number, addProEffect: boolean): Properties {
    const bonus = addProEffect ? baitBonus(this.getFishAttribute(), this.getBoxAddEquipPropertyData()) : 0;
    return baitProperties(this.game.staticConfig, baitId, bonus);
  }

  mergeAllPropertyData(): Properties {
    const { staticConfig } = this.game;
    return allProperties(staticConfig, this.getAllEquipPropertyData(), this.keptFishes, this.curUseBaitId);
  }

  /** For panels that list them: what bends the rules stands by itself. */
  getAttributeList(properties: Properties) {
    const { staticConfig } = this.game;
    const rounded = merge(properties);
    roundProperties(staticConfig, rounded);
    const listed = (isSpecial: boolean) =>
      [...rounded.values()]
        .filter(({ type }) => this.isSpecialRebirth(type) === isSpecial)
        .map(({ type, value }) => new AttributeItemData(type, value))
        .sort((a, b) => a.attributeId - b.attributeId);
    return { baseList: listed(false), speList: listed(true) };
  }

  /** The attributes of somebody of the group, for `part` of a panel. */
  async openTeanmateDetails(playerId: string, part: Component | null = null) {
    const { guiManager, rootModel, staticConfig } = this.game;
    let properties = this.mergeAllPropertyData();
    if (playerId !== rootModel.player?.id) {
      const response = await read(() => this.fishActData!.requestActFishGroupOtherInfo(playerId));
      if (!response) return;
      properties = new Map();
      for (const [type, value] of response.otherInfo) addProperty(properties, type, value);
      finish(staticConfig, properties);
    }
    await guiManager.pushPanelFrom(part, 'UIActivityHolidayIslandAttributeDetails', properties);
  }

  // ---- What catches bring, and the aquarium

  /** `isFromBox`: a fish of the aquarium brings no points. */
  getFishSellAwardInfo(fishId: number, length: number, isFromBox = false) {
    return deliveryAwards(this.game.staticConfig, fishId, length, isFromBox ? null : this.mergeAllPropertyData());
  }

  getConfigShowProList(level: number) {
    return roomsAt(this.game.staticConfig.FishActBoxConfigList, level);
  }

  /** One fish with the attribute of a sailor is all that the aquarium takes. */
  isCanPutInBox(fishId: number) {
    const isSailor = (id: number) => hasSailor(this.game.staticConfig.getFishActConfigById(id));
    return !isSailor(fishId) || !this.keptFishes.some(({ templateId }) => isSailor(templateId));
  }

  fishBoxIsCanGrade() {
    const { rootModel, staticConfig } = this.game;
    const level = this.getFishBoxData()?.actFishBoxLevel ?? 0;
    const row = staticConfig.getFishActBoxConfigById(level);
    if (!row || level >= staticConfig.FishActBoxConfigList.length) return false;
    return rootModel.getItemCount(EMValueItemId.FishGroupScore) >= row.scoreCost;
  }

  // ---- Achievements

  private get tasks() {
    const tasks = this.game.tesselManager.getEntities([...(this.fishActData?.fishActTasks.values() ?? [])]);
    return tasks.filter(({ invalid }) => invalid === 0).sort((a, b) => a.taskId - b.taskId);
  }

  getTaskList() {
    return this.tasks.map(({ taskId }) => taskId);
  }

  getTaskData(taskId: number): GDFishActTask | null {
    return this.game.tesselManager.getEntity(this.fishActData?.fishActTasks.get(taskId));
  }

  getTaskConf(taskId: number) {
    return this.game.staticConfig.getFishTaskConfigById(taskId);
  }

  /** From 0; the last one when all have been claimed. */
  getTaskStep(taskId: number) {
    const task = this.getTaskData(taskId);
    if (!task) return 0;
    const steps = [...task.stepAwards.keys()].sort((a, b) => a - b);
    return steps.find((step) => !task.awardStatus.get(step + 1)) ?? steps.length - 1;
  }

  getTaskState(task: GDFishActTask | null) {
    if (!task) return EMRewardState.NoCanReward;
    const step = this.getTaskStep(task.taskId);
    if (task.awardStatus.get(step + 1)) return EMRewardState.GetRewardSucc;
    const isDone = task.curCount >= (task.taskCounts.get(step) ?? 0);
    return isDone ? EMRewardState.CanGetReward : EMRewardState.NoCanReward;
  }

  getTaskDesc(taskId: number, need: number, args: ReadonlyMap<number, number>) {
    const isOfQuality = this.getTaskData(taskId)?.taskType === EMTaskType.FishActQualityCount;
    const texts = [...args]
      .sort(([a], [b]) => a - b)
      .map(([, value], index) =>
        isOfQuality && index === 0 ? this.game.fishManager.getFishQualityText(value).toLowerCase() : String(value),
      );
    return StringUtil.stringFormat(this.getTaskConf(taskId)?.desc ?? '', need, texts.join(','));
  }

  requestTaskGetAward(taskId: number, step: number) {
    return send(() => this.fishActData!.requestActFishGetTaskAward(taskId, step));
  }

  /** For red dots. */
  get hasTaskAward() {
    return this.tasks.some((task) => this.getTaskState(task) === EMRewardState.CanGetReward);
  }
}

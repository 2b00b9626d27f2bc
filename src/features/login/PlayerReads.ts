import { shallowRef } from '@vue/reactivity';
import { comesTrue } from '../../app/comesTrue';
import { getShortageText } from '../../app/configTexts';
import type { CostIdNumData } from '../../app/DataTypes';
import type { Row } from '../../app/data';
import { MathUtil } from '../../app/MathUtil';
import { ofPlayer } from '../../app/PlayerScope';
import { delay } from '../../app/time';
import { TypedEmitter } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { EMEquipSlot, GDChapterInfo, GDItem, GDPlayer, GDUserInfo } from '../../generated/records';
import { summaryPlayerAllProperties } from '../../items/attributes/attributeSummaries';
import { findCounter } from '../../items/counters';
import { EMPropertyType } from '../../items/enums';
import type { Address } from '../../net/addresses';
import type { TesselEntity } from '../../net/tesselCodecUtils';
import { PlatformType } from '../../platform/IPlatform';
import { newestAttackAt } from '../arena/attacksOf';
import { settlementEnd } from '../arena/settlement';

/** The game server of the store reviews, which has only the core of the game. */
const REVIEW_SERVER = 0;

/** Milliseconds after the login by which the server keeps back what hasn't come. */
export const STATE_END = 10_000;
/** Milliseconds in which what a part names comes behind it. */
const AFTERMATH = 200;

type Chapter = Row<'Chapter'>;

/** What holds a part of what belongs to the player, such as his home or his pets. */
export type PlayerPart = {
  [K in keyof GDPlayer]: GDPlayer[K] extends Address<infer E extends TesselEntity>
    ? unknown extends E
      ? never
      : K
    : never;
}[keyof GDPlayer];

/** The logged-in player, and what many features ask about him. Watchers that ask run again when the answer changes. */
export class PlayerReads extends TypedEmitter<{ reconnect: [] }> {
  protected readonly _player = shallowRef<GDPlayer | null>(null);
  /** What hasn't come by now won't. */
  protected readonly isStateOver = ofPlayer(() => false);

  constructor(readonly game: GameApplication) {
    super();
  }

  /** Null while nobody is logged in. */
  get player() {
    return this._player.value;
  }

  /** Waits for what belongs to the player but may come a moment after his login. False when he has left. */
  async waitForPart(part: PlayerPart): Promise<boolean> {
    const { player } = this;
    const hasLeft = () => !player || player !== this.player;
    if (!this.hasPart(part)) await this.waitUntil(() => hasLeft() || this.hasPart(part));
    return !hasLeft();
  }

  /** Until it is here, with what it names; or until the server keeps it back. */
  protected async waitUntil(isHere: () => boolean) {
    await comesTrue(isHere, STATE_END);
    await delay(AFTERMATH);
  }

  /** It is here, or this server keeps it back. */
  hasPart(part: PlayerPart) {
    return this.isStateOver.value || !!this.find<TesselEntity>(this.player?.[part]);
  }

  // ---- Items

  /** How many the player holds, currencies included. */
  getItemCount(itemId: number): number {
    const { player } = this;
    if (!player) return 0;
    const counter = findCounter(player, itemId, (address) => this.find(address));
    if (counter) return counter.entity[counter.field];
    return this.game.playerManager.getItems(itemId).reduce((sum, { count }) => sum + count, 0);
  }

  /** With `isShowTips` the player reads what he lacks. */
  IsEnough(itemId: number, needCount: number, isShowTips = false) {
    if (needCount <= this.getItemCount(itemId)) return true;
    const item = isShowTips && this.game.staticConfig.getItemConfigById(itemId);
    if (item) this.game.guiManager.showTips(getShortageText(item));
    return false;
  }

  /** The first cost that the player can't pay is the one he reads of. */
  IsEnoughList(checkList: readonly CostIdNumData[], isShowTips = false) {
    return checkList.every(({ costId, costNum }) => this.IsEnough(costId, costNum, isShowTips));
  }

  /** An item of the bag by its key there. */
  getGDItem(id: string): GDItem | null {
    return this.find(this.game.playerManager.playerItems.items.get(id));
  }

  getGDItemByItemId(templateId: number): GDItem | null {
    return this.game.playerManager.getItems(templateId)[0] ?? null;
  }

  getWearEquip(slot: EMEquipSlot): GDItem | null {
    return this.game.playerManager.getEquipByEMEquipSlot(slot);
  }

  // ---- Chapters and levels

  getChapterInfo(chapterConfig: Chapter): GDChapterInfo | null {
    return this.player?.chapters.get(chapterConfig.id) ?? null;
  }

  private getDefeated(chapter: Chapter) {
    return this.getChapterInfo(chapter)?.defeatedMonster ?? 0;
  }

  /** The chapter that the player fights in: the first one that isn't cleared. */
  getCanPlayMaxChapterId(): number {
    const chapters = this.game.staticConfig.ChapterConfigList;
    const open = chapters.find((chapter) => this.getDefeated(chapter) !== chapter.contain.length);
    return (open ?? chapters.at(-1))?.id ?? 0;
  }

  /** The monster that stands in the player's way there; in a cleared chapter its last. */
  getCurMonsterIdByChapterId(chapterConfig: Chapter): number {
    const { contain } = chapterConfig;
    return contain[Math.min(this.getDefeated(chapterConfig), contain.length - 1)];
  }

  /** Some levels let a player go on only when he has cleared a chapter. */
  canAddPlayerExp(): boolean {
    const { staticConfig, playerManager } = this.game;
    const level = staticConfig.getRoleLevelConfigById(playerManager.level);
    if (!level) return false;
    const chapter = staticConfig.getChapterConfigById(level.requestChapter);
    return !chapter || this.getDefeated(chapter) === chapter.contain.length;
  }

  // ---- The arena

  /** The most fight tickets that the player can hold. */
  getMaxTicketCount(): number {
    const attributes = summaryPlayerAllProperties(this.game);
    const gladiator = MathUtil.getMathFloor(attributes.get(EMPropertyType.Gladiator) ?? 0);
    const helpers = this.game.helperManager.getAddFightItemMaxLimitCount();
    return this.game.staticConfig.SettingConfig.initRivalTicket + gladiator + helpers;
  }

  /** True while the ranking is being settled: no fight may start. */
  isCanPvp(): boolean {
    const { dailyBattleRoundEndAt, weeklyBattleRoundEndAt } = this.game.playerManager.player;
    return settlementEnd(this.game, dailyBattleRoundEndAt, weeklyBattleRoundEndAt) !== 0;
  }

  /** Somebody has robbed the player since he last looked into the log. */
  get robbedLogRedPoint(): boolean {
    const { player } = this;
    if (!player) return false;
    return newestAttackAt(this.game, player.robbedLog) > Number(this.game.pvpManager.seenAttackAt.value);
  }

  // ---- Times

  /** Whole seconds until a server time; negative when it has passed. Changes every second. */
  getCDLeftTime(endAt: number): number {
    return this.game.timerManager.secondsLeft(endAt);
  }

  /** 0 stands for no end time. */
  getCD(getNextBoxAt: number) {
    const cdTime = getNextBoxAt === 0 ? 0 : Math.max(0, this.getCDLeftTime(getNextBoxAt));
    return { isCDIng: cdTime > 0, cdTime };
  }

  // ---- The rest

  getMyUserInfo(): GDUserInfo | null {
    return this.find(this.player?.userInfo);
  }

  /** The native iOS app under store review. */
  isAppIosAudit() {
    const { type, isAudit } = this.game.platform;
    return type === PlatformType.IOS && isAudit;
  }

  isHWAudit() {
    const { type, isAudit } = this.game.platform;
    return type === PlatformType.HW && isAudit;
  }

  /** False on the server that lacks hunting, trade, the peak arena and the guild race. */
  isZvoZero() {
    return this.game.rollServerManager.nowServerId !== REVIEW_SERVER;
  }

  protected find<E extends TesselEntity>(address: Address<E> | undefined) {
    return this.game.tesselManager.getEntity(address);
  }
}

import type { GameApplication } from '../../game/GameApplication';
import { EMEquipSlot, type GDMythicMapTile } from '../../generated/records';
import { suitOf, suitSums } from './suits';
import type { UIMythic } from './UIMythic';

/** The tile that puts tickets on others, and the one that gives universal fragments. */
const SPRING = 16;
const FRAGMENTS = 17;

/** What the player's mythics are and can become. They are named by their items' ids. */
export class MythicsManager {
  /** The drawing panel while it is open. */
  uiMythic: UIMythic | null = null;

  constructor(private readonly game: GameApplication) {}

  /** Null until it has arrived. */
  get info() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.mythicInfo);
  }

  // ---- One mythic

  /** The player's item of it; null as long as he has no fragment. */
  private find(templateId: number) {
    return this.game.rootModel.getGDItemByItemId(templateId);
  }

  /** Rows of Mythics from level 0 on. */
  private getGroup(templateId: number): readonly number[] {
    return this.game.staticConfig.getMythicsGroupConfigById(templateId)?.group ?? [];
  }

  /** 0: not activated. */
  getLevel(templateId: number): number {
    return this.find(templateId)?.mythicInfo?.level ?? 0;
  }

  /** The row of one of its levels, if there is such a level. */
  getStep(templateId: number, level: number) {
    return this.game.staticConfig.getMythicsConfigById(this.getGroup(templateId)[level] ?? -1);
  }

  /** Fragments that he has towards the next level, and how many it takes; null for what is no mythic. */
  getPropress(templateId: number): { curPropress: number; maxPropress: number } | null {
    if (!this.game.staticConfig.getItemConfigById(templateId)) return null;
    const curPropress = this.find(templateId)?.mythicInfo?.progress ?? 0;
    return { curPropress, maxPropress: this.getStep(templateId, this.getLevel(templateId))?.cost ?? 0 };
  }

  isMaxLevel(templateId: number): boolean {
    return this.getGroup(templateId).length - 1 === this.getLevel(templateId);
  }

  /** The one that the player wears. */
  get worn() {
    const { playerManager, rootModel } = this.game;
    return rootModel.getGDItem(playerManager.equips.get(EMEquipSlot.Mythic) ?? '');
  }

  isWear(templateId: number): boolean {
    const item = this.find(templateId);
    return item !== null && this.worn?.id === item.id;
  }

  /** It has the fragments for its next level. */
  canLevelUp(templateId: number): boolean {
    const progress = this.getPropress(templateId);
    return !!progress && progress.curPropress >= progress.maxPropress && !this.isMaxLevel(templateId);
  }

  /** What its panel offers: to activate or raise it, to wear it, and the mark that it is worn. */
  showBtns(templateId: number) {
    if (this.getLevel(templateId) === 0) {
      const { curPropress, maxPropress } = this.getPropress(templateId) ?? { curPropress: 0, maxPropress: 1 };
      return { showBtnLevel: curPropress >= maxPropress, showBtnWear: false, showWearSucc: false };
    }
    const isWorn = this.isWear(templateId);
    return { showBtnLevel: !this.isMaxLevel(templateId), showBtnWear: !isWorn, showWearSucc: isWorn };
  }

  // ---- The board

  isShenQiChongNeng(tileId: number): boolean {
    return tileId === SPRING;
  }

  isWanNengSuiPian(tileId: number): boolean {
    return tileId === FRAGMENTS;
  }

  /** The tiles in the order in which the light runs over them. */
  getList(): GDMythicMapTile[] {
    return [...(this.info?.mapTiles.values() ?? [])].sort((a, b) => a.position - b.position);
  }

  /** The tickets that lie on a tile. */
  getGridAddNengLiangValue(tileId: number): number {
    return this.info?.productMythicTicket.get(tileId) ?? 0;
  }

  /** Free draws left for today. Once the next day has come there are all of them, though the server may say so later. */
  get freeDraws(): number {
    const { game, info } = this;
    if (!info) return 0;
    const isNewDay = info.nextRefreshAt > 0 && game.timerManager.hasCome(info.nextRefreshAt);
    return Math.max(0, game.staticConfig.SettingConfig.MythicFreeCount - (isNewDay ? 0 : info.free));
  }

  /** Some mythic of the board can be activated or raised. */
  redShow(): boolean {
    return [...(this.info?.mapTiles.values() ?? [])].some(({ itemId }) => this.canLevelUp(itemId));
  }

  // ---- Suits

  /** The mythics on the board, each with its suit. */
  private getSuitMythics(): Map<number, number> {
    const { staticConfig } = this.game;
    const onBoard = [...(this.info?.mapTiles.values() ?? [])].filter(({ itemId }) => itemId !== 0);
    return new Map(onBoard.map(({ itemId }) => [itemId, suitOf(staticConfig.getItemConfigById(itemId)?.quality ?? 0)]));
  }

  /** The levels of each suit together, by its quality; 0 while one of its mythics isn't activated. */
  getLevelPro(): Map<number, number> {
    return suitSums([...this.getSuitMythics()].map(([id, quality]) => ({ quality, level: this.getLevel(id) })));
  }

  /** How many mythics of a suit aren't activated yet. */
  getMissing(quality: number): number {
    return [...this.getSuitMythics()].filter(([id, suit]) => suit === quality && this.getLevel(id) === 0).length;
  }
}

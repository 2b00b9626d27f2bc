import { ClientUtil } from '../../app/ClientUtil';
import type { Row } from '../../app/data';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import type { GDRogueTowerCardSlot } from '../../generated/records';
import type { UITowerRewardItem } from './UITowerRewardItem';

/** Slots for cards, open and closed. */
const SLOTS = [0, 1, 2, 3, 4, 5, 6, 7];

/** The button that begins the next fight. */
export enum EMTowerSecondShowBtnType {
  showBtnStart,
  showBtnContinue,
  /** The last fight was lost: another try costs a coin. */
  showBtnAgainFight,
}

/** Reads the rogue tower: its round, the player's run and his cards. */
export class TowerManager {
  /** Takes the taps on slots for cards while the player chooses one of them. */
  clickRewardFunc: ((index: number, row: UITowerRewardItem) => void) | null = null;

  constructor(private readonly game: GameApplication) {}

  /** Null until the player is in the game. */
  getInfo() {
    return this.game.tesselManager.getEntity(this.game.rootModel.player?.rogueTowerInfo);
  }

  /** The run is over. What else belongs to it was opened from its floor. */
  closedAllUI() {
    this.game.guiManager.closePanels('UITowerSecond');
  }

  // ---- The round

  activeIng() {
    return !this.game.timerManager.hasCome(this.getInfo()?.currentRoundCloseAt ?? 0);
  }

  /** The player is in a run. */
  isJoin() {
    return this.activeIng() && this.getInfo()?.gaming === 1;
  }

  /** Runs of this week. */
  getPlayTimes() {
    const info = this.getInfo();
    return !info || this.game.timerManager.hasCome(info.joinCntExpireAt) ? 0 : info.joinCnt;
  }

  getPlayMaxTimes() {
    return this.game.staticConfig.SettingConfig.towerWeeklyLimit;
  }

  /** The highest floor won in this round; 0 or less: none. */
  geMyMaxLayer() {
    return this.getInfo()?.maxLayer ?? 0;
  }

  // ---- Coins for another try

  getFuHuoBiCount() {
    return this.getInfo()?.retryCoin ?? 0;
  }

  /** Purchases in this round, and how many there can be. */
  getBuyFuHuoBiTimes() {
    return this.getInfo()?.buyRetryCoinLimit ?? 0;
  }

  getBuyFuHuoBiMaxTimes() {
    return this.game.staticConfig.SettingConfig.trialCoinQuantityLimitPerRound;
  }

  // ---- The floor

  getShowBtnType(): EMTowerSecondShowBtnType {
    const lastResult = this.isJoin() ? this.getInfo()!.lastBattleResult : 0;
    if (lastResult === 0) return EMTowerSecondShowBtnType.showBtnStart;
    return lastResult === 1 ? EMTowerSecondShowBtnType.showBtnContinue : EMTowerSecondShowBtnType.showBtnAgainFight;
  }

  getLayerName(layer: number) {
    return StringUtil.stringFormat(UIText.UITower_text_dijiceng, layer);
  }

  /** The floor to fight; the last one when all are cleared. */
  getLayer() {
    return this.isTongGuan() ? this.game.staticConfig.TowerConfigList.at(-1)!.id : this.getInfo()!.layer;
  }

  /** All floors are cleared. */
  isTongGuan() {
    return !this.game.staticConfig.getTowerConfigById(this.getInfo()?.layer ?? 0);
  }

  // ---- Cards

  IsOpenGrid(index: number) {
    return (this.getInfo()?.cardSlotCount ?? 0) > index;
  }

  GetGridData(index: number): GDRogueTowerCardSlot | null {
    return this.getInfo()?.cardSlots.get(index) ?? null;
  }

  /** The player's own card of this kind, if he holds one. */
  findHeld(cardId: number): GDRogueTowerCardSlot | null {
    const slot = SLOTS.find((index) => this.IsOpenGrid(index) && this.GetGridData(index)?.cardTemplateId === cardId);
    return slot === undefined ? null : this.GetGridData(slot);
  }

  /** No slot can take this card: another one has to go for it. */
  getRewardIsFull(cardId: number) {
    return this.getFreeGridIndex(cardId) < 0;
  }

  /** The slot that takes this card: the first that is empty or holds one of its kind; -1: none does. */
  getFreeGridIndex(cardId: number) {
    return SLOTS.findIndex((index) => {
      const card = this.GetGridData(index);
      return this.IsOpenGrid(index) && (!card || card.cardTemplateId === cardId);
    });
  }

  /** What a card of this level does. */
  getTowerLootDesc(row: Row<'TowerLoot'>, level = 1) {
    const values = row.attribute.map((id, index) => ClientUtil.formatPropertyValueById(id, level * row.value[index]));
    const desc = row.desc;
    // Each value has its place, unless the text has one for all of them. Agreed with the operator: no spaces there.
    return StringUtil.stringFormat(desc, ...(desc.includes('{1}') ? values : [values.join(',')]));
  }
}

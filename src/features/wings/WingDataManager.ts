import { ofPlayer } from '../../app/PlayerScope';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';

/** What a step costs of one item. Id 0: nothing. */
export interface WingCost {
  id: number;
  num: number;
}

/** What the player's wing can do next. */
export enum EMWingState {
  /** Nothing: it is fully grown. */
  Max = 0,
  LevelUp = 1,
  StageUp = 2,
}

/** The player's wing: what its next step is, and how much power its attributes have. */
export class WingDataManager {
  /** The wing that the changing panel shows, by its item; 0: none. */
  readonly selectWingId = ofPlayer(() => 0);
  /** Shows the level-up panel's state anew, while it is open; `target` is that panel. */
  callInfoFlush: (() => void) | null = null;
  target: object | null = null;

  constructor(private readonly game: GameApplication) {}

  /** The row of the stage that the wing has reached. */
  get stageRow() {
    return this.game.staticConfig.getWingsRankConfigById(this.game.playerManager.wingStage);
  }

  get isMaxStage(): boolean {
    return this.game.playerManager.wingStage >= this.game.staticConfig.WingsRankConfigList.length - 1;
  }

  /** Fills in what the next step costs: feathers and the like (`cailiaoCostData`), and what the button shows. */
  getLevelUpState(cailiaoCostData: WingCost, btnLevelUpCostData: WingCost): EMWingState {
    const { playerManager, staticConfig } = this.game;
    const { stageRow } = this;
    if (this.isMaxStage || !stageRow) return EMWingState.Max;
    if (playerManager.wingStageLevel < stageRow.level) {
      const [gold, perStage] = staticConfig.SettingConfig.WingsUpgradeGoldParameter;
      Object.assign(cailiaoCostData, { id: EMValueItemId.WingTicket, num: 1 });
      const num = gold + perStage * playerManager.wingStage;
      Object.assign(btnLevelUpCostData, { id: EMValueItemId.Gold, num });
      return EMWingState.LevelUp;
    }
    stageRow.upgradeItem.forEach((id, index) => {
      const cost = id === EMValueItemId.WingGoldenTicket ? cailiaoCostData : btnLevelUpCostData;
      Object.assign(cost, { id, num: stageRow.upgradeCount[index] });
    });
    return EMWingState.StageUp;
  }

  /** The player could go on right now. */
  canGrow(): boolean {
    const costs = [noCost(), noCost()];
    return this.getLevelUpState(costs[0], costs[1]) !== EMWingState.Max && this.canPay(costs);
  }

  /** With `isShowTips` the player reads what he lacks. */
  canPay(costs: readonly WingCost[], isShowTips = false): boolean {
    return costs.every(({ id, num }) => id === 0 || this.game.rootModel.IsEnough(id, num, isShowTips));
  }

  flushWingLUINfo() {
    this.callInfoFlush?.call(this.target);
  }

  // ---- Energising

  /** Of an attribute. */
  getWingPowerLevels(type: number): number {
    return this.game.playerManager.wingPowerLevels.get(this.getServerWingIndex(type)) ?? 0;
  }

  /** The number by which the server knows an attribute. */
  getServerWingIndex(type: number): number {
    return Math.max(0, this.game.staticConfig.SettingConfig.peakArenaWingsAttribute.indexOf(type));
  }
}

/** A cost that nobody has filled in yet. */
export const noCost = (): WingCost => ({ id: 0, num: 1 });

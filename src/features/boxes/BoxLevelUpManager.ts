import { CostIdNumData } from '../../app/DataTypes';
import { ofPlayer } from '../../app/PlayerScope';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';

/** The chance of one quality at a box level, and at the next. */
export class UIBoxLevelUpProItemData {
  constructor(
    readonly isMaxLevel: boolean,
    readonly curLevelProValue: string,
    /** Empty at the highest level. */
    readonly nextLevelProValue: string,
    /** Picture in the quality's colour. */
    readonly bg: string,
    readonly quality: number,
  ) {}
}

/** The levels of the treasure box. */
export class BoxLevelUpManager {
  /** The level that the player knows of: since his login, or from the level-up panel. 0: it hasn't come yet. */
  readonly curBoxLevel = ofPlayer(() => 0);

  constructor(private readonly game: GameApplication) {}

  /** The box has got better, and he hasn't looked at it yet. */
  get isNewLevel() {
    const known = this.curBoxLevel.value;
    return known > 0 && this.game.playerManager.boxLevel > known;
  }

  /** The chances of all qualities, from the lowest. */
  getChestConfigShowProList(curLv: number): UIBoxLevelUpProItemData[] {
    const { staticConfig } = this.game;
    const next = staticConfig.getChestConfigById(curLv + 1)?.weightShow;
    const row = staticConfig.getChestConfigById(curLv) ?? staticConfig.ChestConfigList.at(-1)!;
    return row.weightShow.map((chance, index) => {
      const quality = index + 1;
      return new UIBoxLevelUpProItemData(
        !next,
        `${chance}%`,
        next ? `${next[index]}%` : '',
        `box_quality_0${quality}`,
        quality,
      );
    });
  }

  /** What the next order of the current level costs; null when all of them are bought. */
  getNextOrderCost(): CostIdNumData | null {
    const { boxLevel, boxUpgradeOrder } = this.game.playerManager;
    const row = this.game.staticConfig.getChestConfigById(boxLevel);
    const gold = row?.orderGoldCost[boxUpgradeOrder];
    if (gold === undefined) return null;
    if (gold > 0) return new CostIdNumData(EMValueItemId.Gold, gold);
    return new CostIdNumData(EMValueItemId.BoxLevelStone, row!.orderStoneCost[boxUpgradeOrder]);
  }

  // ---- What deserves a red dot

  /** The orders for the next level are there, or the next one can be paid. */
  get canLevelUp() {
    const { playerManager, rootModel, staticConfig } = this.game;
    const { boxLevel, boxUpgrading } = playerManager;
    if (this.isFull || boxUpgrading) return false;
    const orders = staticConfig.getChestConfigById(boxLevel)?.orderGoldCost.length ?? 0;
    const cost = this.getNextOrderCost();
    return !cost || rootModel.IsEnough(EMValueItemId.BoxOrder, orders) || rootModel.IsEnough(cost.costId, cost.costNum);
  }

  /** A ticket can speed up the level that is under way. */
  get canSpeedUp() {
    const { playerManager, rootModel } = this.game;
    return !this.isFull && playerManager.boxUpgrading && rootModel.IsEnough(EMValueItemId.BoostTicket, 1);
  }

  private get isFull() {
    return this.isHighest(this.game.playerManager.boxLevel);
  }

  /** So are levels that only a newer version of the game knows. */
  isHighest(level: number) {
    return level >= this.game.staticConfig.ChestConfigList.length;
  }
}

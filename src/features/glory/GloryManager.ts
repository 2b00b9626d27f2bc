import type { AttributeItemData } from '../../app/AttributeItemData';
import type { GameApplication } from '../../game/GameApplication';
import type { GDGloryTask } from '../../generated/records';
import { listAttributes } from '../../items/attributes/listAttributes';
import { EMRewardState } from '../../items/enums';

/** The player's knighthood, and the tasks of his handbook. */
export class GloryManager {
  constructor(private readonly game: GameApplication) {}

  /** Null until it has arrived. */
  get info() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.glory);
  }

  /** Those that lead to the next level; none when there is no further one. */
  get tasks(): GDGloryTask[] {
    return [...(this.info?.tasks.values() ?? [])].filter((task) => task !== null);
  }

  getState({ currentProgress, requestProgress, rewardGot }: GDGloryTask): EMRewardState {
    if (rewardGot) return EMRewardState.GetRewardSucc;
    return currentProgress >= requestProgress ? EMRewardState.CanGetReward : EMRewardState.NoCanReward;
  }

  getAttributesByGDGloryTask({ attributes }: GDGloryTask): AttributeItemData[] {
    return this.listAttributes(attributes);
  }

  /** In the order in which attributes are always shown. */
  listAttributes(attributes: ReadonlyMap<number, number>): AttributeItemData[] {
    return listAttributes(this.game, attributes, '+');
  }

  /** Every task is claimed: he can rise. */
  get canRise(): boolean {
    const { tasks } = this;
    return tasks.length > 0 && tasks.every(({ rewardGot }) => rewardGot);
  }

  /** There is something to claim, or the next level waits. */
  showRed(): boolean {
    return this.canRise || this.tasks.some((task) => this.getState(task) === EMRewardState.CanGetReward);
  }
}

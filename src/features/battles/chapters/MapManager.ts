import type { Row } from '../../../app/data';
import { EMFunctionType } from '../../../app/EMFunctionType';
import { ofPlayer } from '../../../app/PlayerScope';
import type { GameApplication } from '../../../game/GameApplication';
import { GDWildBossInfo } from '../../../generated/records';

/** The chapter whose reward is shown, and whether it can be claimed now. */
export interface ChapterReward {
  data: Row<'Chapter'>;
  canGetReward: boolean;
}

/** What can be told of the player's adventure, his wild bosses and his tower. Keeps nothing of the server's state. */
export class MapManager {
  /** Every chapter is cleared. The chapter panel finds out; until then it counts as so. */
  readonly isTongGuan = ofPlayer(() => true);

  constructor(private readonly game: GameApplication) {}

  // ---- Chapters

  /** Rewards that wait come first, one at a time; then the one that the player fights for. */
  getCurReward(): ChapterReward {
    const { rootModel, staticConfig } = this.game;
    // Who watches the reward also has to know when this changes.
    void this.isTongGuan.value;
    const current = rootModel.getCanPlayMaxChapterId();
    const reached = staticConfig.ChapterConfigList.filter(({ id }) => id <= current).sort((a, b) => a.id - b.id);
    const waiting = reached.find((chapter) => {
      const progress = rootModel.getChapterInfo(chapter);
      return chapter.rewardType.length && !progress?.rewardGot && progress?.defeatedMonster === chapter.contain.length;
    });
    return { data: waiting ?? reached.at(-1)!, canGetReward: waiting !== undefined };
  }

  // ---- Wild bosses

  /** Empty until it has arrived. */
  get wildBossInfo(): GDWildBossInfo {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player!.wildBossInfo) ?? new GDWildBossInfo();
  }

  /** Sweeps that the player has made today; a new day begins by itself. */
  getSweepsToday() {
    const { timerManager, staticConfig } = this.game;
    const { sweepingTimes, lastRefreshSweepingTimesAt } = this.wildBossInfo;
    const { WildBossLimitRefreshTime } = staticConfig.SettingConfig;
    return timerManager.isToday(lastRefreshSweepingTimesAt, WildBossLimitRefreshTime) ? sweepingTimes : 0;
  }

  hasFreeSweep() {
    return this.getSweepsToday() < this.game.staticConfig.SettingConfig.WildBossFreeSweepCount;
  }

  /** A free sweep waits, and there is a boss to sweep. */
  showBoosRed() {
    const isOpen = this.game.functionManager.IsOpen(EMFunctionType.WildBoss);
    return isOpen && this.wildBossInfo.progress >= 1 && this.hasFreeSweep();
  }

  // ---- The rogue tower

  /** A round is running that the player can join and hasn't climbed in yet. */
  showTowerRed() {
    const { functionManager, towerManager } = this.game;
    if (!functionManager.IsOpen(EMFunctionType.Tower) || !towerManager.activeIng()) return false;
    return towerManager.geMyMaxLayer() <= 0 && towerManager.getPlayMaxTimes() > towerManager.getPlayTimes();
  }
}

import type { GameApplication } from '../../../game/GameApplication';
import type { GDFishData } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIList } from '../../../ui/lists/UIList';
import { Panel } from '../../../ui/Panel';

/** A line of the list: the head of a group, a kept fish, or a free place. */
export type AquariumLine =
  | { showType: 'title'; fishType: number; curCount: number; maxCount: number }
  | { showType: 'info'; fish: GDFishData; canSell: boolean }
  | { showType: 'place'; canPutIn: boolean };

interface InfoData {
  /** A catch of this type looks for a place. */
  flag?: boolean;
  fishType?: number;
}

/** What the aquarium holds, by the types of fish, and what has room in it. A fresh catch is put in here. */
export class UIFishAquariumInfo extends Panel.with({ list: UIList }) {
  override showMask = true;
  override depth = IPanelDepth.PanelOne;
  /** Type of the catch that looks for a place; 0: none. */
  private wanted = 0;

  override onShow(game: GameApplication, { flag, fishType = 0 }: InfoData = {}) {
    const { fishManager } = game;
    this.wanted = flag && fishManager.hasFishResult() ? fishType : 0;
    this.scope.watch(
      () => {
        const box = fishManager.getFishBoxData();
        return [box?.fishBoxLevel, ...(box?.showFishes.keys() ?? []), fishManager.hasFishResult()];
      },
      () => this.updateList(),
      { immediate: true },
    );
  }

  private lines: AquariumLine[] = [];

  private updateList() {
    const { fishManager, staticConfig } = this.game;
    // Once the catch is in, the list is there to look at.
    if (!fishManager.hasFishResult()) this.wanted = 0;
    const types = staticConfig.FishBoxConfigList[0].fishTypeLimit.length;
    this.lines = Array.from({ length: types }, (_, index) => this.getShowListData(index + 1)).flat();
    this.list.setData(this.game, this.lines);
    const place = this.lines.findIndex((line) => line.showType === 'title' && line.fishType === this.wanted);
    if (place > 0) this.scheduleOnce(() => this.list.scrollTo(place), 0);
  }

  private getShowListData(type: number): AquariumLine[] {
    const { fishManager, staticConfig } = this.game;
    const box = fishManager.getFishBoxData();
    const fishes = [...(box?.showFishes.values() ?? [])].filter(
      (fish) => fish.type === type && staticConfig.getFishConfigById(fish.templateId),
    );
    const maxCount = staticConfig.getFishBoxConfigById(box?.fishBoxLevel ?? 1)?.fishTypeLimit[type - 1] ?? 0;
    const isWanted = this.wanted === type;
    const free = Array.from({ length: Math.max(0, maxCount - fishes.length) }, () => ({
      showType: 'place' as const,
      canPutIn: isWanted,
    }));
    return [
      { showType: 'title', fishType: type, curCount: fishes.length, maxCount },
      ...fishes.map((fish) => ({ showType: 'info' as const, fish, canSell: !this.wanted || isWanted })),
      ...free,
    ];
  }
}

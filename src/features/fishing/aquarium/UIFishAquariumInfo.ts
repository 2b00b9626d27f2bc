import { UIText } from '../../../app/UIText';
import { Label, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { type GDFishData, UIFishBaseType } from '../../../generated/records';
import { getItemRow } from '../../../items/itemRows';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIList } from '../../../ui/lists/UIList';
import { Panel } from '../../../ui/Panel';
import { closeWhenOver } from '../closeWhenOver';
import type { Aquarium, UIFishBaseData } from '../UIFishBaseData';
import { keptLength } from './UIFishAquariumInfoItem';

/** A line of the list: the head of a group, a kept fish, or a free place. */
export type AquariumLine =
  | { showType: 'title'; fishType: number; curCount: number; maxCount: number }
  | { showType: 'info'; mode: UIFishBaseData; fish: GDFishData; canSell: boolean }
  | { showType: 'place'; mode: UIFishBaseData; canPutIn: boolean };

interface InfoData {
  /** A catch of this type looks for a place. */
  flag?: boolean;
  fishType?: number;
  /** That of the holiday island. */
  isAct?: boolean;
}

/** What the aquarium holds, by the types of fish, and what has room in it. A fresh catch is put in here. */
export class UIFishAquariumInfo extends Panel.with({
  /** The catch that looks for a place. */
  imgCatch: Sprite,
  labCatch: Label,
  list: UIList,
}) {
  override depth = IPanelDepth.PanelOne;
  /** Type of the catch that looks for a place; 0: none. */
  private wanted = 0;

  override onShow(game: GameApplication, { flag, fishType = 0, isAct }: InfoData = {}) {
    const mode = game.fishManager.getMode(isAct ? UIFishBaseType.holidayIsLand : UIFishBaseType.fish);
    this.wanted = flag && mode.hasFishResult() ? fishType : 0;
    this.scope.follow(
      () => {
        const { places = [], showFishes } = mode.getAquarium() ?? {};
        return [...places, ...(showFishes?.keys() ?? []), this.wanted > 0 && mode.hasFishResult()];
      },
      () => this.updateList(mode),
    );
    closeWhenOver(this, mode);
  }

  private lines: AquariumLine[] = [];

  private updateList(mode: UIFishBaseData) {
    // Once the catch is in, the list is there to look at.
    if (!mode.hasFishResult()) this.wanted = 0;
    this.showCatch(mode.fishingResult?.fishData);
    const aquarium = mode.getAquarium();
    this.lines = aquarium?.places.flatMap((_, index) => this.getShowListData(mode, aquarium, index + 1)) ?? [];
    this.list.setData(this.game, this.lines);
    const place = this.lines.findIndex((line) => line.showType === 'title' && line.fishType === this.wanted);
    if (place > 0) this.scheduleOnce(() => this.list.scrollTo(place), 0);
  }

  private showCatch(fish: GDFishData | null | undefined) {
    const item = this.wanted && fish ? getItemRow(this.game, fish.templateId) : null;
    this.imgCatch.node.active = item !== null;
    if (item) this.imgCatch.image = item.icon;
    this.labCatch.string = item ? `${item.name} ${keptLength(fish!.length)}` : UIText.UIFishAquariumInfo_hint;
  }

  private getShowListData(mode: UIFishBaseData, { places, showFishes }: Aquarium, type: number): AquariumLine[] {
    const fishes = [...showFishes.values()].filter((fish) => fish.type === type && mode.getFishConf(fish.templateId));
    const maxCount = places[type - 1];
    const isWanted = this.wanted === type;
    const free = Array.from({ length: Math.max(0, maxCount - fishes.length) }, () => ({
      showType: 'place' as const,
      mode,
      canPutIn: isWanted,
    }));
    return [
      { showType: 'title', fishType: type, curCount: fishes.length, maxCount },
      ...fishes.map((fish) => ({ showType: 'info' as const, mode, fish, canSell: !this.wanted || isWanted })),
      ...free,
    ];
  }
}

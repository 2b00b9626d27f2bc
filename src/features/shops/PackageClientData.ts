import { getGDPackageConfigItemDesc } from '../../app/configTexts';
import type { GameApplication } from '../../game/GameApplication';
import type { GDPackageConfig } from '../../generated/records';
import { RewardItemData } from '../../items/icons/RewardItemData';

/** What a gift package holds, for lists of rewards. */
export class PackageClientData {
  readonly itemDesc: string[];
  readonly list: RewardItemData[];

  constructor(
    game: GameApplication,
    readonly conf: GDPackageConfig,
    itemSize = 82,
  ) {
    this.itemDesc = [...getGDPackageConfigItemDesc(game, conf).values()];
    this.list = Array.from({ length: conf.item.size }, (_, index) =>
      Object.assign(new RewardItemData(conf.item.get(index) ?? 0, conf.count.get(index) ?? 0), {
        itemSize,
        icon: conf.itemIcon.get(index) ?? '',
      }),
    );
  }
}

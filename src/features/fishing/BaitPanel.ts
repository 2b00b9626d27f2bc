import type { GameApplication } from '../../game/GameApplication';
import { UIFishBaseType } from '../../generated/records';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { closeWhenOver } from './closeWhenOver';
import type { UIFishBaitItemData } from './UIFishBaitItem';

/** Whole lines of the box. */
const LINE = 4;

/** The player's baits, for one way of fishing. Its layout has a `BaitBox`. */
export class BaitPanel extends Panel.with({ baits: UIItemsEx }) {
  override closesOutside = true;

  override onShow(
    game: GameApplication,
    { fishType }: { fishType: UIFishBaseType } = { fishType: UIFishBaseType.fish },
  ) {
    const { fishManager } = game;
    this.scope.follow(
      () => [...fishManager.getBaitItems()].map(([itemId, { templateId }]) => [itemId, templateId]),
      () => {
        const first = { itemId: '', templateId: fishManager.getMode(fishType).fishBaitInitId, fishType };
        const held = [...fishManager.getBaitItems()].map(([itemId, { templateId }]) => ({
          itemId,
          templateId,
          fishType,
        }));
        const baits: UIFishBaitItemData[] = [
          first,
          ...held.filter(({ templateId }) => templateId !== first.templateId),
        ];
        while (baits.length % LINE || baits.length < 2 * LINE)
          baits.push({ isEmpty: true, itemId: '', templateId: 0, fishType });
        this.baits.setData(game, baits);
      },
    );
    closeWhenOver(this, fishManager.getMode(fishType));
  }
}

import { Node, Skeleton } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { RespFireworksCompose } from '../../../generated/records';
import { ObtainedItemsPanel, popUp } from '../../../items/rewards/ObtainedItemsPanel';

/** What has come out of the workshop, one thing after the other. */
export class UIFireworksMakeAward extends ObtainedItemsPanel.with({
  /** Flashes as each thing comes. */
  burst: Skeleton,
  /** It was a great success. */
  perfect: Node,
}) {
  override onShow(_game: GameApplication, { awards, isPerfect }: Pick<RespFireworksCompose, 'awards' | 'isPerfect'>) {
    this.perfect.active = isPerfect;
    this.showItems([...awards.values()]);
  }

  protected override async reveal(rows: readonly Node[]) {
    for (const row of rows) row.setScale(0);
    for (const row of rows) {
      if (!this.isValid) return;
      popUp(row);
      await this.burst.play('come');
    }
    if (this.isValid) this.burst.play('stand', true);
  }
}

import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { RespFireworksCompose } from '../../../generated/records';
import { ObtainedItemsPanel } from '../../../items/rewards/ObtainedItemsPanel';

/** What has come out of the workshop. */
export class UIFireworksMakeAward extends ObtainedItemsPanel.with({
  /** It was a great success. */
  perfect: Node,
}) {
  override onShow(_game: GameApplication, { awards, isPerfect }: Pick<RespFireworksCompose, 'awards' | 'isPerfect'>) {
    this.perfect.active = isPerfect;
    this.showItems([...awards.values()]);
  }
}

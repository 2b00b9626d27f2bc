import { Skeleton } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { PlayerIcon } from '../../profile/PlayerIcon';
import { UIHomeTrainIProgress } from './UIHomeTrainIProgress';

/** The training ground: four buildings that make the player stronger, and himself at practice. */
export class UIHomeTrain extends Panel.with({ me: PlayerIcon, UIHomeTrainIProgress, UIItemsEx }) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    this.me.updateItem(game, null);
    this.UIHomeTrainIProgress.updateItem(game, 0);
    const { homeManager } = game;
    const types = homeManager.getTransItemList();
    this.UIItemsEx.setData(game, types);
    this.scope.watch(
      () => types.map((type) => homeManager.getTransItemLevel(type)),
      () => this.practise(),
    );
  }

  /** He tries at once what he has learnt. */
  private async practise() {
    const figure = this.me.getComponent(Skeleton)!;
    await figure.play('critical');
    if (this.isValid) figure.play('stand', true);
  }
}

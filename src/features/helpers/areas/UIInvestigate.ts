import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';
import { EMInvestigateState as State } from '../helperStates';

/** The areas that helpers can explore. */
export class UIInvestigate extends Panel.with({ UIListView }) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const areas = game.staticConfig.AideExploreConfigList;
    const { helperManager } = game;
    const list = this.UIListView;
    list.setData(game, areas);
    // The player goes on where something happens, or where he has been last.
    const isBusy = ({ id }: { id: number }) => helperManager.getInvestigateState(id) !== State.weiDianCha;
    const busy = areas.findIndex(isBusy);
    const next = busy < 0 ? areas.findIndex(({ id }) => (helperManager.getGDAideArea(id)?.percent ?? 0) < 100) : busy;
    if (next > 0) list.showRow(next);
  }
}

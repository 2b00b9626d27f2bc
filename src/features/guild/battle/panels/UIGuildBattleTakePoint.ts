import { Node } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { IPanelDepth } from '../../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { Panel } from '../../../../ui/Panel';
import { GuildBattleMapEvent } from '../GuildBattleMapEvent';

/** Guild mates who ask for the player's stronghold. It goes with the last answer. */
export class UIGuildBattleTakePoint extends Panel.with({ list: UIItemsEx, empty: Node }) {
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;

  override onShow(game: GameApplication) {
    const { gbMapManager, tesselManager } = game;
    const { scope } = this;
    scope.listen(gbMapManager, GuildBattleMapEvent.endBattle, () => this.onBtnClosedClick());
    const waiting = () => tesselManager.getEntities(gbMapManager.getMyTakePointApplyMap()?.values());
    scope.follow(
      () => waiting().map(({ id }) => id),
      (ids, before) => {
        if (before && ids.length === 0) return this.onBtnClosedClick();
        this.empty.active = ids.length === 0;
        this.list.setDataNoDestoryItems(
          game,
          waiting().sort((a, b) => a.createAt - b.createAt),
        );
      },
    );
  }
}

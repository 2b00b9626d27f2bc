import type { GameApplication } from '../../../../game/GameApplication';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { Panel } from '../../../../ui/Panel';

/** What a battle brings, by the guild's grade and its place. */
export class UIGuildBattleAwardPreview extends Panel.with({ UIItemsEx }) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    this.UIItemsEx.setData(
      game,
      game.staticConfig.GuildBattleRewardConfigList.map((_, index) => index + 1),
    );
  }
}

import type { GameApplication } from '../../../../game/GameApplication';
import type { RespGBBattlefieldRank } from '../../../../generated/records';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { Panel } from '../../../../ui/Panel';
import { GBSeasonState } from '../GBSeasonState';
import type { GroundRankRow } from './UIGuildBattleGroundRankItem';

/** How the guilds of a battle came out of it. */
export class UIGuildBattleGroundRank extends Panel.with({ list: UIItemsEx }) {
  override onShow(game: GameApplication, { guildsRank }: RespGBBattlefieldRank) {
    this.closeOnChange(() => game.gbManager.seasonState === GBSeasonState.result, false);
    if (!this.isValid) return;
    const rows = [...guildsRank]
      .sort(([a], [b]) => a - b)
      .flatMap(([rank, entry]): GroundRankRow[] => (entry ? [{ rank, entry }] : []));
    this.list.setData(game, rows);
  }
}

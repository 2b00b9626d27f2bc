import { Node } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import type { RespGBSeasonGradeRank } from '../../../../generated/records';
import { UIListView } from '../../../../ui/lists/UIListView';
import { Panel } from '../../../../ui/Panel';
import { type SeasonRankRow, UIGuildBattleSeasonRankItem } from './UIGuildBattleSeasonRankItem';

/** The guilds of this season, by their grade points. */
export class UIGuildBattleSeasonRank extends Panel.with({
  list: UIListView,
  empty: Node,
  own: UIGuildBattleSeasonRankItem,
}) {
  override onShow(game: GameApplication, { guildsRank }: RespGBSeasonGradeRank) {
    const { guildManager, tesselManager } = game;
    const rows: SeasonRankRow[] = [...guildsRank]
      .sort(([a], [b]) => a - b)
      .flatMap(([place, entry]) => {
        const ranked = tesselManager.getEntity(entry?.guild);
        const guild = tesselManager.getEntity(ranked?.guildInfo);
        return entry && ranked && guild
          ? [{ place, id: guild.id, name: guild.name, serverId: ranked.serverId, score: entry.gradeScore }]
          : [];
      });
    this.list.setData(game, rows);
    this.empty.active = rows.length === 0;
    const own = rows.find(({ id }) => id === guildManager.getGuildSId());
    this.own.node.active = own !== undefined;
    if (own) this.own.updateItem(game, 0, own);
  }
}

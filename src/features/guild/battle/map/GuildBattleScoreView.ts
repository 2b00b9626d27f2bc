import { Scope } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { View } from '../../../../ui/View';

/** The guilds on the ground, the best first. */
export class GuildBattleScoreView extends View.with({ items: UIItemsEx }) {
  readonly scope = new Scope(this);

  onShow(game: GameApplication) {
    const { gbMapManager: map, tesselManager } = game;
    const ranking = () =>
      [...(map.gbGroundInfo?.guildsBase ?? [])]
        .flatMap(([guildId, address]) => {
          const base = tesselManager.getEntity(address);
          return base
            ? [{ guildId, score: base.totalScore, at: base.scoreUpdatedAt, name: map.getGuildName(guildId) }]
            : [];
        })
        .sort((a, b) => b.score - a.score || a.at - b.at);
    this.scope.follow(
      () => ranking().map(({ guildId, name, score }) => [guildId, score, name] as const),
      (guilds) =>
        this.items.setData(
          game,
          guilds.map(([guildId], index) => ({ guildId, rank: index + 1 })),
        ),
    );
  }

  onHide() {
    this.scope.dispose();
  }
}

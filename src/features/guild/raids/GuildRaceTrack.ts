import { Label, Node, tween } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** Riders before the first score, and between the last and the first. */
const START = -100;
const WAY = 385;
const RIDE = 1.2;

/** Riders in the guilds' colours, each as far as its guild has come. */
export class GuildRaceTrack extends UIItemTemplate.with({
  riders: [Node],
  names: [Label],
  /** Over the own rider. */
  mark: Node,
}) {
  override dataChanged() {
    const { guildManager, guildRaidManager, tesselManager } = this.game;
    // Riders keep their lanes, however the places change.
    this.scope.follow(
      () => guildRaidManager.getGuildRankList().map(({ player }) => player.totalScore),
      () => {
        const ranks = guildRaidManager.getGuildRankList();
        const best = Math.max(1, ...ranks.map(({ player }) => player.totalScore));
        const lanes = [...ranks].sort((a, b) => (a.player.id < b.player.id ? -1 : 1));
        this.mark.active = false;
        this.riders.forEach((rider, lane) => {
          const entry = lanes[lane];
          rider.active = entry !== undefined;
          if (!entry) return;
          const guild = tesselManager.getEntity(entry.player.guildBaseInfo);
          this.names[lane].string = guild?.name ?? '';
          tween(rider)
            .to(RIDE, { x: START + (WAY * entry.player.totalScore) / best }, 'sineInOut')
            .start();
          if (guild?.guildId !== guildManager.getGuildId()) return;
          this.mark.active = true;
          rider.addChild(this.mark);
        });
      },
    );
  }
}

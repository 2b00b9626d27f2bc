import { addressOf, onNewPlayer, type Player, refuse, serve, veteran } from '../../../../server';
import { GDPlayer, GDWildBossInfo } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { give, listed, pay } from '../../../items/items.server';
import { attackBoss } from './attackBoss';

declare global {
  interface PlayerEvents {
    /** He has beaten a wild boss for the first time. */
    beatBoss: [];
  }
  interface PlayerStart {
    /** Wild bosses defeated, from the first one on. */
    wildBosses?: number;
  }
}

export default [
  onNewPlayer((player, { wildBosses = 0 }) => {
    const info = player.get(GDWildBossInfo);
    info.progress = wildBosses;
    player.get(GDPlayer).wildBossInfo = addressOf(info);
  }),

  veteran({ wildBosses: 3 }),

  serve(GDWildBossInfo, {
    Attack(player, { newBattle }, response, info) {
      const { config } = player.server;
      const boss = config.getWildBossConfigById(info.progress + 1) ?? refuse('WILD_BOSS_ALL_DEFEATED');
      if (!attackBoss(player, boss, newBattle, response)) return;
      info.progress = boss.id;
      player.emit('beatBoss');
    },

    Sweep(player, _request, response, info) {
      const { clock, config } = player.server;
      const boss = config.getWildBossConfigById(info.progress) ?? refuse('NOT_READY');
      const made = sweepsToday(player, info);
      const { WildBossSweepCount, WildBossFreeSweepCount } = config.SettingConfig;
      if (made >= WildBossSweepCount) refuse('TIMES_USED_UP');
      if (made >= WildBossFreeSweepCount) pay(player, [[EMValueItemId.Diamond, boss.sweepCost[made]]]);
      info.sweepingTimes = made + 1;
      info.lastRefreshSweepingTimesAt = clock.now();
      response.awards = give(player, listed(boss.sweepRewardType, boss.sweepRewardCount));
    },
  }),
];

function sweepsToday({ server: { clock } }: Player, info: GDWildBossInfo) {
  return info.lastRefreshSweepingTimesAt < clock.dayStart() ? 0 : info.sweepingTimes;
}

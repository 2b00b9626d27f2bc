import { addressOf, make, on, type Player, refuse, serve } from '../../../server';
import { GDInviteNewActivityInfo, GDInviteNewActivityTask, GDPlayer } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { give, type Items, promised, toAwards } from '../../items/items.server';
import { activity, sendUnclaimed } from '../activities/calendar.server';

/** How many friends, and what they bring. */
const TASKS: [friends: number, rewards: Items][] = [
  [1, [[Value.Box, 50]]],
  [
    2,
    [
      [Value.Diamond, 100],
      [Value.BoostTicket, 5],
    ],
  ],
  [
    3,
    [
      [Value.Ticket, 10],
      [Value.Gold, 10_000],
    ],
  ],
  [
    5,
    [
      [Value.Diamond, 300],
      [Value.PetTicket, 5],
    ],
  ],
  [
    7,
    [
      [Value.PetTicket, 10],
      [Value.BoxLevelStone, 20],
      [Value.Box, 300],
    ],
  ],
];

export default [
  activity('inviteFriends', {
    days: 30,
    begin(player, times) {
      const tasks = TASKS.map(
        ([request, rewards], index) => [index + 1, makeTask(index + 1, request, rewards)] as const,
      );
      const entity = player.server.world.create(GDInviteNewActivityInfo, { ...times, tasks: new Map(tasks) });
      player.get(GDPlayer).inviteNewActivity = addressOf(entity);
    },
    end(player) {
      const entity = infoOf(player);
      player.get(GDPlayer).inviteNewActivity = '';
      if (!entity) return;
      const left = [...entity.tasks.values()].filter(
        ({ progress, request, rewardGot }) => progress >= request && !rewardGot,
      );
      sendUnclaimed(
        player,
        left.flatMap(({ rewards }) => promised(rewards)),
      );
      player.server.world.remove(entity);
    },
  }),

  on('friendJoined', (player) => {
    const info = infoOf(player);
    const now = player.server.clock.now();
    if (!info || info.closeAt <= now) return;
    for (const task of info.tasks.values()) task.progress++;
  }),

  serve(GDInviteNewActivityInfo, {
    Refresh({ server }, _request, _response, info) {
      info.lastRefreshAt = server.clock.now();
    },

    GetAwards(player, { taskId }, response, info) {
      if (info.closeAt <= player.server.clock.now()) refuse('ACTIVITY_OVER');
      const task = info.tasks.get(taskId) ?? refuse('UNKNOWN_ENTITY');
      if (task.rewardGot) refuse('ALREADY_RECEIVED');
      if (task.progress < task.request) refuse('NOT_READY');
      task.rewardGot = true;
      response.awards = give(player, promised(task.rewards));
    },
  }),
];

function makeTask(taskId: number, request: number, rewards: Items) {
  return make(GDInviteNewActivityTask, {
    taskId,
    request,
    desc: `邀请${request}名好友进入游戏`,
    desc_c: `Bring ${request} ${request > 1 ? 'friends' : 'friend'} into the game`,
    rewards: toAwards(rewards),
  });
}

function infoOf(player: Player) {
  return player.server.world.at(player.get(GDPlayer).inviteNewActivity);
}

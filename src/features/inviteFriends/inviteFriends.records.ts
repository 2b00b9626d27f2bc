import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import { addFields, address, boolean, entity, int32, int64, map, message, record, text } from '../../net/records';

export const GDInviteNewActivityTask = record({
  taskId: int32,
  progress: int32,
  request: int32,
  desc: [5, text],
  rewards: map(int32, GDAward),
  rewardGot: boolean,
  desc_c: text, // its English
});

export const ReqInviteNewTaskAwards = message({ taskId: int32 });
export const RespInviteNewTaskAwards = message({ awards: map(int32, GDAward) });
export const ReqInviteNewRefresh = message();
export const RespInviteNewRefresh = message();

/** Rewards for friends who begin to play at the player's invitation. */
export const GDInviteNewActivityInfo = entity(
  { openAt: int64, closeAt: int64, lastRefreshAt: int64, tasks: [5, map(int32, GDInviteNewActivityTask)] },
  {
    requests: {
      GetAwards: [ReqInviteNewTaskAwards, RespInviteNewTaskAwards],
      Refresh: [ReqInviteNewRefresh, RespInviteNewRefresh],
    },
  },
);

addFields(GDPlayer, { inviteNewActivity: address(GDInviteNewActivityInfo) });

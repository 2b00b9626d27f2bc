import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import { addFields, address, boolean, entity, int32, map, message, text } from '../../net/records';

export const ReqGetMainTaskAward = message({});
export const RespGetMainTaskAward = message({ awards: map(int32, GDAward) });

/** The one quest that a player is on, and those behind him. */
export const GDMainTaskInfo = entity(
  {
    mainTaskId: int32, // 0: none is left
    progress: int32,
    request: int32, // the progress that completes it
    completedMainTasks: map(int32, boolean),
    desc: text,
    reward: map(int32, int32), // item id to count
    guideIndex: int32, // the first row of Guide that shows how; 0: none
    desc_c: text, // its English
  },
  { requests: { GetAward: [ReqGetMainTaskAward, RespGetMainTaskAward] }, notifies: {} },
);

addFields(GDPlayer, { mainTaskInfo: address(GDMainTaskInfo) });

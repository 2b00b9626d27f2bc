import { GDPlayer } from '../../net/player.records';
import { addFields, address, boolean, entity, float32, int32, map, message, record, text } from '../../net/records';

export const GDGloryTask = record({
  taskId: int32,
  currentProgress: int32,
  requestProgress: int32,
  attributes: map(int32, float32), // what claiming it adds, by row of AttributeConfig
  rewardGot: boolean,
  desc: text,
  desc_c: text, // in English
});

export const ReqUpgradeGlory = message();
export const RespUpgradeGlory = message();
export const ReqGetGloryTaskAward = message({ taskId: int32 });
export const RespGetGloryTaskAward = message();

/** The player's knighthood: its level, and the tasks that lead to the next one. */
export const GDGloryInfo = entity(
  {
    level: int32,
    desc: text, // what a knight of this level is called
    title: int32, // number of that rank, from 1; 0: none yet
    attributes: map(int32, float32), // what the next level adds
    gloryAttributes: map(int32, float32), // what all levels and tasks so far have added
    tasks: map(int32, GDGloryTask),
  },
  {
    requests: {
      Upgrade: [ReqUpgradeGlory, RespUpgradeGlory],
      GetTaskAward: [ReqGetGloryTaskAward, RespGetGloryTaskAward],
    },
  },
);

addFields(GDPlayer, { glory: address(GDGloryInfo) });

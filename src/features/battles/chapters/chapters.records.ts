import { GDAward } from '../../../items/items.records';
import { GDPlayer } from '../../../net/player.records';
import { addRequests, boolean, int32, map, message } from '../../../net/records';
import { GDBattleReport } from '../battles.records';

/** Fights the stage that the player has come to. */
export const ReqAttackChapter = message({
  newBattle: [2, boolean], // asks for a report of the second kind
});
export const RespAttackChapter = message({
  awards: map(int32, GDAward),
  report: GDBattleReport,
  levelUpgraded: boolean,
});

/** Takes the reward of a cleared chapter. */
export const ReqGetChapterReward = message({ chapterId: int32 });
export const RespGetChapterReward = message({ awards: map(int32, GDAward) });

addRequests(GDPlayer, {
  AttackChapter: [ReqAttackChapter, RespAttackChapter],
  GetChapterReward: [ReqGetChapterReward, RespGetChapterReward],
});

import { on, type Player, refuse, serve } from '../../../../server';
import { EMBattleTeamSide, GDPlayer, GDPlayerBaseInfo } from '../../../generated/records';
import { give, listed } from '../../../items/items.server';
import { updateMainTask } from '../../../mainscreen/tasks/mainTask.server';
import { chapterOf, isChapterCleared } from '../../../net/player.server';
import { monsterSide, playerSide } from '../battles.server';
import { makeReport } from '../reports/makeReport';
import { beats } from './beats';

export default [
  on('begun', beginNextChapter),

  serve(GDPlayer, {
    AttackChapter(player, { newBattle }, response) {
      const { config } = player.server;
      const chapter = currentChapter(player) ?? refuse('CHAPTER_ALL_CLEARED');
      const progress = chapterOf(player, chapter.id);
      const group = config.getMonsterGroupConfigById(chapter.contain[progress.defeatedMonster])!;
      const isWon = beats(
        player,
        group.mosters.map((id) => config.getMonsterConfigById(id)!),
      );
      const winner = isWon ? EMBattleTeamSide.Left : EMBattleTeamSide.Right;
      response.report = makeReport(newBattle ? 2 : 1, playerSide(player), monsterSide(player, group.id), winner);
      if (!isWon) return;

      const { level } = player.get(GDPlayerBaseInfo);
      progress.defeatedMonster++;
      response.awards = give(player, listed(group.reward, group.rewardCount));
      response.levelUpgraded = player.get(GDPlayerBaseInfo).level > level;
      beginNextChapter(player);
      updateMainTask(player);
    },

    GetChapterReward(player, { chapterId }, response) {
      const row = player.server.config.getChapterConfigById(chapterId) ?? refuse('CHAPTER_NOT_CLEARED');
      if (!isChapterCleared(player, chapterId)) refuse('CHAPTER_NOT_CLEARED');
      const progress = chapterOf(player, chapterId);
      if (progress.rewardGot) refuse('ALREADY_RECEIVED');
      progress.rewardGot = true;
      response.awards = give(player, listed(row.rewardType, row.rewardCount));
    },
  }),
];

/** The one that the player fights in; none when all are cleared. */
function currentChapter(player: Player) {
  return player.server.config.ChapterConfigList.find(({ id }) => !isChapterCleared(player, id));
}

/** The player's progress names the chapter that he has come to, also before his first fight in it. */
function beginNextChapter(player: Player) {
  const chapter = currentChapter(player);
  if (chapter) chapterOf(player, chapter.id);
}

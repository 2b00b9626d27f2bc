import { on, type Player, refuse, serve } from '../../../../server';
import { GDFinalProperties, GDPlayer, GDPlayerBaseInfo } from '../../../generated/records';
import { give, listed } from '../../../items/items.server';
import { chapterOf, isChapterCleared } from '../../../net/player.server';
import { monsterSide } from '../battles.server';
import { fightMonsters, isTooStrong, wiser } from './fightMonsters';

declare global {
  interface PlayerEvents {
    /** He has cleared a stage of the adventure. */
    winStage: [];
    /** He has lost on one. */
    loseStage: [];
    claimChapter: [];
  }
}

/** What the client needn't know of the adventure. */
class Adventure {
  /** Fights lost on this stage. */
  losses = 0;
}

/** By this part a lost fight makes the next try stronger: chests do more, but nobody is stopped for good. */
const LESSON = 0.01;

export default [
  on('begun', beginNextChapter),

  serve(GDPlayer, {
    AttackChapter(player, { newBattle }, response) {
      const { progress, group } = nextStage(player) ?? refuse('CHAPTER_ALL_CLEARED');
      const adventure = player.get(Adventure);
      const side = monsterSide(player, group.id);
      const { isWon, report } = fightMonsters(player, side, newBattle, strengthOf(player));
      response.report = report;
      adventure.losses = isWon ? 0 : adventure.losses + 1;
      if (!isWon) {
        player.emit('loseStage');
        return;
      }

      const { level } = player.get(GDPlayerBaseInfo);
      progress.defeatedMonster++;
      response.awards = give(player, listed(group.reward, group.rewardCount));
      response.levelUpgraded = player.get(GDPlayerBaseInfo).level > level;
      beginNextChapter(player);
      player.emit('winStage');
    },

    GetChapterReward(player, { chapterId }, response) {
      const row = player.server.config.getChapterConfigById(chapterId) ?? refuse('CHAPTER_NOT_CLEARED');
      if (!isChapterCleared(player, chapterId)) refuse('CHAPTER_NOT_CLEARED');
      const progress = chapterOf(player, chapterId);
      if (progress.rewardGot) refuse('ALREADY_RECEIVED');
      progress.rewardGot = true;
      player.emit('claimChapter');
      response.awards = give(player, listed(row.rewardType, row.rewardCount));
    },
  }),
];

/** Whether he has lost on the stage that he stands at, and would lose again. */
export function isStuck(player: Player) {
  if (player.get(Adventure).losses === 0) return false;
  const stage = nextStage(player);
  return !!stage && isTooStrong(player, monsterSide(player, stage.group.id), strengthOf(player));
}

const strengthOf = (player: Player) =>
  wiser(player.get(GDFinalProperties).properties, player.get(Adventure).losses, LESSON);

/** The stage that the player fights on next; none when all are cleared. */
function nextStage(player: Player) {
  const chapter = currentChapter(player);
  if (!chapter) return null;
  const progress = chapterOf(player, chapter.id);
  const group = player.server.config.getMonsterGroupConfigById(chapter.contain[progress.defeatedMonster])!;
  return { progress, group };
}

/** The one that the player fights in; none when all are cleared. */
function currentChapter(player: Player) {
  return player.server.config.ChapterConfigList.find(({ id }) => !isChapterCleared(player, id));
}

/** The player's progress names the chapter that he has come to, also before his first fight in it. */
function beginNextChapter(player: Player) {
  const chapter = currentChapter(player);
  if (chapter) chapterOf(player, chapter.id);
}

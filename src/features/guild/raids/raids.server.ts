import {
  addressOf,
  on,
  onAny,
  onLogin,
  onNewPlayer,
  type Player,
  refuse,
  serve,
  veteran,
  word,
} from '../../../../server';
import {
  EMBattleTeamSide,
  EMGuildPost,
  type GDBattleCharacter,
  type GDBattleReport,
  GDFinalProperties,
  GDGuildBoss,
  type GDGuildInfo,
  GDGuildPlayer,
  GDGuildTaskActivityMember,
  GDGuildTaskActivityPlayer,
  GDPlayer,
} from '../../../generated/records';
import { EMPropertyType, EMValueItemId } from '../../../items/enums';
import { give, listed, pay, shorten } from '../../../items/items.server';
import { timesOf } from '../../activities/parts.server';
import { monsterFighter, playerSide } from '../../battles/battles.server';
import { makeReport } from '../../battles/reports/makeReport';
import { sendAward } from '../../mail/mail.server';
import { Guilds } from '../Guilds';
import { guildOf } from '../guild.server';
import { GuildRaces, type RacePhase } from './GuildRaces';
import { TRAINING_BOSS } from './raids.data';

declare global {
  interface PlayerStart {
    /** He leads a guild that takes part in the race: `play({ guildRace: 'running' })`. */
    guildRace?: RacePhase;
    /** What his guild has scored in the last race. */
    raceScore?: number;
    /** Levels of the training boss that his next fights pass. */
    bossLevels?: number[];
  }
}

/** What a test's player begins with. */
class Start {
  race?: RacePhase;
  raceScore = 0;
  bossLevels: number[] = [];
}

const racesOf = (player: Player) => player.server.get(GuildRaces);

export default [
  onNewPlayer((player, start) => {
    player.get(GDPlayer).guildBoss = addressOf(player.get(GDGuildBoss));
    player.get(Start).bossLevels = [...(start.bossLevels ?? [])];
    player.get(Start).raceScore = start.raceScore ?? 0;
    if (!start.guildRace) return;
    start.guild ??= { post: EMGuildPost.Leader, members: 12, messages: 0 };
    player.get(Start).race = start.guildRace;
  }),

  on('joinGuild', (player) => racesOf(player).link(player, guildOf(player))),
  on('leaveGuild', (player, guild) => racesOf(player).leave(player, guild)),

  onLogin((player) => {
    const guild = player.server.get(Guilds).of(player);
    if (!guild) return;
    const races = racesOf(player);
    races.link(player, guild);
    const start = player.get(Start);
    if (start.race && start.race !== 'signUp') {
      const moveTo = (phase: RacePhase) => {
        while (races.phase !== phase) races.next();
      };
      moveTo('signUp');
      races.signUp(guild);
      moveTo(start.race);
    }
    start.race = undefined;
    if (start.raceScore) races.racerOf(guild).line.totalScore = start.raceScore;
    start.raceScore = 0;
  }),

  veteran({ raceScore: 600 }),

  onAny((player, event, told) => {
    const task = player.account && player.server.get(Guilds).of(player) && racesOf(player).taskOf(player);
    if (!task || player.server.config.getGuildRaceTaskConfigById(task.taskTemplateId)?.counts !== event) return;
    task.progress = Math.min(task.request, task.progress + timesOf(event, told));
  }),

  on('raceAwardEnds', (player, guild) => {
    if (!hasScored(player)) return;
    sendAward(player, settleRace(player, guild), {
      title: ['骑士团赛奖励', 'Guild Race Reward', '騎士團賽獎勵'],
      content: [
        '这是你在上一轮骑士团赛中还没有领取的奖励。',
        'Here’s the reward you didn’t claim after the last race.',
        '這是你在上一輪騎士團賽中還沒有領取的獎勵。',
      ],
    });
  }),

  word('race', 'moves the guild race on to its next phase', (server) => {
    server.get(GuildRaces).next();
    return `The race: ${server.get(GuildRaces).phase}.`;
  }),

  serve(GDGuildPlayer, {
    SignUpGuildTaskActivity(player) {
      racesOf(player).signUp(guildOf(player, EMGuildPost.Leader));
    },

    GetGuildTaskActivityAward(player, _request, response, me) {
      if (!me.guildTaskActivityHasAward) refuse('ALREADY_RECEIVED');
      if (!hasScored(player)) refuse('NOT_READY');
      response.awards = give(player, settleRace(player, guildOf(player)));
    },
  }),

  serve(GDGuildTaskActivityPlayer, {
    ClaimTask: (player, { taskIndex }) => racesOf(player).take(player, taskIndex),
    CommitTask: (player) => racesOf(player).commit(player),
    CancelTask: (player) => racesOf(player).giveUp(player),

    RefreshTask(player, request) {
      const races = racesOf(player);
      const slot = races.slotOf(races.racerFor(player), request.taskIndex);
      slot.refreshEndAt = shorten(player, slot.refreshEndAt, request);
    },

    BuyTaskAmount(player) {
      racesOf(player).racerFor(player);
      const member = player.get(GDGuildTaskActivityMember);
      const { guildRaceExtraTaskCost, guildRaceExtraTaskLimit } = player.server.config.SettingConfig;
      if (member.buyTaskTimes >= guildRaceExtraTaskLimit) refuse('TIMES_USED_UP');
      pay(player, [[EMValueItemId.Diamond, guildRaceExtraTaskCost]]);
      member.buyTaskTimes++;
    },
  }),

  serve(GDPlayer, {
    AttackBoss(player, { newBattle }, response) {
      const { clock, config } = player.server;
      guildOf(player);
      const boss = player.get(GDGuildBoss);
      if (boss.bossDailyCntExpireAt <= clock.now()) {
        boss.bossDailyCnt = 0;
        boss.bossDailyCntExpireAt = clock.nextDay();
      }
      if (boss.bossDailyCnt >= config.SettingConfig.guildBossDailyLimtCount) refuse('TIMES_USED_UP');
      boss.bossDailyCnt++;
      const bear = monsterFighter(player, TRAINING_BOSS);
      bear.hpMax = staminaFor(player);
      response.report = makeReport(newBattle ? 2 : 1, playerSide(player), [bear], EMBattleTeamSide.Left);
      response.damage = damageTo(bear, response.report);
      const passed = config.GuildBossConfigList.filter(({ damage }) => damage <= response.damage);
      const awards = passed.map(
        ({ reward, rewardCount }) => [...give(player, listed(reward!, rewardCount!)).values()][0],
      );
      response.awards = new Map(awards.entries());
    },
  }),
];

/** He has done enough in the race for an award. */
function hasScored(player: Player) {
  return player.get(GDGuildTaskActivityMember).score >= player.server.config.SettingConfig.guildRaceRewardLimitScore;
}

/** What the last race brings him. He can't have it again. */
function settleRace(player: Player, guild: GDGuildInfo) {
  const place = racesOf(player).placeOf(guild);
  const row = player.server.config.GuildRaceRewardConfigList.findLast(({ rankRange }) => rankRange <= place)!;
  player.get(GDGuildPlayer).guildTaskActivityHasAward = false;
  return listed(row.reward, row.rewardCount);
}

/** The boss holds out as long as the player can strike it: how far he comes is his own strength. */
function staminaFor(player: Player) {
  const level = player.get(Start).bossLevels.shift();
  if (level !== undefined) return player.server.config.getGuildBossConfigById(level)?.damage ?? 1;
  return Math.ceil(10 * (player.get(GDFinalProperties).properties.get(EMPropertyType.Atk) ?? 1));
}

/** All that he was struck for in the fight, also what was healed again. */
function damageTo({ id }: GDBattleCharacter, { actions, actions2 }: GDBattleReport) {
  const blows = [...actions.values()].map(({ target, damage }) => (target === id ? damage : 0));
  const hits = [...actions2.values()].map(({ damageHealInfo: hit }) =>
    hit?.characterId === id && !hit.isHeal ? hit.damageValue : 0,
  );
  return [...blows, ...hits].reduce((sum, damage) => sum + damage, 0);
}

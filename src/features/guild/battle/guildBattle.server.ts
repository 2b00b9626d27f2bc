import { addressOf, make, on, onLogin, onNewPlayer, type Player, refuse, serve } from '../../../../server';
import {
  EMGuildPost,
  GDGBBattlefieldRank,
  GDGBJoinRewardsRecord,
  GDGBRankGuild,
  GDGBSeasonRank,
  GDGuildBattlePlayer,
  GDGuildBattleSelf,
  GDGuildMember,
  GDGuildPlayer,
  GDPlayer,
} from '../../../generated/records';
import { give, type Items, listed, pay } from '../../../items/items.server';
import type { Letter } from '../../mail/letters';
import { sendAward } from '../../mail/mail.server';
import { Guilds } from '../Guilds';
import type { Battlefield } from './Battlefield';
import { GuildBattles, type Moment } from './GuildBattles';

const battlesOf = (player: Player) => player.server.get(GuildBattles);
const guildOf = (player: Player) => player.server.get(Guilds).of(player) ?? refuse('GB_CLOSED');

/** The ground where his guild fights. */
function fieldOf(player: Player) {
  return battlesOf(player).fieldOf(guildOf(player)) ?? refuse('GB_CLOSED');
}

/** What a grade brings. */
function gradeOf(player: Player, score: number) {
  return player.server.config.GuildBattleRewardConfigList.find((row) => score >= row.score)!;
}

// ---- Awards: what is settled can't be had again

/** The place of his guild in a battle that is over; -1 when its award isn't for him. */
function placeIn(player: Player, { ground, ranking }: Battlefield) {
  const self = player.get(GDGuildBattleSelf);
  const hasFought = ground.battleStartAt === self.battleStartAt && self.exitBattleAt !== self.battleStartAt;
  return ground.isFinish && hasFought ? ranking.findIndex(({ info }) => info.id === self.battleGuildId) : -1;
}

function settleBattle(player: Player, { ranking }: Battlefield, place: number): Items {
  const self = player.get(GDGuildBattleSelf);
  self.lastGotAwardAt = self.battleStartAt;
  const { rankCount, rankType } = gradeOf(player, ranking[place].base.gradeScore);
  return [[rankType[place], rankCount[place]]];
}

/** Steps of the season's rewards for joining count from 1. */
function hasTakenStep(player: Player, step: number) {
  const { joinRewardsRecord, seasonStartAt } = player.get(GDGuildBattleSelf);
  return joinRewardsRecord.get(seasonStartAt)?.record.get(step) ?? false;
}

function settleStep(player: Player, step: number): Items {
  const { joinRewardsRecord, seasonStartAt } = player.get(GDGuildBattleSelf);
  const { attendRewardCount, attendRewardType } = player.server.config.GuildBattleBaseConfig;
  const taken = joinRewardsRecord.get(seasonStartAt) ?? make(GDGBJoinRewardsRecord);
  taken.record.set(step, true);
  joinRewardsRecord.set(seasonStartAt, taken);
  return [[attendRewardType[step - 1], attendRewardCount[step - 1]]];
}

function hasFoughtEnough(player: Player) {
  const { quaterRewardBattleDemand } = player.server.config.GuildBattleBaseConfig;
  return (guildOf(player).memberGBJoinCount.get(player.id) ?? 0) >= quaterRewardBattleDemand;
}

function settleSeason(player: Player): Items {
  const self = player.get(GDGuildBattleSelf);
  self.lastGotSeasonAwardAt = self.seasonStartAt;
  const { preGBGradeScore } = battlesOf(player).recordOf(guildOf(player));
  const { seasonCount, seasonType } = gradeOf(player, preGBGradeScore);
  return listed(seasonType, seasonCount);
}

/** The letter with what he hasn't claimed of a season. */
const LAST_SEASON: Pick<Letter, 'title' | 'content'> = {
  title: ['峡谷赛季奖励', 'Season Reward', '峽谷賽季獎勵'],
  content: [
    '新的赛季已经开始，这是你还没有领取的上赛季奖励。',
    'A new season has begun! Here’s the reward you didn’t claim last season.',
    '新的賽季已經開始，這是你還沒有領取的上賽季獎勵。',
  ],
};

/** Where a test's player wants to begin. */
class Start {
  moment?: Moment;
}

export default [
  onNewPlayer((player, start) => {
    player.get(GDPlayer).guildBattleSelf = addressOf(player.get(GDGuildBattleSelf));
    if (!start.guildBattle) return;
    start.guild ??= { post: EMGuildPost.Leader, members: 12, messages: 0 };
    player.get(Start).moment = start.guildBattle;
  }),

  on('joinGuild', (player) => void battlesOf(player).recordOf(guildOf(player))),
  on('leaveGuild', (player, guild) => battlesOf(player).leave(player, guild)),

  onLogin((player) => {
    const guild = player.server.get(Guilds).of(player);
    if (!guild) return;
    battlesOf(player).recordOf(guild);
    const begin = player.get(Start);
    if (begin.moment) battlesOf(player).goTo(player, guild, begin.moment);
    begin.moment = undefined;
  }),

  on('battleAwardEnds', (player, field) => {
    const self = player.get(GDGuildBattleSelf);
    const place = placeIn(player, field);
    if (place < 0 || self.lastGotAwardAt === self.battleStartAt) return;
    sendAward(player, settleBattle(player, field, place), {
      title: ['峡谷征战奖励', 'Canyon War Reward', '峽谷征戰獎勵'],
      content: [
        '战斗已经结束，这是你还没有领取的奖励。',
        'The battle is over. Here’s the reward you hadn’t claimed.',
        '戰鬥已經結束，這是你還沒有領取的獎勵。',
      ],
    });
  }),

  on('joinRewardsEnd', (player) => {
    const { joinCount } = player.get(GDGuildBattleSelf);
    const { attendRewardValue } = player.server.config.GuildBattleBaseConfig;
    const steps = attendRewardValue.flatMap((needed, index) => (joinCount >= needed ? [index + 1] : []));
    const left = steps.filter((step) => !hasTakenStep(player, step));
    const rewards = left.flatMap((step) => [...settleStep(player, step)]);
    sendAward(player, rewards, LAST_SEASON);
  }),

  // Only the award of one season can be asked for.
  on('newBattleSeason', (player) => {
    const self = player.get(GDGuildBattleSelf);
    if (self.lastGotSeasonAwardAt === self.seasonStartAt || !hasFoughtEnough(player)) return;
    sendAward(player, settleSeason(player), LAST_SEASON);
  }),

  serve(GDGuildPlayer, {
    GuildBattleSignUp(player, { battleStart }) {
      const { activity } = battlesOf(player);
      const now = player.server.clock.now();
      if (player.get(GDGuildMember).post !== EMGuildPost.Leader) refuse('GB_NOT_LEADER');
      const isOpen = activity.signUpStartAt <= now && now < activity.signUpEndAt;
      if (!isOpen || battleStart !== activity.battleStartAt) refuse('GB_CLOSED');
      battlesOf(player).signUp(guildOf(player));
    },

    GuildBattleGroundInfo(player, { GroundId }, response) {
      const field = fieldOf(player);
      if (field.ground.groundId !== GroundId) refuse('GB_CLOSED');
      response.groundInfo = addressOf(field.ground);
    },

    GuildBattleEnterGround(player, { battleStart }) {
      const battles = battlesOf(player);
      const field = fieldOf(player);
      const isLeft = player.get(GDGuildBattleSelf).exitBattleAt === battleStart;
      if (field.ground.isFinish || battleStart !== field.ground.battleStartAt || isLeft) refuse('GB_CLOSED');
      battles.enter(player, guildOf(player), field);
    },

    GuildBattleExitGround(player) {
      const field = battlesOf(player).fieldOf(guildOf(player));
      if (field) battlesOf(player).exit(player, field);
    },

    GBBattlefieldRank(player, { groundId }, response) {
      const field = battlesOf(player).fields.get(groundId) ?? refuse('GB_CLOSED');
      field.ranking.forEach(({ base, info }, index) => {
        response.guildsRank.set(
          index + 1,
          make(GDGBBattlefieldRank, {
            guildId: info.guildId,
            name: info.name,
            serverId: player.serverId,
            score: base.totalScore,
            gradeScore: base.gradeScore,
            finalGradeScore: base.finalGradeScore,
          }),
        );
      });
    },

    GBSeasonGradeRank(player, _request, response) {
      const { world } = player.server;
      const guilds = player.server.get(Guilds);
      const battles = battlesOf(player);
      const scoreOf = (guild: (typeof guilds.all)[number]) => battles.recordOf(guild).gradeScore;
      [...guilds.all]
        .sort((a, b) => scoreOf(b) - scoreOf(a))
        .forEach((guild, index) => {
          const { id } = guilds.baseOf(guild);
          const row =
            world.find(GDGBRankGuild, id) ??
            world.create(GDGBRankGuild, { id, guildInfo: guild.baseInfo, serverId: player.serverId });
          response.guildsRank.set(
            index + 1,
            make(GDGBSeasonRank, { guild: addressOf(row), gradeScore: scoreOf(guild) }),
          );
        });
    },
  }),

  serve(GDGuildBattleSelf, {
    GuildBattleEffects(player, _request, response) {
      response.effects = fieldOf(player).effectsFor(player);
    },
  }),

  serve(GDGuildBattlePlayer, {
    GuildBattleExplore: (player, { index }) => fieldOf(player).explore(player, index),
    GuildBattleCancelExplore: (player, { index }) => fieldOf(player).cancelExplore(player, index),
    GuildBattleCollect: (player, { index }) => fieldOf(player).collect(player, index),
    GuildBattleCancelCollect: (player, { index }) => fieldOf(player).cancelWork(player, index),
    GuildBattleCollectAttack(player, { index }, response) {
      response.report = fieldOf(player).attackCollector(player, index);
    },
    GuildBattleAttackPoint(player, { index }, response) {
      response.report = fieldOf(player).attackPoint(player, index);
    },
    GuildBattleLeavePoint: (player, { index }) => fieldOf(player).leavePoint(player, index),
    GuildBattleSendTakePoint: (player, { index }) => fieldOf(player).askForPoint(player, index),
    GuildBattleHandleTakePoint: (player, { agree, applyId }) => fieldOf(player).answerApply(player, applyId, agree),
    GuildBattleAttackBuilding: (player, { index }) => fieldOf(player).attackBuilding(player, index),
    GuildBattleCancelAttackBuilding: (player, { index }) => fieldOf(player).cancelWork(player, index),
    GuildBattleRescueBuilding(player, { index }, response) {
      response.report = fieldOf(player).rescue(player, index);
    },
    GuildBattleRepair: (player, { index }) => fieldOf(player).repair(player, index),
    GuildBattleCancelRepair: (player, { index }) => fieldOf(player).cancelWork(player, index),
    GuildBattleSendSlotMsg: (player, { index }) => fieldOf(player).sharePlace(player, index),
    GuildBattleEnergyRecover: (player) => fieldOf(player).recover(player),
    GBGroundUpgrade(player, { slotId }, response) {
      if (player.get(GDGuildMember).post !== EMGuildPost.Leader) refuse('GB_NOT_LEADER');
      const field = fieldOf(player);
      const { levelUpCostCount, levelUpCostType } = field.raisable(player, slotId);
      pay(player, listed(levelUpCostType, levelUpCostCount));
      field.raise(slotId);
      response.upgradeResult = true;
    },
    GuildBattleCloseRedPointAlarmLog: (player) => {
      fieldOf(player).partyOf(player).ground.alarmLogRedPoint.delete(player.id);
    },
    GuildBattleCloseRedPointMemberLog: (player) => {
      fieldOf(player).partyOf(player).ground.memberLogRedPoint.delete(player.id);
    },
  }),

  serve(GDPlayer, {
    GBSettlementRewards(player, { groundId }, response) {
      const self = player.get(GDGuildBattleSelf);
      const field = battlesOf(player).fields.get(groundId) ?? refuse('GB_CLOSED');
      const place = placeIn(player, field);
      if (place < 0) refuse('GB_CLOSED');
      if (self.lastGotAwardAt === self.battleStartAt) refuse('ALREADY_RECEIVED');
      const { base } = field.ranking[place];
      Object.assign(response, {
        awards: give(player, settleBattle(player, field, place)),
        preGBScore: base.totalScore,
        preGBRank: place + 1,
        preGBGradeScore: base.gradeScore,
        gradeScore: base.finalGradeScore,
      });
    },

    GBSeasonJoinRewards(player, { index, seasonStartAt }, response) {
      const self = player.get(GDGuildBattleSelf);
      const needed = player.server.config.GuildBattleBaseConfig.attendRewardValue[index - 1];
      if (!needed || seasonStartAt !== self.seasonStartAt || self.joinCount < needed) refuse('GB_CLOSED');
      if (hasTakenStep(player, index)) refuse('ALREADY_RECEIVED');
      response.awards = give(player, settleStep(player, index));
    },

    GBSeasonSettlementRewards(player, { seasonStartAt }, response) {
      const self = player.get(GDGuildBattleSelf);
      const { activity } = battlesOf(player);
      const isOver = seasonStartAt < activity.seasonStartAt || activity.seasonEndAt <= player.server.clock.now();
      if (seasonStartAt !== self.seasonStartAt || !isOver) refuse('GB_CLOSED');
      if (self.lastGotSeasonAwardAt === seasonStartAt) refuse('ALREADY_RECEIVED');
      if (!hasFoughtEnough(player)) refuse('GB_CLOSED');
      response.awards = give(player, settleSeason(player));
    },
  }),
];

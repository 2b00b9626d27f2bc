import { addressOf, on, onNewDay, type Player, refuse, serve } from '../../../../server';
import { GDFireworksAct, type RespRankFireworksShow } from '../../../generated/records';
import { give, listed } from '../../../items/items.server';
import { others } from '../../../net/player.server';
import type { RankRewardRow } from '../../arena/ranking/RankManager';
import { rankPlayerOf } from '../../arena/ranking/ranks.server';
import { sendAward } from '../../mail/mail.server';
import { FireworksTimeState } from '../FireworksTimeState';
import { runningState, startOf, stateOf } from '../festival.server';

/** As many others take part. */
const CROWD = 12;

type Points = 'skillfulPoint' | 'showPoint';

/** How the player did among the makers, day by day. */
class MakerDays {
  /** His practice when the day began. */
  before = 0;
  readonly results = new Map<number, { place: number; score: number }>();
}

export default [
  on('fireworks', (player, state) => {
    if (state === FireworksTimeState.normal) Object.assign(player.get(MakerDays), { before: 0 }).results.clear();
    if (state === FireworksTimeState.dropEnd) settle(player);
    if (state === FireworksTimeState.actEnd && player.account) sendForgotten(player);
    const act = player.get(GDFireworksAct);
    if (player.account || act.skillfulPoint) return;
    // The others have little: one good day beats them.
    Object.assign(act, { skillfulPoint: 1 + (player.uid % 9), showPoint: 1 + (player.uid % 7) });
  }),

  onNewDay((player) => {
    if (stateOf(player.server) === FireworksTimeState.normal) settle(player);
  }),

  serve(GDFireworksAct, {
    RankFireworksSkillful: (player, _request, response) => fill(player, response, 'skillfulPoint'),
    RankFireworksShow: (player, _request, response) => fill(player, response, 'showPoint'),

    RankMyFireworksSkillful(player, { dayZero }, response) {
      const { place, score } = player.get(MakerDays).results.get(dayZero) ?? { place: -1, score: 0 };
      Object.assign(response, { selfRank: place, score });
    },

    FireworksSkillfulRankAward(player, { actStart, dayZero }, response, act) {
      runningState(player);
      const result = player.get(MakerDays).results.get(dayZero);
      if (actStart !== startOf(player.server) || !result || result.place < 0) refuse('NOT_READY');
      if (act.skillfulRankGotAwards.get(dayZero)) refuse('ALREADY_RECEIVED');
      act.skillfulRankGotAwards.set(dayZero, true);
      response.awards = give(player, rewardOf(player.server.config.FireworksBaseConfig.makeRankRewards, result.place));
    },

    FireworksShowRankAward(player, { actStart }, response, act) {
      const place = placeOf(player, 'showPoint');
      const isWindingUp = runningState(player) === FireworksTimeState.dropEnd;
      if (!isWindingUp || actStart !== startOf(player.server) || place < 0) refuse('NOT_READY');
      if (act.showRankGotAward) refuse('ALREADY_RECEIVED');
      act.showRankGotAward = true;
      response.awards = give(player, rewardOf(player.server.config.FireworksBaseConfig.showRankRewards, place));
    },
  }),
];

function rankingOf(player: Player, points: Points) {
  return [player, ...others(player, CROWD)]
    .map((ranked) => ({ ranked, score: ranked.get(GDFireworksAct)[points] }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);
}

/** From 0; -1 without one. */
const placeOf = (player: Player, points: Points) =>
  rankingOf(player, points).findIndex(({ ranked }) => ranked === player);

function fill(player: Player, response: Omit<RespRankFireworksShow, `_${string}`>, points: Points) {
  runningState(player);
  const ranking = rankingOf(player, points);
  response.players = new Map(ranking.map(({ ranked }, place) => [place, addressOf(rankPlayerOf(ranked))]));
  response.ranks = new Map(ranking.map(({ score }, place) => [place, score]));
  response.selfRank = placeOf(player, points);
}

/** The day that ends now is decided. Who hasn't learnt anything has no place. */
function settle(player: Player) {
  if (!player.account) return;
  const { clock } = player.server;
  const day = clock.dayStart(clock.now() - 1);
  const days = player.get(MakerDays);
  const { skillfulPoint: score } = player.get(GDFireworksAct);
  if (days.results.has(day)) return;
  days.results.set(day, { place: score > days.before ? placeOf(player, 'skillfulPoint') : -1, score });
  days.before = score;
}

function rewardOf(rows: readonly RankRewardRow[], place: number) {
  const row = rows.findLast(({ rankRange = 1 }) => rankRange <= place + 1)!;
  return listed(row.reward, row.rewardCount);
}

/** What his places have brought comes by letter when he hasn't claimed it. */
function sendForgotten(player: Player) {
  const { makeRankRewards, showRankRewards } = player.server.config.FireworksBaseConfig;
  const { showRankGotAward, skillfulRankGotAwards } = player.get(GDFireworksAct);
  const rewards = [...player.get(MakerDays).results].flatMap(([day, { place }]) =>
    place < 0 || skillfulRankGotAwards.get(day) ? [] : [...rewardOf(makeRankRewards, place)],
  );
  const place = placeOf(player, 'showPoint');
  if (place >= 0 && !showRankGotAward) rewards.push(...rewardOf(showRankRewards, place));
  sendAward(player, rewards, {
    title: ['烟花庆典排名奖励', 'Fireworks Rank Rewards', '煙花慶典排名獎勵'],
    content: [
      '烟花庆典已经结束，这是你还没有领取的排名奖励。',
      'The Fireworks Festival is over. Here are the rank rewards you hadn’t claimed.',
      '煙花慶典已經結束，這是你還沒有領取的排名獎勵。',
    ],
  });
}

import {
  addressOf,
  on,
  onNewDay,
  onNewPlayer,
  type Player,
  refuse,
  type Server,
  serve,
  type Timer,
  veteran,
} from '../../../server';
import {
  GDPlayer,
  GDPlayerTrade,
  GDPlayerTradeTask,
  GDTradeActivity,
  GDTradeDaily,
  GDTradeRound,
} from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { give, type Items, listed, pay } from '../../items/items.server';
import { others } from '../../net/player.server';
import { EMAideSkillId as Skill } from '../helpers/EMAideSkillId';
import { helpersAdd } from '../helpers/posts.server';
import { sendAward } from '../mail/mail.server';
import { friendsBring } from './friends/friends.server';
import { TradeInviteProType } from './friends/UITradeHelpsProItemData';
import { LastRound } from './market/LastRound';
import { TradeRound } from './market/TradeRound';
import type { Terms } from './market/Trader';
import { TradeTaskType } from './TradeTaskType';
import { describeTask } from './tasks/describeTask';
import { USUAL_SHARE } from './tradeRules';

declare global {
  interface PlayerStart {
    /** He is in a round: his coins, what lies in his warehouse (how many of which goods), and the seconds until it ends. */
    trading?: { coins?: number; goods?: Record<number, number>; endsIn?: number };
  }
}

const WEEK = 7 * 86_400_000;

class Season {
  end: Timer | undefined;
}

export default [
  onNewPlayer((player) => {
    const { server } = player;
    const activity = server.get(GDTradeActivity);
    if (activity.startAt === 0) openTrade(server, server.clock.dayStart());
    const info = player.get(GDPlayerTrade);
    info.activity = addressOf(activity);
    info.today = addressOf(player.get(GDTradeDaily));
    player.get(GDPlayer).trade = addressOf(info);
    if (player.account) giveTasks(player);
  }),

  onNewDay((player) => {
    Object.assign(player.get(GDTradeDaily), { joinCnt: 0, expireTime: player.server.clock.nextDay() });
  }),

  on('begun', (player, { trading }) => {
    if (!trading) return;
    const { trader } = join(player, trading.coins, trading.endsIn);
    for (const [id, count] of Object.entries(trading.goods ?? {})) trader.store(Number(id), count);
  }),

  veteran({ items: { tradeMedal: 500 } }),

  serve(GDPlayerTrade, {
    Join(player, { withGem }) {
      const { clock, config } = player.server;
      const { initTradeFunds, payInitTradeFunds, rumorFrequency, tradeConsumedDiamonds } = config.SettingConfig;
      const { endAt, limitAt, startAt } = player.server.get(GDTradeActivity);
      const now = clock.now();
      if (startAt > now || now > endAt) refuse('TRADE_OVER');
      if (limitAt > 0 && now > limitAt) refuse('TRADE_LATE');
      if (player.get(GDTradeDaily).joinCnt >= rumorFrequency) refuse('TIMES_USED_UP');
      if (player.get(LastRound).isRunning) refuse('TRADE_RUNNING');
      if (withGem) pay(player, [[EMValueItemId.Diamond, tradeConsumedDiamonds]]);
      join(player, withGem ? payInitTradeFunds : initTradeFunds);
    },

    TaskGetAward(player, { taskId }, response) {
      const { config } = player.server;
      const task = tasksOf(player).find((one) => one.taskId === taskId) ?? refuse('NOT_READY');
      if (task.gotAward) refuse('ALREADY_RECEIVED');
      if (task.cur < task.need1) refuse('NOT_READY');
      task.gotAward = true;
      const { itemCount, itemType } = config.getTradeTasksConfigById(taskId)!;
      response.awards = give(player, listed(itemType, itemCount));
    },
  }),

  serve(GDTradeRound, {
    Buy(player, request, _response, round) {
      gameOf(player, round).trader.buy(request);
      advance(player, TradeTaskType.Buy, request.goodsCnt);
    },

    Sell(player, request, response, round) {
      response.awards = gameOf(player, round).trader.sell(request);
      advance(player, TradeTaskType.Sell, request.goodsCnt);
    },

    ExtCap(player, { cnt }, _response, round) {
      gameOf(player, round).trader.extend(cnt);
    },

    FinalAward(player, _request, response, round) {
      const game = gameOf(player, round);
      if (player.get(LastRound).isRunning) refuse('NOT_READY');
      if (round.finalAward > 0) refuse('ALREADY_RECEIVED');
      response.myRank = game.place;
      response.awards = give(player, settle(player, game));
    },
  }),
];

/** Lets boats trade for a week, or until then; the next week follows by itself. Tests may set the times. */
export function openTrade(server: Server, startAt: number, endAt = startAt + WEEK) {
  const { clock, config } = server;
  const season = server.get(Season);
  const limitAt = endAt - 1000 * config.SettingConfig.rumorSingleTime;
  Object.assign(server.get(GDTradeActivity), { startAt, endAt, limitAt });
  clock.cancel(season.end);
  season.end = clock.at(endAt, () => {
    for (const player of server.players) sendRoundAward(player);
    openTrade(server, endAt);
  });
}

function join(player: Player, coins = player.server.config.SettingConfig.initTradeFunds, seconds?: number): TradeRound {
  const { clock, config } = player.server;
  sendRoundAward(player);
  const endAt = clock.now() + 1000 * (seconds ?? config.SettingConfig.rumorSingleTime);
  const rivals = others(player, config.SettingConfig.numberOfTraders - 1);
  const game = new TradeRound(player, rivals, startOf(player, coins), () => termsOf(player), endAt);
  player.get(LastRound).game = game;
  player.get(GDPlayerTrade).round = addressOf(game.round);
  player.get(GDTradeDaily).joinCnt++;
  return game;
}

/** What friends and helpers add to the beginning of a round. */
function startOf(player: Player, coins: number) {
  const { CangKu, MaoYiBi } = TradeInviteProType;
  return {
    coins: coins + friendsBring(player, MaoYiBi) + helpersAdd(player, Skill.AddTradeInitBi),
    extraRoom: friendsBring(player, CangKu) + helpersAdd(player, Skill.AddTradeInitCangKu),
  };
}

function termsOf(player: Player): Terms {
  return {
    extensionOff: helpersAdd(player, Skill.BuyWarehouseJianShaoBaiFenBi),
    extensionOffBeyond: helpersAdd(player, Skill.BuyWarehouseCost),
    unsoldShare: helpersAdd(player, Skill.TradeGoodsNotInBoatSellBaiFenBi) || USUAL_SHARE,
  };
}

function gameOf(player: Player, round: GDTradeRound): TradeRound {
  const { game } = player.get(LastRound);
  return game?.round === round ? game : refuse('TRADE_OVER');
}

/** The round is over for good. Gives what it brings. */
function settle(player: Player, { award, assets, place, round }: TradeRound): Items {
  const info = player.get(GDPlayerTrade);
  round.finalAward = 1;
  info.everBestRank = Math.min(info.everBestRank || place, place);
  info.everBestCoin = Math.max(info.everBestCoin, assets);
  advance(player, TradeTaskType.Round, 1);
  return award;
}

/** An award that he hasn't claimed comes by letter. */
function sendRoundAward(player: Player) {
  const { game } = player.get(LastRound);
  if (!game || game.round.finalAward > 0) return;
  const { place } = game;
  sendAward(player, settle(player, game), {
    title: ['航海贸易奖励', 'Sea Trade Reward', '航海貿易獎勵'],
    content: [
      `你在上一局航海贸易中获得第${place}名，这是你的奖励。`,
      `You ranked #${place} in your last round of Sea Trade. Here’s your reward!`,
      `你在上一局航海貿易中獲得第${place}名，這是你的獎勵。`,
    ],
  });
}

// ---- Tasks

function tasksOf(player: Player): GDPlayerTradeTask[] {
  return player.server.world.all(player.get(GDPlayerTrade).task.values());
}

function giveTasks(player: Player) {
  const { config, world } = player.server;
  for (const { id, group, itemCount, itemType, need, type } of config.TradeTasksConfigList) {
    const words = describeTask(type, need);
    const [name, name_c] = words.name;
    const [desc, desc_c] = words.desc;
    const task = world.create(GDPlayerTradeTask, {
      taskId: id,
      group,
      taskType: type,
      need1: need,
      name,
      name_c,
      desc,
      desc_c,
      itemType: new Map(itemType.entries()),
      itemCount: new Map(itemCount.entries()),
    });
    player.get(GDPlayerTrade).task.set(id, addressOf(task));
  }
}

function advance(player: Player, type: TradeTaskType, count: number) {
  for (const task of tasksOf(player)) if (task.taskType === type) task.cur += count;
}

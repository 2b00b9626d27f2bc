import { make, on, type Player, refuse, serve } from '../../../server';
import type { Row } from '../../app/data';
import {
  GDActivityDig,
  GDActivityDigHole,
  GDActivityDigProgressInfo,
  GDActivityWheel,
  GDActivityWheelBuyResult,
  type GDAward,
  type RespActivityWheelBuy,
} from '../../generated/records';
import { give, pay } from '../../items/items.server';
import { keyOf } from './calendar.server';

declare global {
  interface PlayerEvents {
    /** He has drawn from a wheel. What else that brings is its festival's to give, and to add to the answer. */
    draw: [wheel: string, count: number, response: RespActivityWheelBuy];
  }
}

type Prize = Row<'ActivityWheelConfig'>['items'][number];

/** How often a player can draw at once. */
const MOST_DRAWS = 10;
const HOLES = 9;
/** What each hole adds to the board's progress. */
const PROGRESS = 10;

export default [
  on('newActivity', (_player, entity) => {
    if (entity instanceof GDActivityDig) grow(entity);
  }),

  on('activityEnds', (player, entity, left) => {
    if (!(entity instanceof GDActivityDig)) return;
    const { items, progress } = boardOf(player, entity);
    const steps = progress.slice(entity.progressInfoList.size);
    const reached = steps.filter(({ rewardTier }) => entity.digProgressVal >= rewardTier);
    left.push(...reached.map(({ rewardPoolId }) => items[rewardPoolId - 1].item));
  }),

  serve(GDActivityWheel, {
    WheelBuy(player, { count }, response, wheel) {
      const key = keyOf(player, wheel);
      const row = player.server.config.getActivityWheelConfigConfigById(key) ?? refuse('UNKNOWN_ENTITY');
      if (count < 1 || count > MOST_DRAWS) refuse('NOT_READY');
      if (row.cost) pay(player, [[row.cost[0], row.cost[1] * count]]);
      const awards: GDAward[] = [];
      for (let index = 0; index < count; index++) {
        wheel.buyTimes++;
        const slot = drawSlot(player, row, wheel);
        const { item, limit } = row.items[slot - 1];
        if (limit) wheel.limitBuyCounts.set(slot, (wheel.limitBuyCounts.get(slot) ?? 0) + 1);
        const won = give(player, [item]);
        response.result.set(index, make(GDActivityWheelBuyResult, { index, slot, awards: won }));
        awards.push(...won.values());
      }
      response.awards = new Map(awards.entries());
      player.emit('draw', key, count, response);
    },
  }),

  serve(GDActivityDig, {
    OpenHole(player, { id, all }, response, dig) {
      const row = boardOf(player, dig);
      const closed = [...dig.digHole].filter(([place, { confPoolId }]) => !confPoolId && (all || place === id));
      if (!closed.length) refuse('ALREADY_RECEIVED');
      const [costItem, costCount] = row.cost;
      pay(player, [[costItem, costCount * closed.length]]);
      for (const [place, hole] of closed) {
        const prize = player.server.random.weighted(row.items, ({ weight }) => weight);
        hole.confPoolId = row.items.indexOf(prize) + 1;
        dig.digProgressVal += PROGRESS;
        response.awards.set(place, giveFrom(player, prize, hole.confPoolId));
      }
    },

    ReceiveReward(player, { no }, response, dig) {
      const row = boardOf(player, dig);
      const step = row.progress[no] ?? refuse('UNKNOWN_ENTITY');
      if (no < dig.progressInfoList.size) refuse('ALREADY_RECEIVED');
      if (no > dig.progressInfoList.size || dig.digProgressVal < step.rewardTier) refuse('NOT_READY');
      const rewardTime = player.server.clock.now();
      dig.progressInfoList.set(no, make(GDActivityDigProgressInfo, { rewardTime }));
      response.awards.set(0, giveFrom(player, row.items[step.rewardPoolId - 1], step.rewardPoolId));
    },

    ResetHole(player, _request, _response, dig) {
      keyOf(player, dig);
      grow(dig);
    },
  }),
];

/** The prize of the next draw, by its number from 1. Every so often it is one of the best, while there are any left. */
function drawSlot(player: Player, { items, sureEvery }: Row<'ActivityWheelConfig'>, wheel: GDActivityWheel) {
  const left = items.filter(({ limit }, index) => !limit || (wheel.limitBuyCounts.get(index + 1) ?? 0) < limit);
  const qualityOf = ({ quality = 0 }: Prize) => quality;
  const best = Math.max(...items.map(qualityOf));
  const isSure = sureEvery && wheel.buyTimes % sureEvery === 0;
  const sure = isSure ? left.filter((prize) => prize.limit && qualityOf(prize) === best) : [];
  return items.indexOf(player.server.random.weighted(sure.length ? sure : left, ({ weight }) => weight)) + 1;
}

function boardOf(player: Player, dig: GDActivityDig) {
  return player.server.config.getActivityDigConfigById(keyOf(player, dig)) ?? refuse('UNKNOWN_ENTITY');
}

/** All bushes stand again. */
function grow(dig: GDActivityDig) {
  dig.digHole = new Map(Array.from({ length: HOLES }, (_, place) => [place, new GDActivityDigHole()]));
}

function giveFrom(player: Player, { item }: Prize, extId: number): GDAward {
  return Object.assign(give(player, [item]).get(0)!, { extId });
}

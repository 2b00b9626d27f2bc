import { on, type Player, refuse, serve } from '../../../../server';
import { GDFireworksAct, GDFireworksHelper, GDUserInfo } from '../../../generated/records';
import { EMValueItemId as Value } from '../../../items/enums';
import { give, type Items, listed, pay, summed } from '../../../items/items.server';
import { FireworksTimeState } from '../FireworksTimeState';
import { runningState, stateOf } from '../festival.server';
import { successChance } from './successChance';

declare global {
  interface PlayerEvents {
    /** He has made something in the workshop. */
    compose: [];
    /** He has set off so many firecrackers or fireworks. */
    fire: [count: number];
  }
}

/** How likely an opened box holds powder. */
const POWDER: [item: Value, chance: number][] = [
  [Value.FireA, 0.5],
  [Value.FireB, 0.3],
];

export default [
  on('openBox', (player, count) => {
    const { random } = player.server;
    if (stateOf(player.server) !== FireworksTimeState.normal) return;
    for (const [item, chance] of POWDER) {
      const found = Array.from({ length: count }).filter(() => random.chance(chance)).length;
      give(player, [[item, found]]);
    }
  }),

  serve(GDFireworksAct, {
    FireworksCompose(player, { index }, response, act) {
      const { config, random } = player.server;
      const state = runningState(player);
      const recipe = config.getFireworksComposeConfigById(index) ?? refuse('NOT_READY');
      pay(player, listed(recipe.inputIds, recipe.inputCount));
      const { skillfulPoint } = player.get(GDFireworksHelper);
      response.isPerfect = random.chance(successChance(config.FireworksBaseConfig, act.skillfulPoint, skillfulPoint));
      const pieces = listed(recipe.outputIds, recipe.outputCount);
      response.awards = give(player, times(pieces, response.isPerfect ? 2 : 1));
      if (state === FireworksTimeState.normal) act.skillfulPoint += recipe.skillfulPoint;
      player.emit('compose');
    },

    FireworksFire(player, { index }, response, act) {
      const { config, random } = player.server;
      const state = runningState(player);
      const row = config.getFireworksFireConfigById(index) ?? refuse('NOT_READY');
      pay(player, listed(row.costIds, row.costCount));
      const [count] = row.costCount;
      const surprises = [...listed(row.randomIds, row.randomCount)];
      const won = Array.from({ length: count }, () => random.pick(surprises));
      response.awards = give(player, summed([...listed(row.fixedIds, row.fixedCount), ...won]));
      if (state === FireworksTimeState.normal) act.showPoint += row.showPoint;
      player.emit('fire', count);
    },

    FireworksAcceptComposeInvite(player, { inviteId }) {
      runningState(player);
      const friend = player.server.playerOf(inviteId) ?? refuse('UNKNOWN_ENTITY');
      const helper = friend.get(GDFireworksHelper);
      if (friend === player || helper.playerId) refuse('NOT_READY');
      const { avatar, name } = player.get(GDUserInfo);
      const { skillfulPoint } = player.get(GDFireworksAct);
      Object.assign(helper, { playerId: player.id, name, img: avatar, skillfulPoint });
    },

    FireworksDelComposeInvite(player) {
      Object.assign(player.get(GDFireworksHelper), { playerId: '', name: '', img: '', skillfulPoint: 0 });
    },
  }),
];

const times = (items: Items, factor: number) => [...items].map(([itemId, count]) => [itemId, factor * count] as const);

/** Bound coins go first, then fire coins; refuses when both together are too few. */
export function payCoins(player: Player, price: number) {
  const act = player.get(GDFireworksAct);
  const bound = Math.min(price, act.fireBindCoin);
  pay(player, [
    [Value.FireBindCoin, bound],
    [Value.FireCoin, price - bound],
  ]);
}

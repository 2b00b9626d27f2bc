import type { Player } from '../../../server';
import { make } from '../../../server';
import type { Row } from '../../app/data';
import { EMFishType, GDFishBaseData, GDFishData, GDFishResult, GDPlayer } from '../../generated/records';
import { EMPropertyType as Type } from '../../items/enums';
import { amountOf, fishPower, type Properties } from './fishRules';

/** What tests and levers decide about a catch; luck decides about the rest. */
export interface WishedCatch {
  /** Row of Fish. */
  fish?: number;
  length?: number;
  miss?: boolean;
  broken?: boolean;
}

/** Catches that are settled in advance. */
export class NextCatches {
  wished: WishedCatch[] = [];
}

const MISS = 0.08;
const BREAK = 0.25;
/** By quality, from white on. */
const ODDS = [60, 30, 14, 4, 1.2];

/** What will hang on the line at the end of this cast. */
export function drawCatch(player: Player, properties: Properties): GDFishResult {
  const { config, random } = player.server;
  const wish = player.get(NextCatches).wished.shift();
  const { fishAtlases } = player.get(GDPlayer);
  // The very first cast brings a fish in any case.
  const isSure = wish !== undefined || fishAtlases.size === 0;
  if (wish?.miss || (!isSure && random.chance(MISS * (1 - amountOf(properties, Type.Focus))))) {
    return make(GDFishResult, { triggerMiss: true });
  }

  const row = (wish?.fish && config.getFishConfigById(wish.fish)) || pickFish(player, properties, isSure);
  const length = wish?.length ?? drawLength(player, row, properties);
  const isTooStrong = fishPower(row, length) > amountOf(properties, Type.Strength);
  if (wish?.broken || (!isSure && isTooStrong && random.chance(BREAK))) {
    return make(GDFishResult, { triggerBroken: true });
  }

  const known = player.server.world.at(fishAtlases.get(row.id));
  const { id, type } = row;
  return make(GDFishResult, {
    fishData: make(GDFishData, { id: `f${random.int(0, 2 ** 31)}`, templateId: id, type, length }),
    newAtlas: !known && type !== EMFishType.Rubbish,
    oldLen: known?.maxLen ?? 0,
  });
}

function pickFish(player: Player, properties: Properties, isSure: boolean): Row<'Fish'> {
  const { config, random } = player.server;
  const ground = config.getFishSceneConfigById(player.get(GDFishBaseData).sceneInUse)!;
  const here = ground.fishes.map((id) => config.getFishConfigById(id)!);
  const big = 1 + amountOf(properties, Type.BigFish);
  return random.weighted(isSure ? here.filter(({ type }) => type === EMFishType.Small) : here, ({ type, quality }) => {
    // What big fish love keeps the rest away, also the finest rubbish.
    const isLured = type !== EMFishType.Rubbish && (type === EMFishType.Big || quality > 2);
    return ODDS[quality - 1] * (isLured ? big ** 2 : 1 / big);
  });
}

/** Long ones are rare. */
function drawLength(player: Player, { minLen, maxLen }: Row<'Fish'>, properties: Properties): number {
  const share = player.server.random.next() ** (2 / (1 + amountOf(properties, Type.BigFish)));
  return Math.fround(Math.round(100 * (minLen + share * (maxLen - minLen))) / 100);
}

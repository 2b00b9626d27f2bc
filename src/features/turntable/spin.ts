import type { Player } from '../../../server';
import {
  GDTurntable,
  GDTurntableTeamMember,
  type GDTurntableTile,
  type RespSpinBoss,
  type RespSpinTurntable,
  EMTurntableTileType as Type,
} from '../../generated/records';
import { give, type Items } from '../../items/items.server';
import { LAP_REWARD } from './boards';

/** From one move to the next. */
const PAUSE = 1000;

const rewardsOf = ({ itemRewards, multiple }: GDTurntableTile): Items =>
  [...itemRewards.values()].map(({ templateId, count }) => [templateId, count * multiple] as const);

/** Throws the die for a player, and gives him what his new tile has. */
export function spin(player: Player, isBoss: boolean, response?: RespSpinTurntable | RespSpinBoss) {
  const { clock, random } = player.server;
  const board = player.get(GDTurntable);
  const tiles = isBoss ? board.tilesBoss : board.tiles;
  const step = random.int(1, 6);
  const newPosition = (board.position + step) % tiles.size;
  const hasLapped = board.position + step >= tiles.size;
  board.position = newPosition;
  player.get(GDTurntableTeamMember).mapPos = newPosition;
  const lapAwards = hasLapped ? give(player, LAP_REWARD) : new Map();
  const outcome = { newPosition, step, lapAwards, moveCD: clock.now() + PAUSE, ...land(player, tiles, newPosition) };
  if (response) Object.assign(response, outcome);
}

function land(player: Player, tiles: ReadonlyMap<number, GDTurntableTile>, position: number) {
  const { random } = player.server;
  const tile = tiles.get(position)!;
  switch (tile.type) {
    case Type.Item:
    case Type.Boss: {
      const awards = give(player, rewardsOf(tile));
      tile.multiple = 1;
      return { awards };
    }
    case Type.Random:
      return { awards: give(player, [random.pick([...rewardsOf(tile)])]) };
    case Type.Free:
      player.get(GDTurntable).freeTimes++;
      return { gotFreeTimes: 1 };
    case Type.Multiple: {
      const lucky = random.pick([...tiles.values()].filter(({ type }) => type === Type.Item));
      lucky.multiple = Math.max(lucky.multiple, tile.targetMultiple);
      return { multiplePosition: lucky.position, multipleTimes: lucky.multiple };
    }
    default:
      return {};
  }
}

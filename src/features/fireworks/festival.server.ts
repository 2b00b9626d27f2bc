import { addressOf, on, onNewPlayer, type Player, refuse, type Server, serve, veteran, word } from '../../../server';
import { GDFireworksAct, GDFireworksHelper, GDPlayer } from '../../generated/records';
import { FireworksTimeState as State } from './FireworksTimeState';

declare global {
  interface PlayerStart {
    /** The fireworks festival runs: for so many seconds, and so many more in which it winds up. */
    fireworks?: [active: number, closing: number];
  }
  interface PlayerEvents {
    /** The fireworks festival begins for him, winds up, or ends. */
    fireworks: [state: State];
  }
}

/** When the festival is, for all players. */
class Festival {
  startTime = 0;
  dropEnd = 0;
  endTime = 0;
}

export default [
  onNewPlayer((player) => {
    const act = player.get(GDFireworksAct);
    act.helper = addressOf(player.get(GDFireworksHelper));
    player.get(GDPlayer).fireworksAct = addressOf(act);
  }),

  veteran({
    items: {
      fireA: 60,
      fireB: 40,
      tubeA: 12,
      tubeB: 8,
      firecracker: 120,
      fireworks: 130,
      fireCoin: 500,
      fireBindCoin: 300,
    },
  }),

  on('begun', (player, { fireworks }) => {
    const { server } = player;
    if (fireworks && stateOf(server) === State.actEnd) beginFestival(server, ...fireworks);
    else if (stateOf(server) !== State.actEnd) join(player);
  }),

  word(
    'fireworks',
    'begins a fireworks festival of so many minutes, half of them to wind up: "fireworks 10"',
    (server, minutes = '10') => {
      if (stateOf(server) !== State.actEnd) return 'There is one already.';
      beginFestival(server, 30 * Number(minutes), 30 * Number(minutes));
      return 'It begins.';
    },
  ),

  serve(GDFireworksAct, {
    FireworksInfo(player, _request, response) {
      Object.assign(response, player.server.get(Festival));
    },
  }),
];

export function stateOf(server: Server): State {
  const { startTime, dropEnd, endTime } = server.get(Festival);
  const now = server.clock.now();
  if (startTime <= now && now < dropEnd) return State.normal;
  return dropEnd <= now && now <= endTime ? State.dropEnd : State.actEnd;
}

/** Refuses while there is no festival. Gives how far it is. */
export function runningState(player: Player) {
  const state = stateOf(player.server);
  return state === State.actEnd ? refuse('ACTIVITY_OVER') : state;
}

/** When the running festival has begun, which also names it. */
export const startOf = (server: Server) => server.get(Festival).startTime;

function beginFestival(server: Server, active: number, closing: number) {
  const { clock } = server;
  const dropEnd = clock.now() + 1000 * active;
  const endTime = dropEnd + 1000 * closing;
  // Two on one day are told apart by their beginnings.
  const startTime = Math.max(clock.dayStart(), server.get(Festival).endTime + 1);
  Object.assign(server.get(Festival), { startTime, dropEnd, endTime });
  for (const player of server.players) join(player);
  const tell = (state: State) => () => {
    for (const player of server.players) player.emit('fireworks', state);
  };
  clock.at(dropEnd, tell(State.dropEnd));
  clock.at(endTime + 1, tell(State.actEnd));
}

/** He begins anew, but keeps what he holds. */
function join(player: Player) {
  Object.assign(player.get(GDFireworksAct), {
    actStartTime: startOf(player.server),
    skillfulPoint: 0,
    showPoint: 0,
    skillfulRankGotAwards: new Map(),
    showRankGotAward: false,
  });
  player.emit('fireworks', stateOf(player.server));
}

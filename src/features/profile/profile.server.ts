import { addressOf, onNewPlayer, refuse, serve } from '../../../server';
import { GDBattleTarget, GDPlayer } from '../../generated/records';
import { EMPropertyType } from '../../items/enums';
import { battleTargetOf } from '../arena/battleTarget.server';

/** Every so many of those whom nobody plays, one goes fishing. */
const ANGLERS = 5;

export default [
  onNewPlayer((player) => {
    if (player.account || player.uid % ANGLERS !== 0) return;
    player.get(GDBattleTarget).fishFinalProperties.set(EMPropertyType.FishFriend, 0.2);
  }),

  serve(GDPlayer, {
    GetPlayerDetails({ server }, { playerId }, response) {
      const player = server.players.find((player) => player.get(GDPlayer).id === playerId);
      response.info = addressOf(battleTargetOf(player ?? refuse('PLAYER_NOT_EXISTS')));
    },

    GetPlayerDetailsByUid({ server }, { uid }, response) {
      const player = server.players.find((player) => player.uid === uid);
      response.info = addressOf(battleTargetOf(player ?? refuse('PLAYER_NOT_EXISTS')));
    },
  }),
];

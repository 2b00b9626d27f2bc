import { addressOf, refuse, serve } from '../../../server';
import { GDPlayer } from '../../generated/records';
import { battleTargetOf } from '../arena/battleTarget.server';

export default [
  serve(GDPlayer, {
    GetPlayerDetails({ server }, { playerId }, response) {
      const player = server.playerOf(playerId);
      response.info = addressOf(battleTargetOf(player ?? refuse('PLAYER_NOT_EXISTS')));
    },

    GetPlayerDetailsByUid({ server }, { uid }, response) {
      const player = server.players.find((player) => player.uid === uid);
      response.info = addressOf(battleTargetOf(player ?? refuse('PLAYER_NOT_EXISTS')));
    },
  }),
];

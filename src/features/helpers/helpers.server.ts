import { addressOf, onNewPlayer } from '../../../server';
import { GDAcctAideWorker, GDPlayer, GDPlayerAide } from '../../generated/records';

export default [
  onNewPlayer((player) => {
    const aide = player.get(GDPlayerAide);
    player.get(GDPlayer).aide = addressOf(aide);
    aide.me = addressOf(player.get(GDAcctAideWorker));
  }),
];

import { type Player, serve } from '../../server';
import { playerSide } from '../features/battles/battles.server';
import { makeReport } from '../features/battles/reports/makeReport';
import { EMBattleTeamSide, GDPlayer } from '../generated/records';
import { others } from '../net/player.server';

/** Fighters of a side. */
const SIDE = 6;

export default [
  serve(GDPlayer, {
    /** The player and five others against six more. */
    TestMultiBattle(player, _request, response) {
      const crowd = [player, ...others(player, 2 * SIDE - 1)];
      response.report = makeReport(2, line(crowd.slice(0, SIDE)), line(crowd.slice(SIDE)), EMBattleTeamSide.Left);
    },
  }),
];

/** Each at a place of his own, without pets. */
function line(players: Player[]) {
  return players.map((player, pos) => Object.assign(playerSide(player)[0], { pos }));
}

/*
 * Opens both result panels with made-up data, one sample for each state worth looking at. `pve`
 * and `pvp` push the panel with a winner and awards, and `report` supplies the two opponents that
 * the second panel looks up.
 */
import { make } from '../../../../server/rules';
import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleTeamSide, GDAward, GDBattleCharacter, GDBattleReport, GDBattleTeam } from '../../../generated/records';
import { EMValueItemId as Value } from '../../../items/enums';
import type { Samples } from '../../../ui/gallery/samples';
import { UIBattlePVEResult } from './UIBattlePVEResult';
import { UIBattlePVPResult } from './UIBattlePVPResult';

const { Left, Right } = EMBattleTeamSide;
/**
 * The longest sample takes all seven; a larger count would give no more than these.
 */
const ITEMS = [Value.Exp, Value.Gold, Value.Box, Value.Diamond, Value.BoostTicket, Value.Ticket, Value.WingTicket];

/**
 * A count of 0 gives an empty map and not null, so the lost fight is shown with awards that are
 * there but empty.
 */
const awards = (count: number) =>
  new Map(ITEMS.slice(0, count).map((templateId, index) => [index, make(GDAward, { templateId, count: 120 })]));

const pve = ({ guiManager }: GameApplication, winner: EMBattleTeamSide, count: number) =>
  guiManager.pushPanel(UIBattlePVEResult, { winner, award: awards(count), closePanel: () => {} });

/** Two monsters, as the guild battle shows them. */
function report() {
  const monster = (id: string, monsterTemplateId: number) =>
    make(GDBattleCharacter, { id, isMonster: true, monsterTemplateId });
  // The ids in the teams must be keys of `characters`, or the panel finds nobody to show.
  return make(GDBattleReport, {
    characters: new Map([
      ['a', monster('a', 10)],
      ['b', monster('b', 320)],
    ]),
    teams: new Map([
      [Left, make(GDBattleTeam, { characters: new Map([[0, 'a']]) })],
      [Right, make(GDBattleTeam, { characters: new Map([[0, 'b']]) })],
    ]),
  });
}

/**
 * `isReplay` sets two things together: no scores and a playback. Only this pair brings up the
 * views without scores.
 */
const pvp = ({ guiManager }: GameApplication, winner: EMBattleTeamSide, isReplay: boolean) =>
  guiManager.pushPanel(UIBattlePVPResult, {
    gdBattleReport: report(),
    respRevenge: isReplay
      ? null
      : { battleScore: 1284, gotBattleScore: 18, enemyBattleScore: 1302, enemyGotBattleScore: -12 },
    award: awards(3),
    winner,
    closePanel: () => {},
    lookBattlePlayback: isReplay ? () => {} : undefined,
  });

/**
 * Three awards and seven lie on either side of the limit of four, so both lists of awards are
 * seen.
 */
export default {
  'result, won': (game) => pve(game, Left, 3),
  'result, won much': (game) => pve(game, Left, 7),
  'result, lost': (game) => pve(game, Right, 0),
  'result, arena won': (game) => pvp(game, Left, false),
  'result, arena lost': (game) => pvp(game, Right, false),
  'result, guild battle': (game) => pvp(game, Left, true),
} satisfies Samples;

import { GDAward } from '../../../items/items.records';
import { GDPlayer } from '../../../net/player.records';
import { addRequests, boolean, int32, map, message } from '../../../net/records';
import { GDBattleReport } from '../../battles/battles.records';

/** Fights the guild's training boss. */
export const ReqAttackBoss = message({
  newBattle: boolean, // asks for a report of the second kind
});
export const RespAttackBoss = message({
  awards: map(int32, GDAward), // one for each tier that the damage passed, from 0
  report: GDBattleReport,
  damage: int32,
});

addRequests(GDPlayer, { AttackBoss: [ReqAttackBoss, RespAttackBoss] });

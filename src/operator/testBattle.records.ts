import { GDBattleReport } from '../features/battles/battles.records';
import { GDPlayer } from '../net/player.records';
import { addRequests, message } from '../net/records';

/** Has the server fight a battle of several fighters, to try it out. */
export const ReqTestMultiBattle = message();
export const RespTestMultiBattle = message({ report: GDBattleReport });

addRequests(GDPlayer, { TestMultiBattle: [ReqTestMultiBattle, RespTestMultiBattle] });

import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import type { GDBattleTarget, GDPlayer, GDPlayerCrossBattle, RespAttackPlayer } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { send } from '../../ui/helpers/send';
import { EMBattleType } from '../battles/EMBattleType';
import { UIBattleNewPanelShowData } from '../battles/UIBattleNewPanelShowData';

type Enemy = GDBattleTarget | null;

/** Fights in the robbery arena, unless the player lacks a ticket or would rather stay protected. */
export function toFight(game: GameApplication, enemy: Enemy, request: (me: GDPlayer) => Promise<RespAttackPlayer>) {
  const { guiTipsManager, playerManager, rootModel, timerManager } = game;
  const { isSettling, ticketNotEnoughToFight } = UIText;
  if (rootModel.isCanPvp()) return guiTipsManager.showTips(isSettling, false);
  if (!rootModel.IsEnough(EMValueItemId.Ticket, 1)) return guiTipsManager.showTips(ticketNotEnoughToFight, false);
  return fightOnce(game, async () => {
    const isProtected = !timerManager.hasCome(playerManager.protectEndAt);
    if (isProtected && !(await leavesProtection(game))) return;
    await play(game, enemy, await request(rootModel.player!));
  });
}

/** Fights in the peak arena. */
export function toPeakFight(
  game: GameApplication,
  enemy: Enemy,
  request: (me: GDPlayerCrossBattle) => Promise<RespAttackPlayer>,
) {
  const { guiTipsManager, peakArenaManager } = game;
  if (peakArenaManager.getBattleTicketCount() <= 0) {
    return guiTipsManager.showTips(UIText.fightTimesNotEnoughToFight, false);
  }
  return fightOnce(game, async () => play(game, enemy, await request(peakArenaManager.getInfo()!)));
}

/** One fight at a time, whichever row begins it: each takes a ticket. */
const fightOnce = (game: GameApplication, fight: () => Promise<void>) => send(fight);

/** Asks the player. No as well when the question can't be loaded: the next tap asks anew. */
async function leavesProtection({ guiManager }: GameApplication) {
  let isSure = false;
  const callback = (attacks: boolean) => {
    isSure = attacks;
  };
  const question = await guiManager.pushPanel('UIFightListSecondConfrim', { callback });
  await question?.closed.promise;
  return isSure;
}

async function play({ guiManager }: GameApplication, enemy: Enemy, response: RespAttackPlayer) {
  const { awards, report } = response;
  if (!report) return;
  const data = new UIBattleNewPanelShowData(enemy, EMBattleType.Pvp, report, false, awards, response);
  await guiManager.pushPanel('UIBattleNewPanel', { data });
}

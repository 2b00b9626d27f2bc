import type { GameApplication } from '../../game/GameApplication';
import type { GDBattleTarget, GDPlayer, GDPlayerCrossBattle, RespAttackPlayer } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UIWait } from '../../ui/dialogs/UIWait';
import { EMBattleType } from '../battles/EMBattleType';
import { UIBattleNewPanelShowData } from '../battles/UIBattleNewPanelShowData';

type Enemy = GDBattleTarget | null;

/** Fights in the robbery arena, unless the player lacks a ticket or would rather stay protected. */
export async function toFight(
  game: GameApplication,
  enemy: Enemy,
  request: (me: GDPlayer) => Promise<RespAttackPlayer>,
) {
  const { guiTipsManager, playerManager, rootModel, timerManager } = game;
  if (rootModel.isCanPvp()) return guiTipsManager.showTips('isSettling');
  if (!rootModel.IsEnough(EMValueItemId.Ticket, 1)) return guiTipsManager.showTips('ticketNotEnoughToFight');
  const isProtected = !timerManager.hasCome(playerManager.protectEndAt);
  if (isProtected && !(await leavesProtection(game))) return;
  await fight(game, enemy, () => request(rootModel.player!));
}

/** Fights in the peak arena. */
export function toPeakFight(
  game: GameApplication,
  enemy: Enemy,
  request: (me: GDPlayerCrossBattle) => Promise<RespAttackPlayer>,
) {
  const { guiTipsManager, peakArenaManager } = game;
  if (peakArenaManager.getBattleTicketCount() <= 0) {
    return guiTipsManager.showTips('fightTimesNotEnoughToFight');
  }
  return fight(game, enemy, () => request(peakArenaManager.getInfo()!));
}

/** Nothing else can be pressed until the fight is there: another one would take another ticket. */
async function fight({ guiManager }: GameApplication, enemy: Enemy, request: () => Promise<RespAttackPlayer>) {
  const target = request();
  guiManager.pushPanel(UIWait, { target });
  const response = await target;
  if (!response.report) return;
  const { awards, report } = response;
  const data = new UIBattleNewPanelShowData(enemy, EMBattleType.Pvp, report, false, awards, response);
  await guiManager.pushPanel('UIBattleNewPanel', { data });
}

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

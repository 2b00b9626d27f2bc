import { send } from '../../../../ui/helpers/send';
import type { UIListItem } from '../../../../ui/lists/UIListItem';
import { EMBattleType } from '../../../battles/EMBattleType';
import { UIBattleNewPanelShowData } from '../../../battles/UIBattleNewPanelShowData';
import { askForPlayer } from '../../../profile/lookAtPlayer';

/** How a player's fight went. From there it can be played back. */
export async function replayFight(row: UIListItem, playerId: string, reportId: string) {
  const { battleManager, guiManager, guiTipsManager, rootModel } = row.game;
  const fight = await send(async () => {
    const { reportUrl } = await rootModel.player!.requestGetBattleReportInfo(playerId, reportId);
    return { report: reportUrl ? await battleManager.downLoadBattleReport(reportUrl) : null };
  });
  if (!fight) return;
  const { report } = fight;
  if (!report) {
    guiTipsManager.showTips('UIGuildBattleJournal_gone');
    return;
  }
  const target = await askForPlayer(row.game, playerId);
  if (!target) return;
  guiManager.pushPanelFrom(row, 'UIBattlePVPResult', {
    gdBattleReport: report,
    respRevenge: null,
    award: null,
    winner: report.winner,
    closePanel() {},
    lookBattlePlayback() {
      const data = new UIBattleNewPanelShowData(target, EMBattleType.Pvp, report, false, null, null, true);
      guiManager.pushPanel('UIBattleNewPanel', { data });
    },
  });
}

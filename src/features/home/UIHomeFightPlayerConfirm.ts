import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GDBattleReport, type GDHomeResource, type GDHomeWorkerGroup } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { EMBattleType } from '../battles/EMBattleType';
import { UIBattleNewPanelShowData } from '../battles/UIBattleNewPanelShowData';
import { UIPlayerIconWitchKuang } from '../profile/UIPlayerIconWitchKuang';

interface Intrusion {
  gdHomeResource: GDHomeResource;
  enemy: GDHomeWorkerGroup;
}

/** Asks whether to fight an intruder, and what that brings. */
export class UIHomeFightPlayerConfirm extends Panel.with({
  UIHomePlayerIcon: UIPlayerIconWitchKuang,
  labPlayerName: Label,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  private intrusion!: Intrusion;

  override onShow(game: GameApplication, intrusion: Intrusion) {
    this.intrusion = intrusion;
    const user = game.tesselManager.getEntity(intrusion.enemy.userInfo);
    if (user) this.UIHomePlayerIcon.updateItem(game, user);
    this.labPlayerName.string = game.playerManager.getPlayerName(user);
    // He may give up, or win, while the player thinks about it.
    this.closeOnChange(() => game.homeManager.getEnemyGroup(intrusion.gdHomeResource) === intrusion.enemy);
  }

  async onBtnFightClick() {
    const { gdHomeResource, enemy } = this.intrusion;
    const { guiManager, homeManager } = this.game;
    const answer = await homeManager.getPlayerHome()?.requestBeatBack(gdHomeResource.id, enemy.playerId, true);
    if (!answer) return;
    const report = answer.report ?? new GDBattleReport();
    const data = new UIBattleNewPanelShowData(null, EMBattleType.Boos, report, false, answer.awards);
    guiManager.pushPanel('UIBattleNewPanel', { data });
    if (this.isValid) this.onBtnClosedClick();
  }
}

import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { RespGetHunterFinalAward } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

/** How the hunt went. */
export class UIHuntingResult extends Panel.with({ labJinDu: Label, labExp: Label }) {
  override depth = IPanelDepth.PanelThree;

  override onShow({ huntingManager, soundManager }: GameApplication, { gotExp }: RespGetHunterFinalAward) {
    this.scope.bind(this.labJinDu, 'string', () => String(huntingManager.getGDHunter()?.progress ?? 0));
    this.labExp.string = String(gotExp);
    soundManager.palySound('hunting_won');
  }
}

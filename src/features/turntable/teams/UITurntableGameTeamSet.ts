import { UIText } from '../../../app/UIText';
import { EditBox } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMTurntableGameTeamApplyType as Joins } from '../../../generated/records';
import { chooseTab } from '../../../ui/helpers/chooseTab';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UITabEx } from '../../../ui/widgets/UITabEx';
import { writeNumber } from './writeNumber';

const HIGHEST_LEVEL = 100;
/** By hand, by itself. */
const CHOICES = [Joins.ShouDong, Joins.ZiDong];

/** Who may join the leader's team. Nothing holds before it is saved. */
export class UITurntableGameTeamSet extends Panel.with({ input: EditBox, approval: [UITabEx] }) {
  override depth = IPanelDepth.PanelThree;
  private level = 0;
  private shenpiState = Joins.ZiDong;

  override onShow({ turntableGameManager: manager }: GameApplication) {
    this.level = manager.getTurntableTeamLevelLimit();
    this.input.string = String(this.level);
    this.input.placeholder = '0';
    const choose = (index: number) => {
      this.shenpiState = CHOICES[index];
    };
    chooseTab(this.approval, choose, manager.getTurntableTeamApplyType() === Joins.ShouDong ? 0 : 1);
  }

  updateInputValue() {
    this.level = writeNumber(this.input, HIGHEST_LEVEL);
  }

  async onSave() {
    const { guiTipsManager, turntableGameManager: manager } = this.game;
    this.updateInputValue();
    const { level, shenpiState } = this;
    if (!(await manager.getGDTurntableTeamPlayer()?.requestSetting(level, shenpiState))) return;
    guiTipsManager.showTips(UIText.setSucc, false);
    if (this.isValid) this.onBtnClosedClick();
  }
}

import { Label } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** How many of his own workers the player sends to the field that he looks at. */
export class UIHomeSelectPanel extends UIItemTemplate.with({ labSelectNum: Label }) {
  override dataChanged() {
    const { selectCurCount, selectMaxCount } = this.game.homeManager;
    this.scope.bind(this.labSelectNum, 'string', () => `${selectCurCount.value}/${selectMaxCount.value}`);
  }

  onBtnAddClick() {
    const { guiTipsManager, homeManager } = this.game;
    if (homeManager.selectCurCount.value >= homeManager.selectMaxCount.value) return;
    if (homeManager.hasRoomForOneMore()) homeManager.selectCurCount.value++;
    else guiTipsManager.showTips('yiDaDaoMaxCount');
  }

  onBtnSubClick() {
    const { selectCurCount, selectCurCount_LINSHI } = this.game.homeManager;
    if (selectCurCount.value === 0) return;
    selectCurCount.value--;
    // Hired workers don't pull alone.
    if (selectCurCount.value === 0) selectCurCount_LINSHI.value = 0;
  }
}

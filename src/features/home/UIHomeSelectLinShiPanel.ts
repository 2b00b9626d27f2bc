import { Label } from '../../engine';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { HIRED_WORKER_COST } from './homeRules';

/** How many workers the player hires until the load is home. */
export class UIHomeSelectLinShiPanel extends UIItemTemplate.with({ labSelectNum: Label, cost: UICostIdNumTemplate }) {
  override dataChanged() {
    const { game, scope } = this;
    const { selectCurCount_LINSHI } = game.homeManager;
    scope.follow(
      () => selectCurCount_LINSHI.value,
      (count) => {
        this.labSelectNum.string = `+${count}`;
        this.cost.setData(game, EMValueItemId.Diamond, HIRED_WORKER_COST * Math.max(1, count), true);
      },
    );
  }

  onBtnAddClick() {
    const { guiTipsManager, homeManager } = this.game;
    if (homeManager.hasRoomForOneMore()) homeManager.selectCurCount_LINSHI.value++;
    else guiTipsManager.showTips('yiDaDaoMaxCount');
  }

  onBtnSubClick() {
    const { selectCurCount_LINSHI } = this.game.homeManager;
    if (selectCurCount_LINSHI.value > 0) selectCurCount_LINSHI.value--;
  }
}

import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** How likely a box brings each quality, at the stage to which the hunter has come. Hidden where nobody knows. */
export class UIHuntingGameGaiLv extends UIItemTemplate.with({ UIItemsEx }) {
  override dataChanged() {
    const { huntingManager, staticConfig } = this.game;
    this.scope.follow(
      () => huntingManager.getGDHunter()?.progress ?? 0,
      (progress) => {
        const stages = staticConfig.HunterStageConfigList;
        const chances = stages[Math.min(progress, stages.length - 1)]?.boxChances ?? [];
        const list = chances.map((percent, index) => ({ quality: index + 1, percent }));
        this.node.active = list.length > 0;
        this.UIItemsEx.setData(
          this.game,
          list.filter(({ percent }) => percent > 0),
        );
      },
    );
  }
}

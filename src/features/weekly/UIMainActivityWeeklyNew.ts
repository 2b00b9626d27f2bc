import { UIText } from '../../app/UIText';
import { Label, Sprite } from '../../engine';
import { EMActivityWeeklyGroupType as Week } from '../../generated/records';
import { UIMainFunctionActiveBtn } from '../../ui/entries/UIMainFunctionActiveBtn';

/** The week's button on the main screen, with the picture and the name of its theme. */
export class UIMainActivityWeeklyNew extends UIMainFunctionActiveBtn.with({ icon: Sprite, labName: Label }) {
  override dataChanged() {
    super.dataChanged();
    const { activityWeeklyNewManager: manager } = this.game;
    this.scope.bind(this.icon, 'image', () => manager.getActivityWeekIconInUIMain());
    this.scope.bind(this.labName, 'string', () => {
      const names: Record<number, string> = {
        [Week.weeklyFish]: UIText.weeklyNew_text1,
        [Week.weeklyBox]: UIText.weeklyNew_text2,
        [Week.weeklyBattle]: UIText.weeklyNew_text3,
      };
      return names[manager.getInfo()?.subActivityKey ?? 0] ?? '';
    });
  }
}

import { EMFunctionType } from '../app/EMFunctionType';
import { UIMainFunctionActiveBtn } from '../ui/entries/UIMainFunctionActiveBtn';
import { UIItemTemplate } from '../ui/lists/UIItemTemplate';
import { UITools } from '../ui/UITools';

/** The ways into the year's two big festivals. */
export class UIMainBtnActivitys extends UIItemTemplate.with({
  btn_activityHolidaySpring: UIMainFunctionActiveBtn,
  btnActivityHolidayIsland: UIMainFunctionActiveBtn,
}) {
  override addListener() {
    const { btn_activityHolidaySpring: spring, btnActivityHolidayIsland: island, game } = this;
    UITools.AddButtonEvent(spring.btn, this.onBtnActivityHolidaySpringClick, this, true, game);
    UITools.AddButtonEvent(island.btn, this.onBtnActivityHolidayIslandClick, this, true, game);
  }

  override dataChanged() {
    this.btn_activityHolidaySpring.updateItem(this.game, EMFunctionType.ActivityHolidaySpring);
    this.btnActivityHolidayIsland.updateItem(this.game, EMFunctionType.ActivityHoliday51);
  }

  onBtnActivityHolidaySpringClick() {
    return this.game.functionManager.enter(EMFunctionType.ActivityHolidaySpring);
  }

  onBtnActivityHolidayIslandClick() {
    return this.game.functionManager.enter(EMFunctionType.ActivityHoliday51);
  }
}

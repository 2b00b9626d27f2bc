import { Label, Skeleton } from '../engine';
import { UIMainFunctionBtn } from '../ui/entries/UIMainFunctionBtn';
import { describeTimes } from './describeTimes';

/** The way to the boat trade, when its turn has come: how long it goes on, and a boat that rocks meanwhile. */
export class UIMainRotationActivityTradeBtn extends UIMainFunctionBtn.with({ labCD: Label, iconMoving: Skeleton }) {
  override dataChanged() {
    const { data, game, scope } = this;
    const { functionManager } = game;
    super.dataChanged();
    scope.bind(this.labCD, 'string', () => describeTimes(game, data));
    scope.follow(
      () => functionManager.IsOpen(data) && functionManager.isRunning(data),
      (isRunning) => {
        if (isRunning) this.iconMoving.play('stand', true);
        else this.iconMoving.clear();
      },
    );
  }
}

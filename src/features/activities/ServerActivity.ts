import { EMActivityType } from '../../generated/records';
import { Activity } from './Activity';
import type { ActivityHead } from './PlayerActivityManager';

/** What such an activity is found by, and the keys of its parts. */
interface ServerActivityInfo extends Pick<ActivityHead, 'openAt' | 'closeAt'> {
  readonly signInKey: string;
  readonly tasksKey: string;
  readonly shopsKey: string;
  readonly blackMallKey: string;
}

/**
 * An activity with a sign-in, tasks, gift packs and a market, as its frame and its pages ask for them. Its manager says
 * which one it is.
 */
export abstract class ServerActivity extends Activity {
  abstract override getInfo(): ServerActivityInfo | null;

  getSignInInfo() {
    return this.game.playerActivityManager.getActivity(EMActivityType.SignIn, this.getInfo()?.signInKey ?? '');
  }

  getSignInList() {
    return this.game.dynamicConfigManager.getActivitySignInList(this.getInfo()?.signInKey ?? '');
  }

  getSignDaySetKey() {
    return this.game.staticConfig.SettingConfig.newServerSignInRefreshTime;
  }

  showSignInRed() {
    const { playerActivityManager } = this.game;
    return playerActivityManager.showSignRed(this.getSignInInfo(), this.getSignInList(), this.getSignDaySetKey());
  }

  getTaskInfo() {
    return this.game.playerActivityManager.getActivity(EMActivityType.Task, this.getInfo()?.tasksKey ?? '');
  }

  showTaskRed() {
    return this.game.playerActivityManager.showTaskRed(this.getTaskInfo());
  }

  getShopList() {
    return this.game.playerActivityManager.getShopList(this.getInfo()?.shopsKey ?? '');
  }

  getBlackMallInfo() {
    return this.game.playerActivityManager.getActivity(EMActivityType.BlackMall, this.getInfo()?.blackMallKey ?? '');
  }

  getBlackMallList() {
    return this.game.playerActivityManager.getBlackMallList(this.getBlackMallInfo());
  }

  getBlackMallRefreshPrice() {
    return this.game.playerActivityManager.getBlackMallRefreshPrice(this.getBlackMallInfo());
  }
}

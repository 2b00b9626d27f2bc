import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { chooseTab } from '../../ui/helpers/chooseTab';
import { countdown } from '../../ui/helpers/countdown';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { UITabEx } from '../../ui/widgets/UITabEx';
import { dailyGoods, nextResetOf } from './dailyGoods';
import { EMUIPackageDailyType } from './EMUIPackageDailyType';

const { Unknow, Day1, Week2, Month3 } = EMUIPackageDailyType;

/** The packages of one shop: for each day, week and month. */
export class UIPackageDaily extends Panel.with({
  btn1Day: UITabEx,
  btn2Week: UITabEx,
  btn3Month: UITabEx,
  /** When the packages are there again. */
  objCD: Node,
  labCD: Label,
  UIItemsEx,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelOne;
  /** The chosen tab. */
  curUIType = Unknow;
  /** The shop. */
  showData = 0;

  override onShow(_game: GameApplication, shopType: number) {
    this.showData = shopType;
    const types = [Day1, Week2, Month3];
    chooseTab([this.btn1Day, this.btn2Week, this.btn3Month], (index) => this.setType(types[index]));
  }

  setType(type: EMUIPackageDailyType) {
    if (type === this.curUIType) return;
    this.curUIType = type;
    const { game, scope, showData } = this;
    const { shopManager, timerManager } = game;
    this.UIItemsEx.setData(game, dailyGoods(shopManager, showData, type));

    scope.dispose();
    const resetAt = () => nextResetOf(shopManager, showData, type);
    scope.bind(this.objCD, 'active', () => !timerManager.hasCome(resetAt()));
    countdown(game, scope, this.labCD, resetAt, { format: (left) => TimeUtil.formatTime(left) + UIText.houUpdate });
  }
}

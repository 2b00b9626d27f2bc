import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { chooseTab } from '../../ui/helpers/chooseTab';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel, type PanelName } from '../../ui/Panel';
import { UITabEx } from '../../ui/widgets/UITabEx';

/** What the frame of an activity asks of its manager. */
export interface FrameSource {
  activeIsOpen(): boolean;
  showSignInRed(): boolean;
  showTaskRed(): boolean;
}

/**
 * An activity with four tabs: signing in, tasks, gift packs, a market. Each opens a page of its own over the frame, which
 * goes with the activity. Its layout is `ActivityTabs` of activityPages.tsx.
 */
export abstract class ActivityFrame extends Panel.with({
  btn1Sign: UITabEx,
  btn2Task: UITabEx,
  btn3Shop: UITabEx,
  btn4BlackMall: UITabEx,
  btn1SignRed: Node,
  btn2TaskRed: Node,
}) {
  override depth = IPanelDepth.PanelOne;

  protected abstract readonly source: FrameSource;
  /** The panels behind the tabs, in their order. */
  protected abstract readonly pageNames: readonly PanelName[];

  override onShow(game: GameApplication) {
    const { btn1Sign, btn2Task, btn3Shop, btn4BlackMall, pageNames, scope, source } = this;
    if (!source.activeIsOpen()) {
      this.onBtnClosedClick();
      return;
    }
    this.closeOnChange(() => source.activeIsOpen());
    scope.bind(this.btn1SignRed, 'active', () => source.showSignInRed());
    scope.bind(this.btn2TaskRed, 'active', () => source.showTaskRed());
    chooseTab([btn1Sign, btn2Task, btn3Shop, btn4BlackMall], (index) => {
      game.guiManager.closeFrom(this);
      game.guiManager.pushPanelFrom(this, pageNames[index]);
    });
  }

  onBtnHelpClick() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanelFrom(this, 'UIHelp', helpManager.getHelpConf('活动'));
  }
}

import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import { HuntingPanel } from './HuntingPanel';
import { UIHuntingOpenCard } from './UIHuntingOpenCard';

/** Cards make the whole group stronger. Free ones are turned over first, the others cost diamonds. */
export class UIHuntingHelpCard extends HuntingPanel.with({
  /** Free cards. */
  labMoney: Label,
  btnMoney: Button,
  UIItemsEx,
  btn1: Button,
  btn1Red: Node,
  btn1UICostIdNum: UICostIdNumTemplate,
  btn10: Button,
  btn10UICostIdNum: UICostIdNumTemplate,
  /** Cards of the whole group. */
  lab: Label,
}) {
  /** What ten cards cost depends on how many are free. */
  override isAboutOne = true;

  override onShow(game: GameApplication) {
    const { scope } = this;
    scope.follow(
      () => this.free,
      (free) => {
        this.labMoney.string = String(free);
        this.btn1Red.active = free > 0;
        this.showPrice(this.btn1UICostIdNum, 1);
        this.showPrice(this.btn10UICostIdNum, 10);
      },
    );
    scope.bind(this.lab, 'string', () => {
      const counts = [...(game.huntingManager.getGDHunter()?.teamCards.values() ?? [])];
      return UIText.UIHuntingHelpCard_text_allOpenCardCount + counts.reduce((sum, count) => sum + count, 0);
    });
    this.UIItemsEx.setData(game, game.staticConfig.HuntCardConfigList);
  }

  private get free() {
    return this.game.huntingManager.getGDHunter()?.freeCardCount ?? 0;
  }

  /** Diamonds for so many cards. */
  private priceOf(count: number) {
    return Math.max(0, count - this.free) * this.game.staticConfig.SettingConfig.huntCardCost;
  }

  private showPrice(view: UICostIdNumTemplate, count: number) {
    const price = this.priceOf(count);
    view.node.active = price > 0;
    if (price > 0) view.setData(this.game, EMValueItemId.Diamond, price, true);
  }

  onBtn1Click() {
    return this.turnOver(1);
  }

  onBtn10Click() {
    return this.turnOver(10);
  }

  private async turnOver(count: number) {
    const { guiManager, huntingManager, rootModel } = this.game;
    const price = this.priceOf(count);
    if (price > 0 && !rootModel.IsEnough(EMValueItemId.Diamond, price, true)) return;
    const response = await huntingManager.getGDHunter()!.requestOpenCard(count);
    guiManager.pushPanelFrom(this, UIHuntingOpenCard, response);
  }

  onBtnMoneyClick() {
    this.game.showItemTipsManager.showItemTips(EMValueItemId.HunterFreeCard, getWorldPositionTop(this.btnMoney.node));
  }
}

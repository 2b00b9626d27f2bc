import { Debuger } from '../../../app/Debuger';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Skeleton } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { FireworksTimeState } from '../FireworksTimeState';
import { showFestivalTime } from '../showFestivalTime';
import { FireworksTradeTab as Tab } from './FireworksTradeTab';
import { UIActFireworksEntrust } from './UIActFireworksEntrust';
import { UIActFireworksTradeBuy } from './UIActFireworksTradeBuy';
import { UIActFireworksTradeSale } from './UIActFireworksTradeSale';
import type { UIActFireworksTradeTabBase } from './UIActFireworksTradeTabBase';

interface TabParts {
  look: ContentSwitch;
  view: UIActFireworksTradeTabBase;
  /** Counters of what is traded here. */
  counters: Node[];
}

/** The night market of the festival: players buy and sell fireworks, and name prices of their own. */
export class UIActFireworksTrade extends Panel.with({
  // Counters of what the player holds
  fireCoin: Node,
  fireBindCoin: Node,
  fireworks: Node,
  labTime: Label,
  /** The keeper in his stall. */
  keeper: Skeleton,

  btnBuy: Button,
  btnSale: Button,
  btnBuySwitch: ContentSwitch,
  btnSaleSwitch: ContentSwitch,
  btnEntrustSwitch: ContentSwitch,

  UIActFireworksTradeBuy,
  UIActFireworksTradeSale,
  UIActFireworksEntrust,
}) {
  override depth = IPanelDepth.PanelThree;
  private tabs!: ReadonlyMap<Tab, TabParts>;
  private curTab?: Tab;

  override onShow({ actFireworksManager, rootModel }: GameApplication, { tab }: { tab: Tab }) {
    const { fireBindCoin, fireCoin, fireworks } = this;
    this.tabs = new Map<Tab, TabParts>([
      [Tab.buy, { look: this.btnBuySwitch, view: this.UIActFireworksTradeBuy, counters: [fireCoin, fireworks] }],
      [Tab.sale, { look: this.btnSaleSwitch, view: this.UIActFireworksTradeSale, counters: [fireBindCoin, fireworks] }],
      [Tab.delegate, { look: this.btnEntrustSwitch, view: this.UIActFireworksEntrust, counters: [fireworks] }],
    ]);
    const isClosing = actFireworksManager.timeState === FireworksTimeState.dropEnd;
    this.btnBuy.node.active = !isClosing;
    this.btnSale.node.active = !isClosing;
    if (isClosing) Debuger.LogContent('烟火集市已关闭');
    this.updateContent(isClosing ? Tab.delegate : tab);
    this.scope.watch(
      () => [EMValueItemId.Fireworks, EMValueItemId.FireBindCoin].map((itemId) => rootModel.getItemCount(itemId)),
      () => this.cheer(),
    );
    showFestivalTime(this, this.labTime);
  }

  private updateContent(tab: Tab) {
    if (tab === this.curTab) return;
    this.curTab = tab;
    const { counters } = this.tabs.get(tab)!;
    for (const counter of [this.fireCoin, this.fireBindCoin, this.fireworks]) {
      counter.active = counters.includes(counter);
    }
    for (const [one, { look, view }] of this.tabs) {
      look.setName(one === tab ? 'press' : 'common');
      view.node.active = one === tab;
      if (one === tab) view.setData(this.game);
      else view.dispose();
    }
  }

  /** The keeper is pleased: something has changed hands. */
  private async cheer() {
    const { keeper } = this;
    this.game.soundManager.palySound('market_sold');
    await keeper.play('sell');
    if (this.isValid) keeper.play('stand', true);
  }

  // ---- The tabs. Buying and selling end before the festival does.

  onBtnBuyClick() {
    this.openWhileTrading(Tab.buy);
  }

  onBtnSaleClick() {
    this.openWhileTrading(Tab.sale);
  }

  onBtnEntrustClick() {
    this.updateContent(Tab.delegate);
  }

  private openWhileTrading(tab: Tab) {
    if (this.game.actFireworksManager.checkTrading()) this.updateContent(tab);
  }

  onBtnHelpClick() {
    const rules = { desc: '焰火市集说明', title: UIText.fireworksMarketRules };
    this.game.guiManager.pushPanelFrom(this, 'UIActFireworksHelp', rules);
  }
}

import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, ProgressBar } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMSearchMountsCostType, type GDMountsSearchResult } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { countdown } from '../../../ui/helpers/countdown';
import { playOnce } from '../../../ui/helpers/playOnce';
import { restWith } from '../../../ui/helpers/presses';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { EMUIShopType } from '../../shops/EMUIShopType';

/** Where the player finds new mounts: three offers, and ways to search for others. */
export class UIMountShop extends Panel.with({
  items: UIItemsEx,
  /** Keeps fingers away while new offers arrive. */
  objBlocker: Node,
  /** For those who ride, and for those who don't: they can't search yet. */
  objDescHave: Node,
  objDescNoHave: Node,
  objSearch: Node,

  btnFree: Button,
  btnGold: Button,
  goldCost: UICostIdNumTemplate,
  labGoldLeft: Label,
  btnDiamond: Button,
  diamondCost: UICostIdNumTemplate,
  labDiamondLeft: Label,
  objCountdown: Node,
  labCountdown: Label,

  /** How far a red mount is. */
  labBaoDi: Label,
  barBaoDi: ProgressBar,
  effectBaoDi: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  override goesOn = true;
  /** What it brings shows when it is over. */
  private isSearching = false;
  /** Offers whose arrival is over. */
  private okCount = 0;
  /** There are other offers than those in the list. */
  private isOutdated = false;

  override onShow(game: GameApplication) {
    const { mountManager } = game;
    const { scope } = this;
    const { mountRefreshCostGold, mountRefreshCostDiamond } = game.staticConfig.SettingConfig;
    this.goldCost.setData(game, EMValueItemId.Gold, mountRefreshCostGold, true);
    this.diamondCost.setData(game, EMValueItemId.Diamond, mountRefreshCostDiamond, true);
    scope.follow(
      () => mountManager.getCurMount() !== null,
      (rides) => {
        this.objSearch.active = this.objDescHave.active = rides;
        this.objDescNoHave.active = !rides;
      },
    );
    // Offers can also change behind the player's back: the answer to his last search was lost.
    scope.follow(
      () => mountManager.getMountShopDatas().map(({ index, templateId }) => [index, templateId]),
      () => {
        // Those in the list aren't for sale any more.
        if (this.isSearching) this.isOutdated = this.objBlocker.active = true;
        else this.setShopItems(false);
      },
    );
    this.watchSearches();
  }

  // ---- Offers

  /** Shows all offers anew. An opened one could be another mount by now. */
  setShopItems(showEffect: boolean) {
    const { game } = this;
    const { guiManager, mountManager, staticConfig } = game;
    // What the game data doesn't know can't be shown.
    const isKnown = ({ templateId }: GDMountsSearchResult) => !!staticConfig.getMountsConfigById(templateId);
    const offers = mountManager.getMountShopDatas().filter(isKnown);
    guiManager.closePanels('UIMountShopSecond');
    this.isOutdated = false;
    this.okCount = 0;
    this.objBlocker.active = showEffect && offers.length > 0;
    const effectEndCallBack = () => {
      this.okCount += 1;
      if (this.okCount >= offers.length) this.objBlocker.active = false;
    };
    this.items.setData(
      game,
      offers.map((data) => ({ data, showEffect, effectEndCallBack })),
    );
    this.updateBaoDiValue(showEffect);
  }

  private updateBaoDiValue(showEffect: boolean) {
    const [current, maximum] = this.game.mountManager.getMountBaoDiValue();
    // The search has brought what was certain, and counting begins anew.
    if (showEffect && current === 0) playOnce(this.effectBaoDi, 'effect/mount_certain', { animation: 'animation' });
    this.labBaoDi.string = `${current}/${maximum}`;
    this.barBaoDi.progress = current / maximum;
  }

  // ---- Searching

  private get isFree() {
    const { mountManager, timerManager } = this.game;
    const { mountsInfo } = mountManager;
    return !!mountsInfo && timerManager.hasCome(mountsInfo.nextFreeGoldSearchAt);
  }

  private watchSearches() {
    const { game, scope } = this;
    const { mountManager } = game;
    const left = (count: number) => StringUtil.stringFormat(UIText.surplusNum, count);
    scope.bind(this.btnFree.node, 'active', () => this.isFree);
    scope.bind(this.btnGold.node, 'active', () => !this.isFree);
    scope.bind(this.btnFree, 'interactable', () => mountManager.getGoldSearchLimit() > 0);
    scope.bind(this.btnGold, 'interactable', () => mountManager.getGoldSearchLimit() > 0);
    scope.bind(this.btnDiamond, 'interactable', () => mountManager.getDiamondSearchLimit() > 0);
    scope.bind(this.labGoldLeft, 'string', () => left(mountManager.getGoldSearchLimit()));
    scope.bind(this.labDiamondLeft, 'string', () => left(mountManager.getDiamondSearchLimit()));
    scope.bind(this.objCountdown, 'active', () => !this.isFree);
    countdown(game, scope, this.labCountdown, () => mountManager.mountsInfo?.nextFreeGoldSearchAt ?? 0);
  }

  onBtnFreeClick() {
    return this.search(EMSearchMountsCostType.Gold);
  }

  onBtnGoldClick() {
    const { mountRefreshCostGold } = this.game.staticConfig.SettingConfig;
    if (!this.game.rootModel.IsEnough(EMValueItemId.Gold, mountRefreshCostGold, true)) return;
    return this.search(EMSearchMountsCostType.Gold);
  }

  onBtnDiamondClick() {
    const { mountRefreshCostDiamond } = this.game.staticConfig.SettingConfig;
    if (!this.game.rootModel.IsEnough(EMValueItemId.Diamond, mountRefreshCostDiamond, true)) return;
    return this.search(EMSearchMountsCostType.Diamond);
  }

  /** One at a time: a second one would throw away offers that nobody has seen. */
  private search(costType: EMSearchMountsCostType) {
    return restWith([this.objSearch], async () => {
      const { guiTipsManager, mountManager } = this.game;
      this.isSearching = true;
      const isFound =
        (await this.mayReplace()) &&
        (await send(() => mountManager.mountsInfo!.requestSearchMounts(costType))) !== null;
      this.isSearching = false;
      if (!this.isValid) return;
      if (isFound) {
        guiTipsManager.showTips('updateSucc');
        this.setShopItems(true);
      } else if (this.isOutdated) this.setShopItems(false);
    });
  }

  /** Asks before something rare gets lost. */
  private async mayReplace() {
    const { guiManager, mountManager } = this.game;
    if (!mountManager.shopIsHaveGaoQuality()) return true;
    return guiManager.showConfirm({
      strContent: UIText.tips_UIMount_gaoPinZhiToUpdate,
      strBtnComfirml: UIText.comfirml,
      strBtnCancel: UIText.cancel,
      showTwoBtns: true,
      showBtnClsoed: false,
    });
  }

  // ---- Other buttons

  onBtnGaiLvClick() {
    this.game.guiManager.pushPanel('UIMountShopProbability');
  }

  onBtnAddMoneyClick() {
    this.game.guiManager.pushPanel('UIShop', EMUIShopType.GemShop);
  }

  /** Without a mount there is nothing to do in the stable. */
  override onBtnClosedClick() {
    const { guiManager, mountManager } = this.game;
    if (!mountManager.getCurMount()) guiManager.closePanels('UIMount');
    super.onBtnClosedClick();
  }
}

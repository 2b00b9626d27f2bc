import { UIText } from '../../../app/UIText';
import { Button, Label, Node, ProgressBar, Skeleton, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { RespFireworksCompose } from '../../../generated/records';
import { RewardItemData } from '../../../items/icons/RewardItemData';
import { claim } from '../../../items/rewards/claim';
import { SharePoint } from '../../../platform/IPlatform';
import { ask } from '../../../ui/helpers/ask';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { FireworksEvents } from '../FireworksEvents';
import { offerCoins } from '../shop/offerCoins';
import { showFestivalTime } from '../showFestivalTime';
import { askPurchase } from '../UIActFireworksPurchase';
import { successChance } from './successChance';

/** Seconds in which the bar fills. */
const MIXING = 0.5;

/** The workshop: powder and tubes become firecrackers and fireworks. Practice, and a friend's, makes them better. */
export class UIActFireworksMake extends Panel.with({
  labActTime: Label,
  recipes: UIItemsEx,
  // The workbench.
  bench: Skeleton,
  mixing: ProgressBar,
  /** Lies over everything while something is being made. */
  cover: Node,
  labSkill: Label,
  labChance: Label,
  // Who helps, and how to find somebody.
  boxHelper: Node,
  helperIcon: UIPlayerIcon,
  labHelper: Label,
  labHelperSkill: Label,
  boxNoHelper: Node,
  labNoHelper: Label,
  btnInvite: Button,
  // What is missing to use up all powder.
  missing: UIItemsEx,
  labNothing: Label,
  btnPurchase: Button,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  override goesOn = true;

  override onShow(game: GameApplication) {
    const { scope } = this;
    const { actFireworksManager: manager, platform, staticConfig } = game;
    this.recipes.setData(game, staticConfig.FireworksComposeConfigList);
    const canInvite = platform.getShareQuery(SharePoint.Fireworks, '') !== undefined;
    this.btnInvite.node.active = canInvite;
    if (!canInvite) this.labNoHelper.string = UIText.fireworksPractice;
    scope.listen(manager, FireworksEvents.makeFireworks, (recipeId) => this.make(recipeId));

    const skill = () => manager.fireworksBaseData?.skillfulPoint ?? 0;
    scope.bind(this.labSkill, 'string', () => String(skill()));
    scope.bind(this.labChance, 'string', () => {
      const chance = successChance(staticConfig.FireworksBaseConfig, skill(), manager.helper?.skillfulPoint ?? 0);
      return `${(Math.round(10_000 * chance) / 100).toFixed(2)}%`;
    });
    scope.follow(
      () => manager.helper?.playerId,
      () => this.showHelper(),
    );
    scope.follow(
      () => manager.getMissingGoods().map(({ count, itemId }) => `${itemId}x${count}`),
      () => this.showMissing(),
    );
    const canMake = () => staticConfig.FireworksComposeConfigList.some((recipe) => manager.canMake(recipe));
    scope.bind(this.labNothing, 'string', () => UIText[canMake() ? 'fireworksNothingMissing' : 'fireworksNoPowder']);
    showFestivalTime(this, this.labActTime);
  }

  override onHide() {
    const { fireworksBaseData, helper } = this.game.actFireworksManager;
    if (helper?.playerId) ask(() => fireworksBaseData!.requestFireworksDelComposeInvite());
  }

  onBtnHelpClick() {
    const rules = { desc: '焰火工坊说明', title: UIText.fireworksWorkshopRules };
    this.game.guiManager.pushPanelFrom(this, 'UIActFireworksHelp', rules);
  }

  // ---- Making

  private async make(recipeId: number) {
    const { actFireworksManager, guiManager, showRewardManager } = this.game;
    if (this.cover.active) return;
    this.cover.active = true;
    this.bench.play('make', true);
    const response = await send(() => actFireworksManager.fireworksBaseData!.requestFireworksCompose(recipeId));
    if (response && this.isValid) await this.finish(response);
    if (response) showRewardManager.show(() => guiManager.pushPanel('UIFireworksMakeAward', response));
    if (!this.isValid) return;
    this.mixing.progress = 0;
    this.bench.play('stand', true);
    this.cover.active = false;
  }

  /** The bar fills, it's being finished, and out it comes. */
  private async finish({ isPerfect }: RespFireworksCompose) {
    const { bench, game, mixing } = this;
    if (!(await tween(mixing).to(MIXING, { progress: 1 }, 'linear').start())) return;
    await bench.play('come');
    if (!this.isValid) return;
    game.soundManager.palySound(isPerfect ? 'fireworks_perfect' : 'fireworks_made');
    await bench.play(isPerfect ? 'come2' : 'come1');
  }

  // ---- A friend's help

  private showHelper() {
    const { helper } = this.game.actFireworksManager;
    const isHelped = !!helper?.playerId;
    this.boxHelper.active = isHelped;
    this.boxNoHelper.active = !isHelped;
    if (!isHelped) return;
    this.labHelper.string = helper.name;
    this.labHelperSkill.string = String(helper.skillfulPoint);
    this.helperIcon.setIcon(this.game, helper.img);
  }

  onBtnInviteClick() {
    this.game.actFireworksManager.makeFireworksInvitation();
  }

  // ---- Materials that are missing

  private showMissing() {
    const goods = this.game.actFireworksManager.getMissingGoods();
    this.missing.setData(
      this.game,
      goods.map(({ count, itemId }) => new RewardItemData(itemId, count)),
    );
    this.labNothing.node.active = goods.length === 0;
    this.btnPurchase.interactable = goods.length > 0;
  }

  async onBtnPurchaseClick() {
    const { actFireworksManager: manager } = this.game;
    const goods = manager.getMissingGoods();
    const total = goods.reduce((sum, { count, price }) => sum + count * price, 0);
    const items = goods.map(({ count, itemId }) => [itemId, count] as const);
    if (!(await askPurchase(this.game, items, manager.splitPrice(total)))) return;
    if (total > manager.coins) {
      if (await offerCoins(this.game)) this.onBtnClosedClick();
      return;
    }
    // Just what he has agreed to, whatever he has found meanwhile.
    const order = goods.map(({ count, goodsId }) => `${goodsId},${count}`).join();
    await claim(this.game, () => manager.fireworksBaseData!.requestFireworksQuickBuy(order));
  }
}

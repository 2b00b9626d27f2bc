import { countText } from '../../../../app/amounts';
import type { CostIdNumData } from '../../../../app/DataTypes';
import { StringUtil } from '../../../../app/StringUtil';
import { delay } from '../../../../app/time';
import { UIText } from '../../../../app/UIText';
import { Defer, Label, Node, ProgressBar, Skeleton } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import type { GDAward } from '../../../../generated/records';
import { EMValueItemId } from '../../../../items/enums';
import { UICostIdNumTemplate } from '../../../../items/icons/UICostIdNumTemplate';
import { confirmSpending } from '../../../../ui/helpers/askSpending';
import { restWith } from '../../../../ui/helpers/presses';
import { send } from '../../../../ui/helpers/send';
import { IPanelDepth } from '../../../../ui/IPanelDepth';
import { Panel } from '../../../../ui/Panel';
import { EMShopType } from '../../../shops/EMShopType';
import type { ShopGoodsEntry } from '../../../shops/ShopGoodsEntry';

/** Crystals that a full purse draws at once. */
const MANY = 10;
/** Seconds from the light that leaves the casket to what was in it. */
const DAZZLE = 0.72;
/** How much faster it hops while the server thinks. */
const IMPATIENCE = 4;
/** The least quality that crystals have; the casket opens differently for each. */
const FIRST_QUALITY = 3;

interface Draw {
  goods: ShopGoodsEntry;
  price: CostIdNumData;
}

/** The casket that crystals come from, for coins or for diamonds. */
export class UIWingCrystalShopNew extends Panel.with({
  lab_drawNum: Label,
  cost_crystal: UICostIdNumTemplate,
  cost_diamond: UICostIdNumTemplate,
  lab_residueDrawNum: Label,
  /** How far the next big crystal of the best quality is, and the way there. */
  lab_residueGetBigCrystal: Label,
  barGuarantee: ProgressBar,
  sp_box: Skeleton,
  sp_openBoxEffent: Skeleton,
  /** The two ways to draw, as far as the shop has them. */
  objCrystal: Node,
  objDiamond: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  override goesOn = true;
  private forCoins?: Draw;
  private forDiamonds?: Draw;
  /** Until the casket has opened. */
  private isDrawing = false;

  override onShow(game: GameApplication) {
    const { shopManager } = game;
    for (const goods of shopManager.getShoopGoods(EMShopType.WingCrytalShop)) {
      const price = shopManager.getShopGoodsPrice(goods.info.price);
      if (price?.costId === EMValueItemId.Diamond) this.forDiamonds = { goods, price };
      else if (price) this.forCoins = { goods, price };
    }
    this.objCrystal.active = !!this.forCoins;
    this.objDiamond.active = !!this.forDiamonds;
    this.sp_box.play('stand', true);
    this.followGuarantee();
    if (this.forCoins) this.followCoins(this.forCoins);
    if (this.forDiamonds) this.followDiamonds(this.forDiamonds);
  }

  private followGuarantee() {
    const { playerManager, staticConfig } = this.game;
    const needed = staticConfig.CrystalBaseConfig.crystalShopGuaranteeNumber;
    const left = () => needed - playerManager.player.crystalMustQ6;
    this.scope.bind(this.lab_residueGetBigCrystal, 'string', () =>
      StringUtil.stringFormat(UIText.UIWingCrystalShopNew_certain, left()),
    );
    this.scope.bind(this.barGuarantee, 'progress', () => 1 - left() / needed);
  }

  private followCoins({ price }: Draw) {
    this.scope.follow(
      () => this.drawNum,
      (count) => {
        this.lab_drawNum.string = count > 1 ? UIText.UIWingCrystalShopNew_ten : UIText.UIWingCrystalShopNew_one;
        this.cost_crystal.setData(this.game, price.costId, count);
      },
    );
  }

  private followDiamonds({ price }: Draw) {
    this.cost_diamond.setData(this.game, price.costId, price.costNum, true);
    this.scope.bind(this.lab_residueDrawNum, 'string', () =>
      StringUtil.stringFormat(UIText.UIWingCrystalShopNew_left, this.diamondCrystalDrawNum),
    );
  }

  /** Crystals that the next draw for coins brings. */
  private get drawNum() {
    return this.game.rootModel.getItemCount(this.forCoins!.price.costId) >= MANY ? MANY : 1;
  }

  /** Draws for diamonds that are left today. */
  private get diamondCrystalDrawNum() {
    const { conf, info } = this.forDiamonds!.goods;
    return Math.max(0, conf.limit - info.buyTimes);
  }

  // ---- Drawing

  async onBtnCrystalDraw() {
    const { drawNum, forCoins, game } = this;
    if (!forCoins || !this.hasRoom()) return;
    // A crystal costs one, whatever the goods' price says.
    if (game.rootModel.IsEnough(forCoins.price.costId, drawNum, true)) await this.draw(forCoins, drawNum);
  }

  async onBtnDiamondDraw() {
    const { forDiamonds, game } = this;
    if (!forDiamonds || !this.hasRoom() || !(await this.maySpend(forDiamonds.price)) || !this.isValid) return;
    const { costId, costNum } = forDiamonds.price;
    if (this.diamondCrystalDrawNum <= 0) game.guiTipsManager.showTips('UIWingCrystalShopNew_noneLeft');
    else if (game.rootModel.IsEnough(costId, costNum, true)) await this.draw(forDiamonds, 1);
  }

  private hasRoom() {
    const { guiTipsManager, wingCrystalManager } = this.game;
    if (wingCrystalManager.canBuyInShop()) return true;
    guiTipsManager.showTips('UIWingCrystalShopNew_bagFull');
    return false;
  }

  /** Asks, unless he has ticked today that he needn't be asked. */
  private async maySpend({ costNum }: CostIdNumData): Promise<boolean> {
    const { timerManager, wingCrystalManager } = this.game;
    const today = timerManager.todayTimes;
    if (wingCrystalManager.getCrystalBuyBuyTipsSaveTime() === today) return true;
    const question = {
      descO: UIText.UIPetEggItem_ts_sfxh,
      descT: countText(costNum),
      sprite: 'icon_diamond',
      richTextDesc: `<size=32><color=#BB611F>${UIText.UIWingCrystalShopNew_random}</color></size>`,
    };
    return confirmSpending(this.game, question, (isTicked) => {
      wingCrystalManager.saveCrystalBuyShowTipTag(isTicked ? today : 0);
    });
  }

  /** Nothing else can be pressed until the player has seen it open. */
  private draw({ goods }: Draw, count: number) {
    return restWith([this.node], async () => {
      const { rootModel, showRewardManager } = this.game;
      this.isDrawing = true;
      // The casket can't wait either.
      this.sp_box.timeScale = IMPATIENCE;
      const answer = await send(() => rootModel.player!.requestShopBuy(count, goods.goodsId));
      this.sp_box.timeScale = 1;
      if (answer && this.isValid) await this.openBox(answer.awards);
      this.isDrawing = false;
      if (answer) showRewardManager.showUIShowGetItems(answer.awards, true);
    });
  }

  /** The first crystal says how. Resolves when the light has faded, or with the animation if that lets out none. */
  private async openBox(awards: ReadonlyMap<number, GDAward>) {
    const { soundManager, staticConfig } = this.game;
    const [first] = awards.values();
    const quality = staticConfig.getCrystalConfigById(first?.templateId ?? 0)?.quality ?? FIRST_QUALITY;
    const over = new Defer();
    let isOpen = false;
    this.sp_box.onEvent = async (name) => {
      if (name !== 'open' || isOpen) return;
      isOpen = true;
      soundManager.palySound(staticConfig.SoundConfig.grid_chestOpen);
      this.playOpenBoxEffect('come2', true);
      await delay(1000 * DAZZLE);
      over.resolve();
    };
    soundManager.palySound(staticConfig.SoundConfig.grid_lockOpen);
    this.sp_box.play(`kai${quality - FIRST_QUALITY + 1}`).then(() => {
      if (!isOpen) over.resolve();
    });
    await over.promise;
    if (!this.isValid) return;
    this.playOpenBoxEffect('stand', false);
    this.sp_box.play('close').then(() => {
      if (this.isValid && !this.isDrawing) this.sp_box.play('stand', true);
    });
  }

  private playOpenBoxEffect(effectName: string, isShow: boolean) {
    this.sp_openBoxEffent.node.active = isShow;
    this.sp_openBoxEffent.play(effectName);
  }

  // ---- Other buttons

  onBtnHelpClick() {
    this.game.guiManager.pushPanel('UIWingGetCrystalRan');
  }
}

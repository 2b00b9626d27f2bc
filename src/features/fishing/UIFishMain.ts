import { AttributeItemData } from '../../app/AttributeItemData';
import { remembered } from '../../app/remembered';
import { TimeUtil } from '../../app/TimeUtil';
import { Alignment, Button, Label, Node, Skeleton, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIFishBaseType } from '../../generated/records';
import { EMValueItemId, EMPropertyType as Type } from '../../items/enums';
import { showFunctions } from '../../ui/entries/showFunctions';
import { EMBlurryType, GUIManagerEvents } from '../../ui/GUIManager';
import { behindCurtain } from '../../ui/helpers/behindCurtain';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import { Panel } from '../../ui/Panel';
import { BaitIcon } from './BaitIcon';
import { FishManagerEvents } from './FishManager';
import { Fold } from './Fold';
import { amountOf } from './fishRules';
import { showSceneName } from './showSceneName';
import { TackleIcon } from './TackleIcon';
import { UIFishBaseView } from './UIFishBaseView';

/** Attributes beside the tackle, in this order. */
const SHOWN = [Type.Fisher, Type.BigFish, Type.Focus, Type.Efficiently, Type.Strength, Type.FishingSpeed];
/** Whether the fish card was shown by itself is kept with the player. */
const CARD_SHOWN = '_NewBox_ShowFishCard';
/** How far the tackle box slides down: its edge stays, with the button that brings it back. */
const TACKLE_WAY = -272;
/** How far the board of orders slides up: its name stays. */
const ORDERS_WAY = 160;
/** The most by which the water lies higher than the middle of the screen. */
const SCENE_RISE = 110;

/** The player's fishing ground: the water, what he fishes with, and the ways to all that belongs to it. */
export class UIFishMain extends Panel.with({
  /** All that belongs to the place itself. */
  sceneNode: Node,
  imgBg: Sprite,
  /** The water and what floats on it. */
  dbBg: Skeleton,
  pond: UIFishBaseView,

  labEnergy: Label,
  labRecoverTime: Label,
  /** The ground's name comes and goes. */
  sceneNameAni: Node,
  labSceneName: Label,

  redPointAtlas: Node,
  redPointOrder: Node,
  redPointShop: Node,
  redPointFishBox: Node,
  redPointScene: Node,
  btnPackage: Button,
  btnPackageRed: Node,
  btnEntrust: Button,
  /** In its place as long as the player has no fish card. */
  btnEntrustGray: Button,
  entrustRedNode: Node,
  /** The boxes on the main screen are through. */
  boxTipsNode: Node,

  /** The tackle box, and what opens and closes it. */
  equipNode: Node,
  btnEquipFold: Button,
  imgFold: Node,
  fishBaitIcon: BaitIcon,
  tackle: [TackleIcon],
  proList: UIItemsEx,

  /** The board with the day's orders. */
  orderNode: Node,
  orderList: UIItemsEx,
  imgOrderFold: Node,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelOne;
  private tackleBox!: Fold;
  private orderBoard!: Fold;
  private isEntered = false;
  private isLeaving = false;

  // ---- Show and hide

  override onShow(game: GameApplication) {
    const { fishManager, gameDataManager, guiManager, packageManager } = game;
    guiManager.setUiMainBlurryImage(EMBlurryType.Fish);
    gameDataManager.fishCurBoxLevel.value = fishManager.getFishBoxData()?.fishBoxLevel ?? 0;
    game.fishEntrustManager.entryFishPanel();

    this.node.on('sizechanged', this.placeScene, this);
    this.placeScene();
    this.showWater();
    this.pond.onShow(game, fishManager.getMode(UIFishBaseType.fish));
    this.refreshTop();
    this.showTackle();
    this.showOrders();
    this.bindRedPoint();
    showFunctions(this, this.node, (type) => game.functionManager.enter(type));
    this.scope.bind(this.btnEntrust.node, 'active', () => packageManager.isUseingFishCard());
    this.scope.bind(this.btnEntrustGray.node, 'active', () => {
      return !packageManager.isUseingFishCard() && packageManager.showBtnFishCard();
    });
    this.scope.bind(this.boxTipsNode, 'active', () => gameDataManager.boxAutoTips.value);
    this.scope.listen(fishManager, FishManagerEvents.showEnterAction, () => this.showEnterAni());

    this.sceneNameAni.active = false;
    // Behind the curtain the player would miss it.
    if (guiManager.isCovered)
      this.scope.listen(guiManager, GUIManagerEvents.sceneChangedHide, () => this.firstEntrance());
    else this.showEnterAni();
  }

  private firstEntrance() {
    if (!this.isEntered && !this.isLeaving) this.showEnterAni();
  }

  /** However the screen goes, automatic fishing goes on without it. */
  override onHide() {
    const { fishEntrustManager, guiManager } = this.game;
    this.pond.onHide();
    guiManager.setUiMainBlurryImage(EMBlurryType.Main);
    fishEntrustManager.resumeFishingEntrust();
  }

  private async showEnterAni() {
    this.isEntered = true;
    this.pond.initEnterAni();
    await showSceneName(this.sceneNameAni);
    if (!this.isValid) return;
    await this.fold(false);
    if (!this.isValid) return;
    this.pond.showEnterAni();
    this.offerCard();
  }

  /** Once for each player. */
  private offerCard() {
    const { guiManager, packageManager, rootModel } = this.game;
    const wasOffered = remembered(`${rootModel.player?.id}${CARD_SHOWN}`, false);
    if (!packageManager.showBtnFishCard() || wasOffered.value) return;
    wasOffered.value = true;
    guiManager.pushPanel('UIPackageFishCard');
  }

  /** On short screens the tackle box would hide the angler. The picture has room to rise there. */
  private placeScene() {
    const spare = (this.imgBg.node.height - this.node.height) / 2;
    const place = this.sceneNode.getComponent(Alignment)!;
    place.bottom = Math.max(0, Math.min(SCENE_RISE, spare));
    place.top = -place.bottom;
    place.updateAlignment();
  }

  private showWater() {
    const { fishManager, staticConfig } = this.game;
    this.scope.follow(
      () => fishManager.fishBaseData?.sceneInUse ?? 1,
      (sceneId) => {
        const row = staticConfig.getFishSceneConfigById(sceneId) ?? staticConfig.FishSceneConfigList[0];
        this.imgBg.image = row.bg;
        this.dbBg.skeleton = row.skeleton;
        this.dbBg.play('stand', true);
        this.labSceneName.string = row.name;
      },
    );
  }

  private refreshTop() {
    const { game, scope } = this;
    const { fishManager } = game;
    scope.bind(this.labEnergy, 'string', () => `${fishManager.energy}/${fishManager.energyMax}`);
    scope.follow(
      () => Math.ceil(fishManager.nextRecoverEnergyInterval),
      (seconds) => {
        this.labRecoverTime.node.active = seconds > 0;
        this.labRecoverTime.string = TimeUtil.formatTime(seconds);
      },
    );
  }

  private showTackle() {
    const { game, scope } = this;
    const { fishManager } = game;
    this.fishBaitIcon.updateItem(game, null);
    for (const piece of this.tackle) piece.updateItem(game, piece.data);
    scope.follow(
      () => {
        const properties = fishManager.getAllFishProperty();
        return SHOWN.map((type) => amountOf(properties, type));
      },
      (values) => {
        const rows = values.map((value, index) => new AttributeItemData(SHOWN[index], value));
        this.proList.setDataNoDestoryItems(game, rows);
      },
    );
    this.tackleBox = new Fold(this.equipNode, { x: 0, y: TACKLE_WAY });
    this.tackleBox.set(true);
  }

  private showOrders() {
    this.scope.follow(
      () => this.game.fishManager.orderKeys,
      (keys) => {
        this.orderList.setDataNoDestoryItems(this.game, keys);
        this.orderNode.active = keys.length > 0;
      },
    );
    this.orderBoard = new Fold(this.orderNode, { x: 0, y: ORDERS_WAY });
    this.orderBoard.set(true);
  }

  private bindRedPoint() {
    const { game, scope } = this;
    const { fishEntrustManager, fishManager, packageManager, redPointManager } = game;
    scope.bind(this.redPointAtlas, 'active', () => redPointManager.FishAtlas);
    scope.bind(this.redPointOrder, 'active', () => redPointManager.FishOrder);
    scope.bind(this.redPointShop, 'active', () => fishManager.fishShopRed());
    scope.bind(this.redPointFishBox, 'active', () => redPointManager.FishBox);
    scope.bind(this.redPointScene, 'active', () => redPointManager.FishSceneUnLock);
    scope.bind(this.btnPackage.node, 'active', () => packageManager.showBtnFishPackage());
    scope.bind(this.btnPackageRed, 'active', () => {
      return packageManager.showFishCardRed() || packageManager.showFishPackagDailyRed();
    });
    scope.bind(this.entrustRedNode, 'active', () => fishEntrustManager.getEntrustmentRedMap() !== undefined);
  }

  // ---- What the buttons do

  /** Clears the view over the water, or brings everything back. */
  onBtnEquipFold() {
    if (!this.tackleBox.isMoving) this.fold(!this.tackleBox.isFolded);
  }

  onBtnOrderFold() {
    this.foldOrders(!this.orderBoard.isFolded);
  }

  private fold(isFolded: boolean) {
    const moves = [this.tackleBox.play(isFolded), this.foldOrders(isFolded)];
    this.imgFold.setScale(1, this.tackleBox.isFolded ? -1 : 1);
    return Promise.all(moves);
  }

  private foldOrders(isFolded: boolean) {
    const move = this.orderBoard.play(isFolded);
    this.imgOrderFold.setScale(1, this.orderBoard.isFolded ? 1 : -1);
    return move;
  }

  onBtnEntrust() {
    this.game.guiManager.pushPanel('UIFishEntrustment', { btnConfrim: () => this.pond.onEntrustConfirmed() });
  }

  onBtnEntrustGray() {
    this.game.guiManager.pushPanel('UIPackageFishCard');
  }

  onEnergyTips() {
    const place = getWorldPositionTop(this.labEnergy.node);
    this.game.showItemTipsManager.showItemTips(EMValueItemId.FishEnergy, place);
  }

  onBtnScene() {
    this.game.guiManager.pushPanel('UIFishGround');
  }

  onBtnPackage() {
    this.game.guiManager.pushPanel('UIFishPacks');
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel('UIHelpSpecial', '钓鱼');
  }

  onBtnAllPro() {
    this.open('UIFishEquipProperty');
  }

  onBtnAtlas() {
    this.open('UIFishAtlas');
  }

  onBtnShop() {
    this.open('UIFishShop');
  }

  onBtnFishBox() {
    this.open('UIFishAquariumEnter');
  }

  onBtnOrder() {
    this.open('UIFishOrder');
  }

  private open(entry: string) {
    this.game.functionManager.openEntry(entry);
  }

  async onBtnBack() {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.game.gameDataManager.boxAutoTips.value = false;
    await behindCurtain(this.game, '', async () => {
      if (this.isValid) this.onBtnClosedClick();
    });
    this.isLeaving = false;
  }
}

import { countText } from '../../app/amounts';
import { ClientUtil } from '../../app/ClientUtil';
import { EMFunctionType } from '../../app/EMFunctionType';
import { remembered } from '../../app/remembered';
import { StringDefine } from '../../app/StringDefine';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, Sprite, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { EMEquipSlot, GDAward, GDItem } from '../../generated/records';
import { getItemRow, isEnchant } from '../../items/itemRows';
import { restChanged } from '../../ui/helpers/restChanged';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { UIShowEquipConfirm } from './UIShowEquipConfirm';
import { UIShowEquipConfirm2 } from './UIShowEquipConfirm2';
import { baseOf, UIShowEquipItem } from './UIShowEquipItem';

export interface ShowEquipData {
  /** The piece that waits for the decision. */
  item: GDItem;
  /** It is settled. Called just before the panel goes. */
  onClose: () => void;
  /** The player has left and the piece still waits. */
  onExit?: () => void;
}

const FADE_TIME = 0.12;
/** Units below the panel, where the screen is high enough: its buttons stay in their place, whatever it shows. */
const BELOW = 440;
/** Above it, and below it on low screens. */
const EDGE = 40;
/** So many pieces with an attribute explain it. */
const LESSONS = 3;

/** Compares the piece from a box with the worn one: the player wears it, sells it, or breaks it up. */
export class UIShowEquip extends Panel.with({
  /** The panel without the screen around it. */
  obAnchor: Node,
  btnWear: Button,
  labWear: Label,
  /** To get rid of the piece; only while another one is worn. */
  oherBtns: Node,
  btnSell: Button,
  btnFenJie: Button,
  btnChanged: Button,
  objSellToFen: Node,
  objFenToSell: Node,
  /** Leaves the piece where it is; in place of the buttons above. */
  btnExit2: Button,
  /** What he gets for the piece. */
  labBrings: Label,
  /** Says what those attributes of the piece do that he hasn't met often. */
  labNewStats: Label,
  /** The worn piece, and the one that waits. */
  oldItem: UIShowEquipItem,
  downItem: UIShowEquipItem,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;
  showData!: ShowEquipData;
  curEquipType!: EMEquipSlot;
  /** The player sells what he doesn't want; else he breaks it up. */
  private readonly sells = remembered(StringDefine.localStorageKey_UIShowEquipStatus, true);

  /** How many pieces have explained an attribute so far. */
  private readonly lessons = remembered('attributeLessons', {} as Readonly<Record<number, number>>);
  /** The piece whose attributes are explained. */
  private explained = '';

  get showBtnSell() {
    return this.sells.value;
  }

  override onShow(_game: GameApplication, showData: ShowEquipData) {
    this.showData = showData;
    this.scope.listen(this.obAnchor, 'sizechanged', () => this.place());
    this.scope.listen(this.node, 'sizechanged', () => this.place());
    this.place();
    this.curEquipType = this.slotOf(showData.item);
    // The server may refuse to remember it: then the old choice is back.
    this.scope.follow(
      () => this.showBtnSell,
      () => this.showChoice(),
    );
    this.setData(showData.item);
    this.endGuide();
    // Whatever has settled the piece: a request may have been done although its answer was lost.
    this.scope.watch(
      () => [this.pending?.id, this.worn?.id],
      (_now, [, wornBefore]) => {
        if (wornBefore && wornBefore !== this.worn?.id) this.game.equipManager.takenOff.value = wornBefore;
        // A swap arrives in two steps: in between the same piece is worn and waits.
        if (!this.pending || this.pending.id !== this.worn?.id) this.showNext();
      },
    );
  }

  private place() {
    const { height } = this.obAnchor;
    const screen = this.node.height;
    const below = Math.max(EDGE, Math.min(BELOW, screen - EDGE - height));
    this.obAnchor.setPosition(0, below + (height - screen) / 2);
  }

  private showChoice() {
    const canBreakUp = this.game.functionManager.IsOpen(EMFunctionType.Resolution);
    const sells = this.showBtnSell || !canBreakUp;
    this.btnChanged.node.active = canBreakUp;
    this.btnSell.node.active = this.objSellToFen.active = sells;
    this.btnFenJie.node.active = this.objFenToSell.active = !sells;
    const { UIShowEquip_fenJieBrings, UIShowEquip_sellBrings, UIShowEquip_sellInstead } = UIText;
    const sale = canBreakUp ? UIShowEquip_sellInstead : UIShowEquip_sellBrings;
    this.labBrings.string = sells ? sale : UIShowEquip_fenJieBrings;
  }

  private setData(piece: GDItem) {
    const worn = this.worn;
    this.downItem.setData(this.game, piece);
    this.downItem.setArrow(worn);
    this.showOrigin(this.isTakenOff(piece));
    this.explain(piece);
    if (worn) this.oldItem.setData(this.game, worn);
    this.oldItem.node.active = this.oherBtns.active = this.labBrings.node.active = worn !== null;
    this.btnExit2.node.active = worn === null;
  }

  private isTakenOff({ id }: GDItem) {
    return id === this.game.equipManager.takenOff.value;
  }

  /** A new piece, or the one that he has just taken off: nobody is invited to put that on again. */
  private showOrigin(isTakenOff: boolean) {
    this.downItem.obDownTitle!.active = !isTakenOff;
    this.downItem.obTakenOff!.active = isTakenOff;
    this.btnWear.getComponent(Sprite)!.image = isTakenOff ? 'ui_btn_blue' : 'ui_btn_gold';
    this.labWear.string = isTakenOff ? UIText.UIShowEquip_swapBack : UIText.equipment;
  }

  /** He has seen the piece that he has taken off. */
  private explain(piece: GDItem) {
    if (piece.id === this.explained) return;
    this.explained = piece.id;
    const { special } = ClientUtil.getEquipPros(piece.equipInfo?.properties ?? new Map());
    const lessons = { ...this.lessons.value };
    const types = this.isTakenOff(piece) ? [] : [...special.keys()].sort((a, b) => a - b);
    const news = types.filter((type) => (lessons[type] ?? 0) < LESSONS);
    const rows = news.flatMap((type) => this.game.staticConfig.getAttributeConfigById(type) ?? []);
    this.labNewStats.string = rows.map(({ name, desc }) => name + UIText.colon + desc).join('\n');
    this.labNewStats.node.active = rows.length > 0;
    if (rows.length === 0) return;
    for (const type of news) lessons[type] = (lessons[type] ?? 0) + 1;
    this.lessons.value = lessons;
  }

  private slotOf({ templateId }: GDItem): EMEquipSlot {
    return getItemRow(this.game, templateId).subtype;
  }

  private get worn() {
    return this.game.rootModel.getWearEquip(this.curEquipType);
  }

  private get pending() {
    const { rootModel, playerManager } = this.game;
    return rootModel.getGDItem(playerManager.tempEquipId);
  }

  /** The tutorial's hand shows what to do with a second piece; the first one needs no help. */
  private endGuide() {
    const { guideManager } = this.game;
    this.scope.follow(
      () => guideManager.guideData.value,
      () => this.worn || guideManager.hideHand(),
    );
  }

  // ---- Wear

  /** The piece that was worn waits next. */
  onBtnWearClick() {
    return this.player.requestWrapTempEquip();
  }

  /** The piece that waits now, if it belongs to the same slot. Who has swapped the two may sell the old one at once. */
  private showNext() {
    const { pending } = this;
    if (!pending || this.slotOf(pending) !== this.curEquipType) {
      this.onBtnClosedClick();
      return;
    }
    this.setData(pending);
    restChanged(this.btnWear);
    if (!this.isTakenOff(pending)) restChanged(this.btnSell, this.btnFenJie);
  }

  private get player() {
    return this.game.rootModel.player!;
  }

  // ---- Sell or break up

  onBtnSellClickEd() {
    const { pending } = this;
    if (pending) return this.askFirst(pending, true);
    this.onBtnClosedClick();
  }

  onBtnFenJieClickEd() {
    const { pending } = this;
    return pending ? this.askFirst(pending, false) : this.destroyPiece(false);
  }

  /** The player is asked before he loses something good. */
  private askFirst(piece: GDItem, isSellEquip: boolean) {
    const { equipManager, guiManager, staticConfig } = this.game;
    const confirmCallback = () => {
      // Another piece may have taken its place meanwhile.
      if (this.pending?.id === piece.id) return this.destroyPiece(isSellEquip);
    };
    if (staticConfig.getEquipConfigById(piece.templateId)?.sellAlert) {
      guiManager.pushPanel(UIShowEquipConfirm, {
        strContent: isSellEquip ? UIText.UIShowEquipConfirm2_equipSell : UIText.UIShowEquipConfirm2_equipFenJie,
        selectLab: isSellEquip ? UIText.UIShowEquipConfirm2_confirmSell : UIText.UIShowEquipConfirm2_confirmFenJie,
        isSellEquip,
        confirmCallback,
      });
      return;
    }
    const mayNotAsk = isSellEquip ? equipManager.sellGaoQualityEquip : equipManager.fenjieGaoQualityEquip;
    if (mayNotAsk.value || !this.isGaoQuality()) return confirmCallback();
    const { UIShowEquipConfirm2_gaojiequipSell, UIShowEquipConfirm2_gaojiequipFenJie, noPromptsThisLogin } = UIText;
    guiManager.pushPanel(UIShowEquipConfirm2, {
      strContent: isSellEquip ? UIShowEquipConfirm2_gaojiequipSell : UIShowEquipConfirm2_gaojiequipFenJie,
      selectLab: noPromptsThisLogin,
      isSellEquip,
      confirmCallback,
    });
  }

  /** The piece is better than the worn one in something that the player sees, and worse in nothing. */
  isGaoQuality() {
    const { pending, worn } = this;
    if (!pending || !worn) return false;
    const [before, now] = [baseOf(worn), baseOf(pending)];
    const seen = (value = 0) => ClientUtil.wholeValue(value);
    const gains = [...new Set([...before.keys(), ...now.keys()])].map(
      (type) => seen(now.get(type)) - seen(before.get(type)),
    );
    return gains.every((gain) => gain >= 0) && gains.some((gain) => gain > 0);
  }

  private async destroyPiece(isSold: boolean) {
    const { propInit, showRewardManager } = this.game;
    const { x, y } = this.downItem.node.toWorld();
    const response = await send(() => this.player.requestDestroyTempEquip(!isSold));
    if (!response) return;
    propInit.showReward(x, y, response.awards);
    if (!isSold) this.tellDust(response.awards);
    showRewardManager.showUIShowGetItems(response.awards);
  }

  /** Materials for enchanting fly nowhere, and no panel lists them. */
  private tellDust(awards: ReadonlyMap<unknown, GDAward>) {
    const dust = [...awards.values()].filter(({ templateId }) => isEnchant(this.game, templateId));
    const texts = dust.map(({ templateId, count }) => `${getItemRow(this.game, templateId).name} ${countText(count)}`);
    if (texts.length > 0) this.game.guiManager.showTips(texts.join('  '));
  }

  /** Sells from now on, or breaks up. */
  onBtnChangedClick() {
    this.sells.value = !this.sells.value;
  }

  // ---- Leave

  onBtnExitClick() {
    tween(this.obAnchor).to(FADE_TIME, { scale: 0.8 }).start();
    tween(this.node)
      .to(FADE_TIME, { opacity: 0 })
      .call(() => {
        this.showData.onExit?.();
        this.game.guiManager.closePanel(this);
      })
      .start();
  }

  /** The piece is settled. */
  override onBtnClosedClick() {
    this.game.gameDataManager.boxAutoTips.value = false;
    this.showData.onClose();
    super.onBtnClosedClick();
  }
}

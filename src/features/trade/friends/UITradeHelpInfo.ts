import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import type { TradeInviteInfo } from './TradeInviteInfo';
import { UITradeHelpChanged } from './UITradeHelpChanged';
import { UITradeHelpsProItem } from './UITradeHelpsProItem';

/** Seconds: a card turns to its edge, and a guess comes or goes. */
const TURN = 0.15;
const FADE = 0.3;

/** A friend who has come to help. Here the player turns over the card with what he brings, and chooses who helps. */
export class UITradeHelpInfo extends Panel.with({
  UIPlayerIcon,
  UIPlayerIconEx,
  labPlayerName: Label,
  labPlayerLevel: Label,
  /** How many help. */
  labDesc: Label,
  /** The card's back, its front, and one that seems to bring this and that while it is turned over. */
  objNoPro: Node,
  objPro: UITradeHelpsProItem,
  objAnim: UITradeHelpsProItem,
  /** The buttons before the player has looked, and afterwards. */
  objNoLook: Node,
  objLookSucc: Node,
  btnSelect: Node,
  btnQuXiaoSelect: Node,
  btnTiHuan: Node,
  /** Keeps fingers away while the card is turned over. */
  objNoCanClick: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;
  private showData!: TradeInviteInfo;

  override onShow(game: GameApplication, showData: TradeInviteInfo) {
    const { scope } = this;
    const { tradeManager: trade } = game;
    const { data } = showData;
    this.showData = showData;

    showPlayer(this, () => data.userInfo, {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      name: this.labPlayerName,
      level: this.labPlayerLevel,
    });

    const inUse = () => trade.getUsedInviteList().length;
    scope.bind(this.labDesc, 'string', () =>
      StringUtil.stringFormat(UIText.UITradeHelpInfo_desc, inUse(), trade.getHelpsMinCount()),
    );
    scope.bind(this.objNoLook, 'active', () => !data.isActivate);
    scope.bind(this.objLookSucc, 'active', () => data.isActivate);
    const isFull = () => inUse() >= trade.getHelpsMinCount();
    scope.bind(this.btnQuXiaoSelect, 'active', () => data.isUse);
    scope.bind(this.btnTiHuan, 'active', () => !data.isUse && isFull());
    scope.bind(this.btnSelect, 'active', () => !data.isUse && !isFull());

    scope.follow(
      () => [data.type, data.num],
      () => this.objPro.updateItem(game, trade.getProDataByPlayer(showData)),
    );
    this.objNoPro.active = !data.isActivate;
    this.objPro.node.active = data.isActivate;
    // Not with the answer, which may get lost.
    scope.watch(
      () => data.isActivate,
      () => this.playAnim(),
    );
  }

  // ---- What he brings

  onBtnLookClick() {
    return this.game.tradeManager.getTradeInfo()!.requestActivateInviteBuff(this.showData.index);
  }

  /** The card turns over, seems to bring this and that, and comes to rest on what it does bring. */
  private async playAnim() {
    const { game, objAnim, objNoCanClick, objNoPro, objPro } = this;
    objNoCanClick.active = true;
    if (!(await tween(objNoPro).to(TURN, { scaleX: 0 }, 'sineIn').start())) return;
    objNoPro.active = false;
    objAnim.node.active = true;
    objAnim.node.scaleX = 0;
    tween(objAnim.node).to(TURN, { scaleX: 1 }, 'sineOut').start();
    for (const guess of game.tradeManager.getTestProList()) {
      objAnim.updateItem(game, guess);
      objAnim.anim.opacity = 0;
      if (!(await tween(objAnim.anim).to(FADE, { opacity: 255 }).to(FADE, { opacity: 0 }).start())) return;
    }
    objAnim.node.active = false;
    objPro.node.active = true;
    game.soundManager.palySound('trade_bonus');
    await this.tweenLab();
    if (this.isValid) objNoCanClick.active = false;
  }

  private tweenLab() {
    const { labProName, labProValue } = this.objPro;
    tween(labProValue.node).to(0.3, { scale: 1.3 }).to(0.3, { scale: 1 }).start();
    return tween(labProName!.node).to(0.3, { scale: 1.5 }).to(0.2, { scale: 1 }).start();
  }

  // ---- Whether he helps

  onBtnSelectClick() {
    return this.choose([[this.showData.index, true]]);
  }

  onBtnQuXiaoSelctClick() {
    return this.choose([[this.showData.index, false]]);
  }

  onBtnTiHuanClick() {
    if (!this.canChoose()) return;
    this.game.guiManager.pushPanelFrom(this, UITradeHelpChanged, {
      callback: ({ index }: TradeInviteInfo) =>
        this.choose([
          [index, false],
          [this.showData.index, true],
        ]),
    });
  }

  /** Nobody is exchanged during a round. */
  private canChoose() {
    const { guiTipsManager, tradeManager } = this.game;
    if (!tradeManager.isJoin()) return true;
    guiTipsManager.showTips('tips_UITradeHelpInfo_noCanChanged');
    return false;
  }

  private async choose(changes: [index: number, isUse: boolean][]) {
    if (!this.canChoose()) return;
    const { tradeManager } = this.game;
    const uses = new Map([...tradeManager.getUseInviteBuffMap(), ...changes]);
    await tradeManager.getTradeInfo()!.requestUseInviteBuff(uses);
    if (this.isValid) this.onBtnClosedClick();
  }
}

import { SwitchKeys } from '../../app/SwitchKeys';
import { Button, Node, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { hostAnswer } from '../../platform/hostAnswer';
import { hostButtons } from '../../platform/hostButtons';
import { isNativeApp, PlatformType } from '../../platform/IPlatform';
import { PlatformQuessel } from '../../platform/PlatformQuessel';
import { PlatformQuesselByte } from '../../platform/PlatformQuesselByte';
import { Panel } from '../../ui/Panel';
import { CheckKey } from '../../ui/redDots/CheckKey';
import { UINoticeNew } from '../notices/UINoticeNew';
import { shareFirst } from '../shareFirst';

const WITHOUT_SERVICE: readonly PlatformType[] = [PlatformType.QQ, PlatformType.HW];
/** What the customer service sees in place of the player's name. */
const CUSTOMER = 'player';

/** The kind of ByteDance's conversations. */
const INSTANT_MESSAGES = 2;

/** Mail, notices and whatever else isn't part of the game itself, in a column that slides in from the right. */
export class UIMenu extends Panel.with({
  anchor: Node,
  /** The entries in display order. */
  btnBoxArr: [Node],
  btn_convertibility: Button,
  btn_activityGallery: Button,
  btn_service: Button,
  btn_Ancher: Button,
  node_game_circle: Node,
  game_circle: Node,
  redMail: Node,
  redAnchor: Node,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const { platform, rootModel, switchManager, rollServerManager, functionManager, checkManager } = game;
    const isReview = rootModel.isAppIosAudit();
    show(this.btn_convertibility, platform.type !== PlatformType.IOS);
    show(this.btn_service, !isReview && !WITHOUT_SERVICE.includes(platform.type));
    show(this.btn_Ancher, rollServerManager.nowServerId !== 0);
    this.node_game_circle.active =
      platform.type === PlatformType.WECHAT && !isReview && switchManager.get(SwitchKeys.WXClub);
    this.scope.follow(
      () => functionManager.canEnter('UIActivityGallery'),
      (isRunning) => show(this.btn_activityGallery, isRunning),
    );
    this.scope.bind(this.redMail, 'active', () => checkManager.isRed(CheckKey.Mail));
    this.scope.bind(this.redAnchor, 'active', () => checkManager.isRed(CheckKey.Anchor));
    this.slideIn();
    this.layHostButtons();
  }

  /** One entry after the other comes in from the right and swings to rest. */
  private async slideIn() {
    this.btnBoxArr.forEach((entry, index) => {
      entry.x = 20 + 50 * index;
    });
    this.anchor.x = this.anchor.width;
    await tween(this.anchor).to(0.2, { x: 0 }, 'quadOut').start();
    this.btnBoxArr.forEach((entry, index) => {
      tween(entry)
        .to(0.1 + 0.1 * index, { x: 0 }, 'quadOut')
        .to(0.125, { angle: -15 })
        .to(0.05, { angle: 0 })
        .start();
    });
  }

  /** Games with payments must show ByteDance's own contact button; WeChat's game club has no other way in. */
  private layHostButtons() {
    const { platform } = this.game;
    if (platform instanceof PlatformQuesselByte) {
      hostButtons.lay({
        platform,
        place: this.btn_service.node,
        show: (...box) => this.makeByteCustomer(platform, ...box),
        hide: () => platform.hideCustomerButton(),
      });
    }
    if (platform instanceof PlatformQuessel) {
      hostButtons.lay({
        platform,
        place: this.game_circle,
        show: (...box) => platform.createGameCircleBtn(...box),
        hide: () => platform.hideGameCircleBtn(),
      });
    }
  }

  private makeByteCustomer(platform: PlatformQuesselByte, ...box: [number, number, number, number]) {
    const { rootModel, playerManager } = this.game;
    const uid = String(rootModel.player!.uid);
    platform.showCustomerButton(...box, uid, CUSTOMER, playerManager.level, 0, async () => {
      try {
        await QSDK.openCustomerServiceConversation({ type: INSTANT_MESSAGES });
      } catch (error) {
        console.warn('No conversation:', error);
      }
    });
  }

  // ---- The entries

  onBtnMailClick() {
    return this.leaveFor('UIMailbox');
  }

  onBtnAfficheClick() {
    this.game.guiManager.pushPanel(UINoticeNew);
    this.onBtnClosedClick();
  }

  onBtnConvertibilityClick() {
    return this.leaveFor('UIConvertibility');
  }

  onBtnActivityGalleryClick() {
    this.game.functionManager.openEntry('UIActivityGallery');
  }

  /** The menu stays while nothing opens. */
  private async leaveFor(panel: string) {
    const hasOpened = await this.game.functionManager.openEntry(panel);
    if (hasOpened && this.isValid) this.onBtnClosedClick();
  }

  async onBtnServiceClick() {
    const { platform, rootModel, playerManager, guiManager, guiTipsManager } = this.game;
    // The host's button takes the place.
    if (platform.type === PlatformType.BYTE) return;
    if (isNativeApp(platform.type)) {
      guiManager.pushPanel('UINativeService');
      return;
    }
    const uid = String(rootModel.player!.uid);
    // Where the host never tells, it has opened.
    const isThere = await hostAnswer(platform.goCustomer(uid, CUSTOMER, playerManager.level, 0)).catch(() => true);
    if (!isThere) guiTipsManager.showTips('UILogin_noService');
  }

  onBtnAncherClick() {
    shareFirst(this.game, 'authorizationToEnterAnchor', () => this.enterAnchor());
  }

  enterAnchor() {
    return this.leaveFor('UIActivityAnchorEnter');
  }
}

/** With the whole place of the entry, so that the column closes up. */
function show({ node }: Button, isShown: boolean) {
  node.parent!.parent!.active = isShown;
}

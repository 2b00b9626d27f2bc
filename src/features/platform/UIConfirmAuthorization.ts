import { UIText } from '../../app/UIText';
import { Button, Label, Node, reportError } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIUpdateType } from '../../generated/records';
import { hostAnswer } from '../../platform/hostAnswer';
import { hostButtons } from '../../platform/hostButtons';
import { isNativeApp, PlatformType } from '../../platform/IPlatform';
import { PlatformQuessel } from '../../platform/PlatformQuessel';
import { PlatformQuesselQQ } from '../../platform/PlatformQuesselQQ';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

export interface UIConfirmAuthorizationData {
  content: string;
  /** The player may leave without authorising. */
  isTouchClose: boolean;
  updateType: UIUpdateType;
  succcallback: () => void;
  failcallback: () => void;
}

const nothing = () => {};

/** Asks the player to share the name and picture of his account with others. */
export class UIConfirmAuthorization extends Panel.with({
  btnClosed: Button,
  labComtent: Label,
  /** Where WeChat and QQ draw a button of their own. */
  btnPH: Node,
  /** On all other hosts. A browser has no account to ask for. */
  btnAuthIos: Button,
}) {
  override depth = IPanelDepth.PanelThree;
  private data!: UIConfirmAuthorizationData;
  private isAuthorising = false;
  private removeHostButton = nothing;

  override onShow(_game: GameApplication, data: UIConfirmAuthorizationData) {
    this.data = data;
    this.labComtent.string = this.hasAccounts ? data.content : UIText.UIConfirmAuthorization_noAccount;
    this.btnClosed.node.active = this.canLeave;
    this.btnAuthIos.node.active = !this.host && this.hasAccounts;
    this.layHostButton();
  }

  private get hasAccounts() {
    return this.game.platform.type !== PlatformType.WEB;
  }

  private get canLeave() {
    return this.data.isTouchClose || !this.hasAccounts;
  }

  /** The host, if it has a button for this. */
  private get host() {
    const { platform } = this.game;
    return platform instanceof PlatformQuessel || platform instanceof PlatformQuesselQQ ? platform : null;
  }

  private layHostButton() {
    const { host } = this;
    if (!host) return;
    const onTap = (answer: { userInfo?: object } | undefined) => {
      if (answer?.userInfo) this.onBtnAuthClick();
    };
    this.removeHostButton();
    this.removeHostButton = hostButtons.lay({
      platform: host,
      place: this.btnPH,
      show: (...box) => host.showAuthButton(...box, onTap),
      hide: () => host.hideAuthButton(),
    });
  }

  async onBtnAuthClick() {
    if (this.isAuthorising) return;
    this.isAuthorising = true;
    const isDone = await this.updateProfile().catch((error) => reportError(error, 'Not authorised:'));
    if (!isDone) {
      // The player can try again.
      this.isAuthorising = false;
      if (this.isValid) this.layHostButton();
      return;
    }
    if (!this.isValid) return;
    this.data.succcallback();
    this.game.guiManager.closePanel(this);
  }

  /** None when the server refuses: the player reads why. */
  private async updateProfile() {
    const { platform, rootModel } = this.game;
    const { updateType } = this.data;
    const token = await hostAnswer(
      updateType === UIUpdateType.HeadAndNick
        ? platform.authorize(nothing, nothing)
        : platform.updateUserInfo(nothing, nothing),
    );
    this.removeHostButton();
    const player = rootModel.player!;
    if (isNativeApp(platform.type)) {
      const { userName, userIcon } = JSON.parse(token);
      return send(() => player.requestUpdateUserInfo2(userName, userIcon, updateType));
    }
    return send(() => player.requestUpdateUserInfo(platform.operatorType, token, updateType));
  }

  override onBtnClosedClick() {
    if (!this.canLeave) return;
    this.data.failcallback();
    this.game.guiManager.closePanel(this);
  }
}

import { playerNumberText } from '../../app/amounts';
import { LanguageType } from '../../app/LanguageType';
import { StringUtil } from '../../app/StringUtil';
import { ENV } from '../../app/settings';
import { Button, EditBox, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { type GDNotificationSettings, UIUpdateType } from '../../generated/records';
import { isNativeApp, PlatformType } from '../../platform/IPlatform';
import { UIWait } from '../../ui/dialogs/UIWait';
import { restWith } from '../../ui/helpers/presses';
import { send } from '../../ui/helpers/send';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { Panel } from '../../ui/Panel';
import { UITools } from '../../ui/UITools';
import { optional } from '../../ui/View';
import { UITabEx } from '../../ui/widgets/UITabEx';
import { PlayerIcon } from '../profile/PlayerIcon';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';
import { UISettingNotice } from './UISettingNotice';
import { UISettingSelectBtn } from './UISettingSelectBtn';
import { UISettingSet } from './UISettingSet';

enum UISettingType {
  Unknow,
  Player,
  Setting,
  Notice,
}

/** Hosts that send a player notices. */
const SENDS_NOTICES: readonly PlatformType[] = [PlatformType.WEB, PlatformType.WECHAT];

/** The player's own picture and server, and how the game sounds, reads and reaches him. */
export class UISetting extends Panel.with({
  btn1JueSe: UITabEx,
  btn2Setting: UITabEx,
  btn3Notice: UITabEx,

  /** The page about him. */
  objJueSe: Node,
  playerIcon: UIPlayerIcon,
  figure: PlayerIcon,
  /** Names come from the account: so far a tap only clicks. */
  btnChangedName: Button,
  labPlayerName: Label,
  labPlayerLevel: Label,
  labPlayerUid: Label,
  labServer: Label,
  btnChengHao: Button,
  /** His title and glory: a badge that comes with the titles. */
  UIPlayerTitleAndGlory: optional(UIItemTemplate),
  btnServerSelect: Button,
  /** The button that changes his picture; there when he may. */
  nodeChagneImage: Node,

  /** The page with the settings. */
  objSetting: Node,
  UISettingSet,
  /** Of several languages, where players can choose one. */
  languages: Node,
  btnSetZH: UISettingSelectBtn,
  btnSetCH: UISettingSelectBtn,
  btnSetTr: UISettingSelectBtn,
  btnLogout: Button,
  btnDelete: Button,

  /** The page about notices. */
  objNotice: Node,
  UISettingNotice,
  /** Sends notices to try them. */
  testNode: Node,
  edit1: EditBox,
  edit2: EditBox,
}) {
  private curType = UISettingType.Unknow;
  private initSet = false;
  private initNotice = false;

  override onShow(game: GameApplication) {
    const { platform } = game;
    this.btn3Notice.node.active = SENDS_NOTICES.includes(platform.type);
    this.testNode.active = ENV === 'develop';
    this.btn1JueSe.addButtonEvent(() => this.setType(UISettingType.Player), this);
    this.btn2Setting.addButtonEvent(() => this.setType(UISettingType.Setting), this);
    this.btn3Notice.addButtonEvent(() => this.setType(UISettingType.Notice), this);
    this.btn1JueSe.OnclickWithoutMusic();
    this.showPlayer();
    this.showLanguages();
  }

  // ---- Pages

  private setType(type: UISettingType) {
    if (type === this.curType) return;
    this.curType = type;
    this.objJueSe.active = type === UISettingType.Player;
    this.objSetting.active = type === UISettingType.Setting;
    this.objNotice.active = type === UISettingType.Notice;
    if (type === UISettingType.Setting) this.showSettings();
    if (type === UISettingType.Notice && !this.initNotice) {
      this.initNotice = true;
      this.UISettingNotice.updateItem(this.game, 0);
    }
  }

  // ---- About him

  private showPlayer() {
    const { game, scope } = this;
    const { functionManager, multilingualManager, playerManager, rollServerManager, rootModel, timerManager } = game;
    const info = () => rootModel.getMyUserInfo();
    this.figure.updateItem(game, null);
    UITools.AddButtonEvent(this.btnChangedName, () => {}, this, true, game);
    scope.follow(
      () => info()?.avatar ?? '',
      (avatar) => this.playerIcon.setIcon(game, avatar),
    );
    scope.bind(this.labPlayerName, 'string', () => playerManager.getPlayerName(info()));
    scope.bind(this.labPlayerLevel, 'string', () => playerManager.getPlayerLevel(playerManager.level));
    scope.bind(this.labServer, 'string', () =>
      StringUtil.stringFormat(multilingualManager.UISetting_text_curServer, rollServerManager.nowServerId),
    );
    scope.bind(this.labPlayerUid, 'string', () => playerNumberText(rootModel.player?.uid ?? 0, 'uid:'));
    this.UIPlayerTitleAndGlory?.updateItem(game, rootModel.player);
    this.btnChengHao.node.active = functionManager.isThere('UITitle');
    this.nodeChagneImage.active = timerManager.timestamps.second > playerManager.player.changeAvatarExpireAt;
  }

  async onBtnChangeAvatarClick() {
    const { guiManager, multilingualManager, platform, rootModel } = this.game;
    // A browser has no account whose picture could be shared. The server gives another of its own.
    if (platform.type === PlatformType.WEB) {
      const request = () => rootModel.player!.requestUpdateUserInfo(platform.operatorType, '', UIUpdateType.HeadOnly);
      if ((await send(request)) && this.isValid) this.nodeChagneImage.active = false;
      return;
    }
    guiManager.pushPanel('UIConfirmAuthorization', {
      content: multilingualManager.authorizationToChangeHead,
      isTouchClose: true,
      updateType: UIUpdateType.HeadOnly,
      succcallback: () => {
        this.nodeChagneImage.active = false;
      },
      failcallback() {},
    });
  }

  onBtnChengHaoClick() {
    this.game.functionManager.openEntry('UITitle');
  }

  /** Shows all servers; who chooses one logs in there. */
  onBtnServerSelectClick() {
    const { guiManager, guiTipsManager, rollServerManager, rootModel } = this.game;
    return send(async () => {
      try {
        const token = rootModel.getTokenItem();
        if (!token) throw new Error('Nobody is logged in');
        const target = rollServerManager.getLastLoginServerId(token, null, this, false);
        guiManager.pushPanel(UIWait, { target });
        await guiManager.pushPanel('UIRollServer', await target);
        this.onBtnClosedClick();
      } catch (error) {
        console.warn('No list of servers:', error);
        guiTipsManager.showTips('tips_UISetting_getServerListLose');
      }
    });
  }

  // ---- Languages

  private showLanguages() {
    const { game, scope } = this;
    const { languageManager } = game;
    this.languages.active = languageManager.isUsed;
    const choices = [
      [this.btnSetZH, LanguageType.chinese],
      [this.btnSetCH, LanguageType.english],
      [this.btnSetTr, LanguageType.TraditionalChinese],
    ] as const;
    for (const [view, language] of choices) {
      scope.follow(
        () => languageManager.language === language,
        (isChosen) => view.show(isChosen),
      );
      const choose = () => languageManager.changeLanguage(language);
      UITools.AddButtonEvent(view.btn, choose, this, true, game);
    }
  }

  // ---- Leaving

  private showSettings() {
    const { platform, rootModel } = this.game;
    this.btnLogout.node.active = isNativeApp(platform.type);
    this.btnDelete.node.active = rootModel.isAppIosAudit() || rootModel.isHWAudit();
    if (this.initSet) return;
    this.initSet = true;
    this.UISettingSet.updateItem(this.game, 0);
  }

  onBtnLogoutClick() {
    const { platform } = this.game;
    this.btnLogout.interactable = false;
    platform.logout();
    // That app starts the page again by itself.
    if (platform.type !== PlatformType.ANDROID_MIX) this.onRestartGame();
  }

  onBtnDeleteClick() {
    // Whoever logged in meanwhile would be thrown out at its end.
    return restWith([this.btnLogout.node], () => this.deleteAccount());
  }

  private async deleteAccount() {
    const { guiManager, guiTipsManager, multilingualManager, platform } = this.game;
    const strContent = multilingualManager.UISetting_deleteAccount;
    try {
      if (!(await guiManager.showConfirm({ strContent, showTwoBtns: true }))) return;
      await platform.deleteAccount();
      guiTipsManager.showTips('tips_UISetting_deleteAccountSucc');
      this.onRestartGame();
    } catch (error) {
      console.warn('The account was not deleted:', error);
      guiTipsManager.showTips('tips_UISetting_deleteAccountLose');
    }
  }

  /** Back to the login panel, as nobody. */
  private onRestartGame() {
    const { rootModel } = this.game;
    this.onBtnClosedClick();
    rootModel.delTokenItem();
    return rootModel.backToLogin();
  }

  override onBtnClosedClick() {
    this.game.settingManager.onSaveSettingData();
    super.onBtnClosedClick();
  }

  // ---- Notices to try

  onTextButton1Click() {
    return this.tryNotice((settings) => settings.requestTestNotification(Number(this.edit1.string)));
  }

  onTextButton2Click() {
    return this.tryNotice((settings) => settings.requestTestHomeNotification(Number(this.edit2.string), 1));
  }

  private async tryNotice(request: (settings: GDNotificationSettings) => Promise<unknown>) {
    const { rootModel, tesselManager } = this.game;
    await send(() => request(tesselManager.getEntity(rootModel.player?.notificationSettings)!));
  }
}

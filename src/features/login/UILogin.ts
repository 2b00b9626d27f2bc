import { ClientUtil } from '../../app/ClientUtil';
import { IS_TRIAL } from '../../app/settings';
import { delay } from '../../app/time';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { isNativeApp } from '../../platform/IPlatform';
import { UIHelpSpecial } from '../../ui/dialogs/UIHelpSpecial';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { AGREEMENTS } from './agreements';
import { logoHeight } from './logoHeight';
import { UIPromptBoxAgeTips } from './UIPromptBoxAgeTips';

/** Remembers on this device that the agreement was accepted. */
const AGREED_KEY = '__VEL_DORN_AGREED__';
/** Milliseconds that he waits for pictures once he is logged in, before the main screen waits as long as any panel. */
const PATIENCE = 1300;

/** The way into the game. Nobody is logged in while it shows. */
export class UILogin extends Panel.with({
  /** Stands where it stood while the game loaded. */
  logo: Node,
  /** Tells that this build isn't for the public. */
  labTrial: Label,
  btnLogin: Button,
  btnAgeTips: Button,
  btnService: Button,
  /** The agreement's tick box, and the tick in it. */
  duihaoButton: Button,
  obj_duihao: Node,
  privateButton: Button,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    game.rootModel.forgetPlayer();
    this.logo.y = logoHeight();
    this.labTrial.node.active = IS_TRIAL;
    this.obj_duihao.active = game.localStorageManager.readData(AGREED_KEY, '') !== '';
  }

  async onBtnLoginClick() {
    const { game } = this;
    if (!this.obj_duihao.active) {
      game.guiTipsManager.showTips('UILogin_needsAgreement');
      return;
    }
    this.btnLogin.interactable = false;
    // His server may have closed meanwhile: then he is before a new login panel.
    if ((await game.rootModel.waitFor(this.logIn())) && this.isValid) await this.enter();
    if (this.isValid) this.btnLogin.interactable = true;
  }

  /** Without its pictures the main screen looks broken, so they may take a moment. */
  private async logIn() {
    const { rootModel, assetsManager } = this.game;
    const pictures = assetsManager.fetchPicturesOf('prefabs/panels/UIMain');
    await rootModel.connect();
    const isIn = await rootModel.doLogin();
    if (!isIn) return false;
    await Promise.race([pictures, delay(PATIENCE)]);
    await ClientUtil.waitConnect();
    return true;
  }

  private async enter() {
    const { rootModel, guiManager } = this.game;
    // This one, and what the player has opened on it meanwhile.
    const panels = [...guiManager.getPanels()];
    if (!(await this.game.openMain())) return;
    for (const panel of panels) guiManager.closePanel(panel);
    rootModel.reconnectOprator();
  }

  onDuihaoButtonClick() {
    const agreed = !this.obj_duihao.active;
    this.obj_duihao.active = agreed;
    this.game.localStorageManager.saveData(AGREED_KEY, agreed ? '1' : '');
  }

  onPrivateButtonClick() {
    const title = this.game.languageManager.getText('UILogin_agreementsTitle');
    this.game.guiManager.pushPanel(UIHelpSpecial, { desc: AGREEMENTS, title });
  }

  onBtnAgeTipsClick() {
    this.game.guiManager.pushPanel(UIPromptBoxAgeTips, { isShowMask: false });
  }

  /** Before the login there is no player to tell about. */
  async onBtnServiceClick() {
    const { platform, guiManager, guiTipsManager } = this.game;
    if (isNativeApp(platform.type)) guiManager.pushPanel('UINativeService');
    else if (!(await platform.goCustomer('', '', 0, 0))) guiTipsManager.showTips('UILogin_noService');
  }
}

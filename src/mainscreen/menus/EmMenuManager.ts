import type { GameApplication } from '../../game/GameApplication';
import { PlatformType } from '../../platform/IPlatform';
import { GUIManagerEvents } from '../../ui/GUIManager';
import { UIMenu } from './UIMenu';

/** Keeps the button that the host draws over the side menu in step with the panels. */
export class EmMenuManager {
  constructor(private readonly game: GameApplication) {}

  /** Follows the panels from now on. */
  updataWxClubBtn() {
    this.game.guiManager.offCtx(this);
    this.game.guiManager.on(GUIManagerEvents.panelChange, this.handlehandleWxClub, this);
    this.handlehandleWxClub();
  }

  /** The host's game-club button; only WeChat has one. */
  WXClubBtn() {
    const { platform } = this.game;
    return platform.type === PlatformType.WECHAT ? platform.gameCircleBtn : null;
  }

  handlehandleWxClub() {
    const button = this.WXClubBtn();
    if (!button) return;
    const { guiManager } = this.game;
    const menu = guiManager.getPanels().find((panel) => panel instanceof UIMenu);
    if (!menu) {
      button.hide();
      button.destroy();
    } else if (guiManager.getPanelIsTop(menu)) button.show();
    else button.hide();
  }
}

import { Button } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDBattleTarget } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { UITitleTipsOtherPlayer } from './UITitleTipsOtherPlayer';
import { UITitleTipsSelf } from './UITitleTipsSelf';

interface Shown {
  /** Whose title it is; the player's own when left out. */
  target?: GDBattleTarget;
  closedFunc?: () => void;
}

/** Somebody's title. His own leads to all the others. */
export class UITitleTips extends Panel.with({ UITitleTipsSelf, UITitleTipsOtherPlayer, btnTitles: Button }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;
  private closedFunc?: () => void;

  override onShow(game: GameApplication, { target, closedFunc }: Shown = {}) {
    this.closedFunc = closedFunc;
    const other = target && target.id !== game.rootModel.player?.id ? target : null;
    this.UITitleTipsSelf.node.active = !other;
    this.UITitleTipsOtherPlayer.node.active = !!other;
    this.btnTitles.node.active = !other;
    if (other) this.UITitleTipsOtherPlayer.updateItem(game, other);
    else this.UITitleTipsSelf.updateItem(game, null);
  }

  override onHide() {
    this.closedFunc?.();
  }

  onBtnTitlesClick() {
    this.game.guiManager.pushPanel('UITitle');
    this.onBtnClosedClick();
  }
}

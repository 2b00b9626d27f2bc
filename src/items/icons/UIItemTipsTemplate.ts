import { StringDefine } from '../../app/StringDefine';
import { Button, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import { UITools } from '../../ui/UITools';
import { optional, View } from '../../ui/View';
import { getItemRow } from '../itemRows';
import { showPicture } from './showPicture';

/** The picture of a currency or item. A tap describes it. */
export class UIItemTipsTemplate extends View.with({ icon: Sprite, quality: optional(Sprite) }) {
  game!: GameApplication;
  /** The item's id. */
  moneyId = 0;

  override onLoad() {
    UITools.AddButtonEvent(this.getComponent(Button)!, this.onBtnTips, this, false);
  }

  setData(game: GameApplication, moneyId: number) {
    this.game = game;
    this.moneyId = moneyId;
    const { icon, resBundle, quality } = getItemRow(game, moneyId);
    showPicture(game, this.icon, icon, resBundle);
    if (this.quality) showPicture(game, this.quality, StringDefine.Quality_ResName + quality);
  }

  onBtnTips() {
    if (this.moneyId) this.game.showItemTipsManager.showItemTips(this.moneyId, getWorldPositionTop(this.node));
  }
}

/*
 * Shows either the victory with its awards or the defeat with advice, depending on whether the
 * left side has won. `onShow` keeps the data and switches the parts on and off. From there the
 * player closes the panel, which may bring an offer, or follows a piece of advice to another
 * feature, which closes it without one.
 */
import { EMFunctionType } from '../../../app/EMFunctionType';
import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleTeamSide } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import type { Awards } from '../openBattleResult';
import { Outcome } from './Outcome';
import { offerFirstRecharge } from './offerFirstRecharge';
import { showAwards } from './showAwards';

export interface BattlePVEResultData {
  /**
   * Null and an empty map both leave the award strip hidden.
   */
  award: Awards | null;
  winner: EMBattleTeamSide;
  closePanel(): void;
}

/** The outcome of a fight against monsters: what it has brought, or what would help. */
export class UIBattlePVEResult extends Panel.with({
  victory: Outcome,
  defeat: Outcome,
  objWin: Node,
  /** Up to four awards, and more of them. */
  UIItemsEx_XiaoYu4: UIItemsEx,
  UIItemsEx: UIItemsEx,
  objLose: Node,
  objLoseToGem: Node,
  itemGemIconParent: Node,
  objLoseToMount: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  showData!: BattlePVEResultData;

  override onShow(game: GameApplication, data: BattlePVEResultData) {
    this.showData = data;
    const isWon = data.winner === EMBattleTeamSide.Left;
    // Both are told each time, so the one that isn't wanted is switched off. Neither is waited
    // for: the rest of the panel is filled while the emblem still moves.
    this.victory.setShown(game, isWon);
    this.defeat.setShown(game, !isWon);
    this.objWin.active = isWon && data.award !== null && data.award.size > 0;
    this.objLose.active = !isWon;
    if (!isWon) this.showAdvice();
    else if (data.award) showAwards(game, this.UIItemsEx_XiaoYu4, this.UIItemsEx, data.award);
  }

  /** Ways to more strength that are open to the player. */
  private showAdvice() {
    const { functionManager, guiManager } = this.game;
    // Set on each defeat, so a feature that has opened since then gets its card.
    this.objLoseToGem.active = functionManager.IsOpen(EMFunctionType.Gem);
    this.objLoseToMount.active = functionManager.IsOpen(EMFunctionType.Mount);
    // The picture may come late or never: the panel doesn't wait for it.
    if (this.objLoseToGem.active) guiManager.addPrefab(this.itemGemIconParent, 'prefabs/item/UIGemIcon');
  }

  override onBtnClosedClick() {
    this.close();
    offerFirstRecharge(this.game, this.showData.winner);
  }

  /**
   * Kept apart from the button's handler so that `goTo` can close the panel without the offer. It
   * goes to `super`, as the override would make the offer too.
   */
  private close() {
    super.onBtnClosedClick();
    this.game.battleManager.closedUIBattlePanel();
  }

  onBtnToGem() {
    return this.goTo(EMFunctionType.Gem);
  }

  onBtnToMount() {
    this.game.subscribeManager.callSubscribeFrame('UIMount');
    return this.goTo(EMFunctionType.Mount);
  }

  private async goTo(type: EMFunctionType) {
    // If the feature isn't entered, the result stays open and the player can choose something
    // else.
    if (await this.game.functionManager.enter(type)) this.close();
  }
}

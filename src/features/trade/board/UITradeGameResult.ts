import { Label, Node, Skeleton } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { RewardItemData } from '../../../items/icons/RewardItemData';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { boardOf } from '../boardOf';
import { claimAward } from '../claimAward';
import type { UITradeBaseData } from '../TradeBaseType';
import type { TradeBoard } from '../TradeBoard';
import { UITradeRank } from './UITradeRank';

export interface TradeResult extends UITradeBaseData {
  /** From 1; 0 without a place. */
  rank: number;
  list: readonly RewardItemData[];
  /** The award is still to be claimed. */
  needSend: boolean;
}

/** More rewards than these scroll. */
const MOST_IN_ROW = 5;

/** How a game has ended for the player: his place, and what it brings. */
export class UITradeGameResult extends Panel.with({
  labTitle: Label,
  labBestRank: Label,
  effect: Skeleton,
  rewardNode: Node,
  UIItemsExContent: UIItemsEx,
  UIItemsExScrollView: UIItemsEx,
}) {
  override depth = IPanelDepth.PanelFour;
  private board!: TradeBoard;

  override onShow(game: GameApplication, { list, needSend, rank, type }: TradeResult) {
    const board = boardOf(game, type);
    this.board = board;
    this.labTitle.string = board.resultTitle;
    this.setSelfRank(rank, list);
    this.playBanner();
    board.onResultShown();
    if (!needSend) return;
    this.claim();
    // The answer may have been lost with the connection.
    this.scope.listen(game.rootModel, 'reconnect', () => this.claim());
  }

  private async playBanner() {
    this.game.soundManager.palySound('trade_won');
    await this.effect.play('come');
    if (this.isValid) this.effect.play('stand', true);
  }

  private async claim() {
    const award = await claimAward(this.game);
    if (award && this.isValid) this.setSelfRank(award.rank, award.list);
  }

  private setSelfRank(place: number, list: readonly RewardItemData[]) {
    const isLong = list.length > MOST_IN_ROW;
    this.labBestRank.string = this.board.describePlace(place);
    this.rewardNode.active = list.length > 0;
    this.UIItemsExContent.node.active = !isLong;
    this.UIItemsExScrollView.node.active = isLong;
    (isLong ? this.UIItemsExScrollView : this.UIItemsExContent).setData(this.game, list);
  }

  onBtnRankClick() {
    this.game.guiManager.pushPanelFrom(this, UITradeRank, this.board.type);
  }
}

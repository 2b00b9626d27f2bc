import type { CostIdNumData } from '../../app/DataTypes';
import { UIText } from '../../app/UIText';
import { Button, Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { ask } from '../../ui/helpers/ask';
import { send } from '../../ui/helpers/send';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import type { BlackMallGoodsEntry } from './BlackMallGoodsEntry';
import { showTimeLeft } from './showTimeLeft';

/** What a market page asks of the manager of its activity. */
export interface MarketSource {
  getActiveEndAt(): number;
  getBlackMallInfo(): {
    goods: ReadonlyMap<number, unknown>;
    /** Where free refreshes come back. */
    nextResetFreeRefreshAt?: number;
    requestResetFreeTimes?(): Promise<unknown>;
    requestRefresh(): Promise<unknown>;
    requestBuy(goodsId: number): Promise<{ awards?: ReadonlyMap<number, GDAward> }>;
  } | null;
  getBlackMallList(): readonly BlackMallGoodsEntry[];
  /** Null: the next refresh is free. */
  getBlackMallRefreshPrice(): CostIdNumData | null;
}

/**
 * A market whose goods the player can have drawn anew. An activity's own page says which; its layout is `Market` of
 * activityPages.tsx.
 */
export abstract class MarketPage extends Panel.with({
  labTime: Label,
  UIItemsEx,
  btnUpdate: Button,
  /** What a refresh costs. */
  btnUpdateUICostIdNum: UICostIdNumTemplate,
}) {
  override showMask = false;
  override goesOn = true;

  protected abstract readonly source: MarketSource;

  override onShow(game: GameApplication) {
    const { source } = this;
    showTimeLeft(this, this.labTime, () => source.getActiveEndAt());
    game.playerActivityManager.clickBlackMallItemCallBack = this.buy;
    this.scope.follow(
      () => source.getBlackMallList(),
      (goods) => this.UIItemsEx.setDataNoDestoryItems(game, goods),
    );
    this.scope.follow(
      () => source.getBlackMallRefreshPrice(),
      (price) => {
        if (price) this.btnUpdateUICostIdNum.setData(game, price.costId, price.costNum, true);
        else this.btnUpdateUICostIdNum.showText(UIText.free);
      },
    );
    const isNewDay = () => {
      const resetAt = source.getBlackMallInfo()?.nextResetFreeRefreshAt;
      return !!resetAt && game.timerManager.hasCome(resetAt);
    };
    const renew = () => isNewDay() && ask(() => source.getBlackMallInfo()?.requestResetFreeTimes?.());
    this.scope.follow(isNewDay, renew);
    // The day may have begun while the connection was lost.
    this.scope.listen(game.rootModel, 'reconnect', renew);
    // The first offer is free. Goods that the client knows nothing of are one too.
    if (source.getBlackMallInfo()?.goods.size === 0) this.refresh();
  }

  override onHide() {
    const { playerActivityManager } = this.game;
    // Another page may have taken over.
    if (playerActivityManager.clickBlackMallItemCallBack === this.buy) {
      playerActivityManager.clickBlackMallItemCallBack = null;
    }
  }

  private refresh() {
    return send(async () => (await this.source.getBlackMallInfo()?.requestRefresh()) ?? null);
  }

  async onBtUpdateClick() {
    if (await this.refresh()) this.game.guiTipsManager.showTips('updateSucc');
  }

  private readonly buy = async ({ data }: BlackMallGoodsEntry) => {
    const response = await send(() => this.source.getBlackMallInfo()!.requestBuy(data.goodsId));
    if (response?.awards) this.game.showRewardManager.showUIShowGetItems(response.awards, true);
  };
}

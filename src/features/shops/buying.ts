import { SwitchKeys } from '../../app/SwitchKeys';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import { EMBounsType, type GDAward } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { AdBonusPoint } from '../../platform/IPlatform';
import { send } from '../../ui/helpers/send';
import { EMUIShopType } from './EMUIShopType';
import type { ShopGoodsEntry } from './ShopGoodsEntry';

// The one road of all shops, from a tap to what it brings.

type Bought = { awards: ReadonlyMap<number, GDAward> } | null;

/**
 * What a tap on goods in a shop does: free ones come at once, those for money are paid, all others ask first. Sold-out
 * goods do nothing.
 */
export async function buyGoods(game: GameApplication, entry: ShopGoodsEntry) {
  const { guiManager, shopManager } = game;
  const price = shopManager.getPriceHere(entry);
  if (shopManager.isSellOut(entry)) return;
  if (!price) await buyForItems(game, entry);
  else if (shopManager.isCashPrice(price)) await buyForMoney(game, entry);
  else await guiManager.pushPanelFrom(guiManager.pressedPanel, 'UIShopSecond', entry);
}

/**
 * Buys goods for what the player holds, or takes free ones, and shows what they bring. False when nothing was bought; he
 * knows why. The same goods are bought once at a time, whichever view asks.
 */
export async function buyForItems(game: GameApplication, entry: ShopGoodsEntry) {
  const { rootModel, shopManager } = game;
  const price = shopManager.getPriceHere(entry);
  if (price && !rootModel.IsEnough(price.costId, price.costNum)) {
    await tellShortage(game, price.costId, price.costNum);
    return false;
  }
  const player = rootModel.player!;
  const isForVideo = shopManager.isAdPrice(shopManager.getShopGoodsPrice(entry.info.price));
  const buy = () =>
    isForVideo
      ? player.requestAdShopBuy(entry.goodsId, EMBounsType.CostDiamond)
      : player.requestShopBuy(1, entry.goodsId);
  return showBought(game, await send(buy));
}

/** Offers the goods for a video, or for diamonds. `onBought` runs when they have come. */
export function buyForVideo(game: GameApplication, entry: ShopGoodsEntry, onBought?: () => void) {
  const offer = { content: UIText.watchingVideoFreeGet, adBonusPoint: AdBonusPoint.AdShopBuy };
  return game.adBonusManager.offer(offer, async (paidBy) => {
    const answer = await send(() => game.rootModel.player!.requestAdShopBuy(entry.goodsId, paidBy));
    if (showBought(game, answer)) onBought?.();
  });
}

/** Pays with real money; what it brings is shown when the order is claimed. False: cancelled or refused. */
export async function buyForMoney(game: GameApplication, entry: ShopGoodsEntry) {
  try {
    await game.purchaseManager.purchase(entry.info);
    return true;
  } catch (error) {
    console.warn('Not bought:', error);
    return false;
  }
}

/**
 * The player lacks something: he reads what, or is asked whether to go and buy diamonds. Resolves with whether he went,
 * for dialogs that close then.
 */
export async function tellShortage(game: GameApplication, costId: number, costNum: number): Promise<boolean> {
  if (costId === EMValueItemId.Diamond && game.switchManager.get(SwitchKeys.Payment)) return offerDiamonds(game);
  game.rootModel.IsEnough(costId, costNum, true);
  return false;
}

/** Asks whether he wants to go and buy diamonds. Resolves with whether he went. */
export async function offerDiamonds(game: GameApplication): Promise<boolean> {
  const goes = await game.guiManager.showConfirm({
    strContent: UIText.gemstoneIsNotEnoughToBuy,
    showTwoBtns: false,
    showBtnClsoed: true,
  });
  if (goes) openDiamondShop(game);
  return goes;
}

/** The main shop's tab of diamonds, also when the shop is open already. */
function openDiamondShop({ guiManager, shopManager }: GameApplication) {
  if (shopManager.uiShop) shopManager.uiShop.btn3.OnclickWithoutMusic();
  else guiManager.pushPanel('UIShop', EMUIShopType.MoneyShop);
}

/** Shows what has been bought. False: nothing. */
export function showBought({ shopManager, showRewardManager }: GameApplication, answer: Bought) {
  if (!answer) return false;
  showRewardManager.showUIShowGetItems(answer.awards, true);
  shopManager.shopBuySuccFunc?.();
  return true;
}

import type { CostIdNumData } from '../../../app/DataTypes';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { send } from '../../../ui/helpers/send';
import { showBought, tellShortage } from '../../shops/buying';
import type { ShopGoodsEntry } from '../../shops/ShopGoodsEntry';
import { askPurchase } from '../UIActFireworksPurchase';
import { offerCoins } from './offerCoins';

/** What so many of the goods cost now, in both kinds of coins. */
export function costsOf({ actFireworksManager, shopManager }: GameApplication, entry: ShopGoodsEntry, count: number) {
  const price = shopManager.getPriceHere(entry);
  if (!price) return [];
  const costNum = price.costNum * count;
  const isInCoins = price.costId === EMValueItemId.FireBindCoin;
  return isInCoins ? actFireworksManager.splitPrice(costNum) : [{ costId: price.costId, costNum }];
}

/**
 * Buys from the festival's stall, once the player has agreed to the price; what is free comes at once. True: he lacks
 * something and has gone to get it, so that dialogs can close.
 */
export async function buyForCoins(game: GameApplication, entry: ShopGoodsEntry, count = 1): Promise<boolean> {
  const { rootModel, shopManager, tesselManager } = game;
  const costs = costsOf(game, entry, count);
  const goods = [[entry.conf.showAwardType, shopManager.getShowAwardCount(entry) * count]] as const;
  if (costs.length && !(await askPurchase(game, goods, costs))) return false;
  const lacking = costsOf(game, entry, count).find(({ costId, costNum }) => !rootModel.IsEnough(costId, costNum));
  if (lacking) return goForMore(game, lacking);
  const shop = tesselManager.getEntity(rootModel.player?.fireworksShopGoods);
  showBought(game, await send(() => shop!.requestFireworksShopBuy(entry.goodsId, count)));
  return false;
}

const goForMore = (game: GameApplication, { costId, costNum }: CostIdNumData) =>
  costId === EMValueItemId.FireCoin ? offerCoins(game) : tellShortage(game, costId, costNum);

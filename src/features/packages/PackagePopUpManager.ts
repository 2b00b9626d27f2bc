import type { GameApplication } from '../../game/GameApplication';
import type { GDPopUpPackageItem } from '../../generated/records';
import { EMShopType } from '../shops/EMShopType';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';

/** For the home and for fishing, in the order of their tabs. */
export const SUPPLY_SHOPS = [
  EMShopType.PackagePopUpFishMuLiaoBtn1,
  EMShopType.PackagePopUpHomeShiLiaoBtn2,
  EMShopType.PackagePopUpHomeShiWuBtn3,
];

/** A package that is offered for a while. */
export interface PackagePopUpData {
  shopGoodsInfo: ShopGoodsEntry;
  gdPopUpPackageItem: GDPopUpPackageItem;
}

/** Knows the packages that the game offers by itself, and the panels that sell them. */
export class PackagePopUpManager {
  constructor(private readonly game: GameApplication) {}

  /** Null until it has arrived. */
  get offers() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.popupPackages);
  }

  /** What the player can buy now. */
  getPackagePopUpList(): PackagePopUpData[] {
    const { shopManager, timerManager } = this.game;
    return [...(this.offers?.packages.values() ?? [])]
      .filter(({ endAt }) => !timerManager.hasCome(endAt))
      .flatMap((item) => this.getPackagePopUpData(item) ?? [])
      .filter(({ shopGoodsInfo }) => !shopManager.isSellOut(shopGoodsInfo));
  }

  getGDPopUpPackageItem(packageId: number): GDPopUpPackageItem | null {
    return [...(this.offers?.packages.values() ?? [])].find((item) => item.packageId === packageId) ?? null;
  }

  /** Null when no shop sells the package. */
  getPackagePopUpData(item: GDPopUpPackageItem): PackagePopUpData | null {
    const { dynamicConfigManager, shopManager } = this.game;
    const row = dynamicConfigManager.getInfo().packages.get(item.packageId);
    const shopGoodsInfo = row && shopManager.findGoods(row.shopGoodsId);
    return shopGoodsInfo ? { shopGoodsInfo, gdPopUpPackageItem: item } : null;
  }

  // ---- Supplies

  hasSupplies(): boolean {
    return SUPPLY_SHOPS.some((shopType) => this.getHomeDataNew(shopType) !== null);
  }

  /** What a shop of supplies sells next. */
  getHomeDataNew(shopType: number): ShopGoodsEntry | null {
    const { shopManager } = this.game;
    return shopManager.getShoopGoods(shopType).find((entry) => !shopManager.isSellOut(entry)) ?? null;
  }

  getHomePackageNewList(shopType: number): ShopGoodsEntry[] {
    return this.game.shopManager.getShoopGoods(shopType);
  }

  // ---- Panels

  /** The player has got what he paid for. */
  closedAllUIPurchase() {
    this.game.guiManager.closePanels('UIPackagePopUp', 'UIPackagePopUpHomeNew', 'UIFristRechargeGiftBag');
  }
}

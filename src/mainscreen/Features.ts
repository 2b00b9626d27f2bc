// What the red-point flags ask of the managers of features that are still to come.

export interface WingFlags {
  /** 0 at the highest stage; else fills in what the next step costs. */
  getLevelUpState(material: Cost, button: Cost): number;
}

export interface ShopFlags {
  getShoopGoods(shopId: number): readonly Goods[];
  isSellOut(goods: Goods): boolean;
  /** Null when the goods are free. */
  getShopGoodsPrice(price: Goods['info']['price']): { costId: number } | null;
}

export interface GuildFlags {
  isHaveUnion(): boolean;
  getMyPost(): number;
  getMyGuildInfo(): { joinRequests: Addresses; chatSession: string } | null;
  /** The guild's chat panel while it is open. */
  UIGuildChat: object | null;
}

export interface TowerFlags {
  /** 0 as long as no layer was climbed. */
  geMyMaxLayer(): number;
  /** How often he can enter, and how often he has. */
  getPlayMaxTimes(): number;
  getPlayTimes(): number;
}

export interface FishFlags {
  orderTaskRed(order: number): boolean;
  fishAtlasItemRed(atlasId: number): boolean;
  fishShopRed(): boolean;
  equipCanBreak(slot: number): boolean;
  getGDFishSceneDataList(): readonly object[];
  getFishBoxData(): Aquarium | null;
}

export type Addresses = ReadonlyMap<unknown, string>;

/** An item and how many of it. */
export interface Cost {
  id: number;
  num: number;
}

interface Goods {
  info: { price: ReadonlyMap<number, number> };
}

interface Aquarium {
  fishBoxLevel: number;
  fishBoxUpgrading: boolean;
  /** Orders bought for the next level. */
  fishBoxUpgradeUpgradeOrder: number;
}

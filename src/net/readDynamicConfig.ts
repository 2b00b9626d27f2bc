import type { ItemCount, Row } from '../app/data';
import {
  GDActivityBlackMallConfig,
  GDActivityBlackMallGoodsConfig,
  GDActivityDailyShopConfig,
  GDActivityDigConfig,
  GDActivityDigProgressRewardConfInfo,
  GDActivitySignInConfig,
  GDActivitySignInDayConfig,
  GDActivityTimeLimitedShopConfig,
  GDActivityTimeLimitedTaskConfig,
  GDActivityTimeLimitedTaskItemConfig,
  GDActivityWheelConfig,
  GDActivityWheelItemConfig,
  GDAward,
  GDDynamicConfigList,
  GDDynamicSettings,
  GDPackageConfig,
  GDShopConfig,
  GDShopGoodsConfig,
} from '../generated/records';
import type { StaticConfig } from './StaticConfig';

/** Wheel prizes as the document holds them: with the look of their item. */
type ShownPrize = Row<'ActivityWheelConfig'>['items'][number] & Partial<GDActivityWheelItemConfig>;

/** Makes the records that features read out of the document's tables. */
export function readDynamicConfig(config: StaticConfig): GDDynamicConfigList {
  const result = new GDDynamicConfigList();

  for (const row of config.PackageConfigList) {
    const { item, count, itemIcon, itemDesc, itemDesc_c = [], ...rest } = row as typeof row & { itemDesc_c?: string[] };
    const lists = { item, count, itemIcon, itemDesc, itemDesc_c };
    const maps = Object.fromEntries(Object.entries(lists).map(([name, list]) => [name, numbered(list as any[])]));
    result.packages.set(row.id, make(GDPackageConfig, { ...rest, ...maps }));
  }

  for (const { id, ...texts } of config.ShopConfigList) {
    result.shops.set(id, make(GDShopConfig, { shopId: id, ...texts }));
  }
  for (const [index, row] of config.ShopGoodsConfigList.entries()) {
    const { id, shop, limit = -1, check, quality, limitReset, price: _price, ...rest } = row;
    const goods = make(GDShopGoodsConfig, {
      ...rest,
      goodsId: id,
      limit,
      limitReset,
      order: index,
      quality: String(quality ?? ''),
      check: counts(check),
    });
    result.shops.get(shop)?.goods.set(id, goods);
  }

  for (const row of config.ActivityBlackMarketConfigConfigList) {
    const goods = row.goods.map(({ item: [itemId, itemCount], price, ...rest }) =>
      make(GDActivityBlackMallGoodsConfig, { ...rest, itemId, itemCount, price: counts(price) }),
    );
    const mall = { goods: new Map(goods.map((one) => [one.goodsId, one])), refreshPrice: counts(row.refreshPrice) };
    result.activityBlackMall.set(row.id, make(GDActivityBlackMallConfig, mall));
  }

  for (const { id, activity, rewards, ...rest } of config.ActivityTasksConfigList) {
    const group = result.activityTimeLimitedTask.get(activity) ?? new GDActivityTimeLimitedTaskConfig();
    const task = make(GDActivityTimeLimitedTaskItemConfig, { ...rest, taskId: id, rewards: awards(rewards) });
    result.activityTimeLimitedTask.set(activity, group);
    group.tasks.set(id, task);
  }

  for (const { id, shopId } of config.ActivityShopConfigConfigList) {
    result.activityTimeLimitedShop.set(id, make(GDActivityTimeLimitedShopConfig, { shopId }));
  }

  for (const { id, days } of config.ActivitySignInConfigConfigList) {
    const records = days.map((rewards, index) =>
      make(GDActivitySignInDayConfig, { dayIndex: index + 1, rewards: awards(rewards) }),
    );
    result.activitySignIn.set(id, make(GDActivitySignInConfig, { days: numbered(records, 1) }));
  }

  for (const { id, items } of config.ActivityWheelConfigConfigList) {
    result.activityWheels.set(id, make(GDActivityWheelConfig, { items: prizes(items) }));
  }

  for (const { id, duration, shops } of config.ActivityDailyShopConfigConfigList) {
    result.activityDailyShops.set(id, make(GDActivityDailyShopConfig, { duration, shops: numbered(shops) }));
  }

  for (const row of config.ActivityDigConfigList) {
    const tiers = row.progress.map((tier) => make(GDActivityDigProgressRewardConfInfo, tier));
    const dig = make(GDActivityDigConfig, {
      costItemId: row.cost[0],
      costItemCount: row.cost[1],
      items: prizes(row.items),
      previewRewardIds: numbered(row.previewRewardIds),
      progressRewardConf: numbered(tiers),
    });
    result.activityDig.set(row.id, dig);
  }

  result.dynamicSettings = make(GDDynamicSettings, config.DynamicSettingsConfigList[0] ?? {});
  return result;
}

/** A record with these fields; what is left out keeps its default. */
function make<T extends object>(type: new () => T, fields: Partial<T>): T {
  const record = new type();
  for (const key of Object.keys(record) as (keyof T)[]) {
    if (fields[key] !== undefined) record[key] = fields[key];
  }
  return record;
}

const numbered = <T>(list: readonly T[], first = 0) => new Map(list.map((value, index) => [first + index, value]));
const counts = (entry?: ItemCount) => new Map(entry ? [entry] : []);

function awards(items: readonly ItemCount[]) {
  return numbered(items.map(([templateId, count]) => make(GDAward, { templateId, count })));
}

function prizes(items: readonly ShownPrize[]) {
  const records = items.map(({ item: [itemId, itemCount], ...rest }, index) =>
    make(GDActivityWheelItemConfig, {
      ...rest,
      id: index + 1,
      index: index + 1,
      bg: `icon_quality_0${rest.quality}`,
      itemId,
      itemCount,
    }),
  );
  return numbered(records, 1);
}

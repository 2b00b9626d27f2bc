import { shallowRef } from '@vue/reactivity';
import type { CostIdNumData } from '../app/DataTypes';
import type { GameApplication } from '../game/GameApplication';
import {
  EMActivityType,
  type GDActivitySignInDayConfig,
  type GDActivityWheelItemConfig,
  GDDynamicConfigList,
  GDDynamicSettings,
  GDShopConfig,
} from '../generated/records';
import { readDynamicConfig } from './readDynamicConfig';
import { StaticConfig } from './StaticConfig';
import { sortOutTables } from './sortOutTables';

const NO_CONFIG = new GDDynamicConfigList();
const NO_SETTINGS = new GDDynamicSettings();

/** Nobody gets in without them, and it isn't his line's fault. */
export class NoSettings extends Error {}

/** Packages, shops and the set-up of activities, as the server wants them today. */
export class DynamicConfigManager {
  /** Off: only what the server sends with the player counts. */
  enableCDN = true;
  private readonly downloaded = shallowRef<GDDynamicConfigList | null>(null);
  /** The version asked for last, and its download. */
  private latest: { version: string; done: Promise<void> } | null = null;

  constructor(private readonly game: GameApplication) {}

  /** Calls for the same version share one download; after a failure the next call tries again. */
  async loadDynamicConfig(version: string) {
    if (!version || !this.enableCDN) return;
    if (this.latest?.version !== version) this.latest = { version, done: this.download(version) };
    const { latest } = this;
    try {
      await latest.done;
    } catch (error) {
      if (this.latest === latest) this.latest = null;
      throw error;
    }
  }

  private async download(version: string) {
    const directory = `dynamic/${version}`;
    const document = await this.game.assetsManager.loadRemoteJson(`${directory}/Dynamic.json`);
    if (!document) throw new NoSettings(`${directory}/Dynamic.json is missing, or no JSON`);
    // The server may have gone on to another version meanwhile.
    if (this.latest?.version !== version) return;
    const { tables, faults } = sortOutTables(document);
    for (const fault of faults) console.warn(`Left out of ${directory}/Dynamic.json: ${fault}`);
    this.downloaded.value = readDynamicConfig(new StaticConfig(tables, true));
    await this.game.languageManager.loadDynamic(directory);
  }

  /** What was downloaded; before that, what the server sent with the player. Reactive. */
  getInfo(): GDDynamicConfigList {
    return this.downloaded.value ?? this.fromPlayer() ?? NO_CONFIG;
  }

  private fromPlayer() {
    const address = this.game.rootModel.player?.dynamicConfigs;
    return address ? this.game.tesselManager.getEntity(address) : null;
  }

  getSettings() {
    return this.getInfo().dynamicSettings ?? NO_SETTINGS;
  }

  getPackageConfigList() {
    return [...this.getInfo().packages.values()].sort((a, b) => a.id - b.id);
  }

  /** A shop that is not set up sells nothing. */
  getShopConfig(shopType: number) {
    return this.getInfo().shops.get(shopType) ?? new GDShopConfig();
  }

  // ---- Activities, by their configuration key

  getActivityBlackMallGoodsConfig(key: string, id: number) {
    return this.getInfo().activityBlackMall.get(key)?.goods.get(id) ?? null;
  }

  getActivityBlackMallRefreshPrice(key: string): CostIdNumData | null {
    const [price] = this.getInfo().activityBlackMall.get(key)?.refreshPrice ?? [];
    return price ? { costId: price[0], costNum: price[1] } : null;
  }

  getActivityTimeLimitedTaskItemConfig(key: string, id: number) {
    return this.getInfo().activityTimeLimitedTask.get(key)?.tasks.get(id) ?? null;
  }

  getActivityTimeLimitedShopId(key: string) {
    return this.getInfo().activityTimeLimitedShop.get(key)?.shopId ?? 0;
  }

  /** By day. */
  getActivitySignInList(key: string): GDActivitySignInDayConfig[] {
    const days = this.getInfo().activitySignIn.get(key)?.days ?? new Map<number, GDActivitySignInDayConfig>();
    return [...days].sort(([a], [b]) => a - b).map(([, day]) => day);
  }

  /** The prizes of a wheel, or those that a dig board shows. */
  getActivityWheelsList(key: string, type: EMActivityType = EMActivityType.Wheel): GDActivityWheelItemConfig[] {
    if (type === EMActivityType.Wheel) return [...(this.getActivityWheelsMap(key)?.items.values() ?? [])];
    const dig = type === EMActivityType.Dig && this.getInfo().activityDig.get(key);
    if (!dig) return [];
    return [...dig.previewRewardIds.values()].flatMap((id) => dig.items.get(id) ?? []);
  }

  getActivityWheelsMap(key: string) {
    return this.getInfo().activityWheels.get(key);
  }

  // ---- For the console: does the download say the same as the server?

  compareWithPlayer() {
    return this.compareConfig(this.downloaded.value, this.fromPlayer());
  }

  /** Logs where `b` differs from `a`. Translations, and what only `b` has, don't count. */
  compareConfig(a: unknown, b: unknown, prefix = ''): boolean {
    if (prefix.endsWith('_c')) return true;
    if (kindOf(a) !== kindOf(b)) {
      console.warn(`type not match: ${prefix}`);
      return false;
    }
    if (kindOf(a) === 'object') {
      const others = new Map(entriesOf(b));
      const results = entriesOf(a).map(([key, value]) =>
        this.compareConfig(value, others.get(key), `${prefix}.${key}`),
      );
      return results.every(Boolean);
    }
    if (a !== b) console.warn(`value not match: ${prefix}`);
    return a === b;
  }
}

const kindOf = (value: unknown) => (value === null ? 'undefined' : typeof value);
const entriesOf = (value: unknown): [unknown, unknown][] =>
  value instanceof Map ? [...value] : Object.entries(value as object);

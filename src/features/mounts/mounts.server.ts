import {
  addressOf,
  make,
  on,
  onLogin,
  onNewDay,
  onNewPlayer,
  type Player,
  refuse,
  serve,
  type Timer,
  veteran,
  word,
} from '../../../server';
import type { Row } from '../../app/data';
import { MathUtil } from '../../app/MathUtil';
import {
  EMEquipSlot,
  EMSearchMountsCostType,
  GDEquipProperty,
  type GDItem,
  GDMonthCardsInfo,
  GDMountsInfo,
  GDMountsItemInfo,
  GDMountsSearchResult,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerEquips,
} from '../../generated/records';
import { EMItemType, EMPropertyType, EMValueItemId } from '../../items/enums';
import { addItem, give, itemOf, itemsOf, pay, removeItem, wear } from '../../items/items.server';
import { updateProperties } from '../../net/player.server';
import { EMAideSkillId } from '../helpers/EMAideSkillId';
import { helpersAdd } from '../helpers/posts.server';
import { EMMountExplorePositionType } from './EMMountExplorePositionType';
import { WILD_MOUNTS } from './kinds';
import {
  attributesAt,
  cellPrice,
  EXPLORE_TIME,
  FIRST_CELLS,
  grainOf,
  isSpecial,
  MOST_CELLS,
  PITY,
  reinsBack,
  reinsFor,
  SEARCHES,
} from './mountRules';

declare global {
  interface PlayerStart {
    /** What his stable begins with. */
    mounts?: {
      /** Mounts with their levels; he rides the first one. */
      owned?: [templateId: number, level: number][];
      /** What the shop offers. */
      offers?: number[];
      /** Searches that count towards a red mount. */
      pity?: number;
      /** For so many seconds all his mounts have explored, as far as there is room. */
      exploredFor?: number;
    };
  }
}

const FREE_SEARCH_PAUSE = 8 * 3_600_000;
const OFFERS = 3;
/** The first search is done already. */
const FIRST_OFFERS = [21_700_021, 21_700_032, 21_700_041];
/** The qualities whose chances the settings list. */
const QUALITIES = [7, 5, 4, 3, 2];
const BEST = QUALITIES[0];
/** Those whom nobody plays get better mounts with their levels. */
const COMMON = [...QUALITIES].reverse();
const LEVELS_PER_QUALITY = 13;

/** Until the one who explores with the month card comes home. */
class CardEnd {
  timer?: Timer;
}

export default [
  onNewPlayer((player, { mounts = {} }) => {
    const info = player.get(GDMountsInfo);
    player.get(GDPlayer).mounts = addressOf(info);
    Object.assign(info, { reins: 50, grain: 200, slotCount: FIRST_CELLS, pityQ7: mounts.pity ?? 0 });
    offer(info, mounts.offers ?? FIRST_OFFERS);
  }),

  veteran({
    mounts: {
      owned: [
        [21_700_072, 20],
        [21_700_071, 6],
        [21_700_051, 12],
        [21_700_041, 4],
        [21_700_022, 1],
      ],
      exploredFor: 5 * 3600,
    },
    items: { reins: 2000, grain: 20_000, mountCombineTicket: 60 },
  }),

  on('begun', (player, { mounts = {} }) => {
    const { config } = player.server;
    const owned = mounts.owned ?? (player.account ? [] : [usualMount(player)]);
    const info = player.get(GDMountsInfo);
    owned.forEach(([templateId, level], index) => {
      const mount = addItem(player, templateId);
      setLevel(mount, config.getMountsConfigById(templateId)!, level);
      if (mounts.exploredFor && index < 3) info.exploringMounts.set(index + 1, mount.id);
    });
    if (owned.length > 0) updateProperties(player);
    settle(player);
    info.lastUpdateExploreRewardAt -= 1000 * (mounts.exploredFor ?? 0);
  }),

  onLogin(settle),
  on('posts', settle),

  onNewDay((player) => {
    Object.assign(player.get(GDMountsInfo), { goldSearchLimit: SEARCHES, diamondSearchLimit: SEARCHES });
  }),

  /** Mounts can be won anywhere. The first one is ridden at once. */
  on('newItem', (player, item, row) => {
    const mount = player.server.config.getMountsConfigById(row.id);
    if (!isMount(row) || !mount) return;
    setLevel(item, mount, 1);
    if (!player.get(GDPlayerEquips).equips.has(EMEquipSlot.Mounts)) wear(player, item);
  }),

  on('properties', (player, add) => {
    for (const { type, value } of riddenProperties(player)) if (isSpecial(type)) add(type, value);
  }),

  on('propertyShares', (player, add) => {
    for (const { type, value } of riddenProperties(player)) if (!isSpecial(type)) add(RAISES[type], value);
  }),

  serve(GDMountsInfo, {
    // ---- The shop

    SearchMounts(player, { costType }, _response, info) {
      const { clock, config } = player.server;
      const { mountRefreshCostGold, mountRefreshCostDiamond } = config.SettingConfig;
      const isGold = costType === EMSearchMountsCostType.Gold;
      const limit = isGold ? 'goldSearchLimit' : 'diamondSearchLimit';
      if (!player.get(GDPlayerEquips).equips.has(EMEquipSlot.Mounts)) refuse('NOT_READY');
      if (info[limit] < 1) refuse('TIMES_USED_UP');
      const isFree = isGold && info.nextFreeGoldSearchAt <= clock.now();
      if (isFree) info.nextFreeGoldSearchAt = clock.now() + FREE_SEARCH_PAUSE;
      else if (isGold) pay(player, [[EMValueItemId.Gold, mountRefreshCostGold]]);
      else pay(player, [[EMValueItemId.Diamond, mountRefreshCostDiamond]]);
      info[limit]--;
      search(player, isGold);
    },

    BuyMounts(player, { index }, _response, info) {
      const offered = [...info.searchResults.values()].find((one) => one.index === index);
      if (!offered || offered.bought) return refuse('UNKNOWN_ENTITY');
      if (mountsOf(player).length >= info.slotCount) refuse('MOUNT_NO_CELL');
      pay(player, [[EMValueItemId.Reins, reinsFor(rowOf(player, offered.templateId))]]);
      offered.bought = true;
      give(player, [[offered.templateId, 1]]);
    },

    // ---- One mount

    UpgradeMounts(player, { mountsId }) {
      const mount = named(player, mountsId);
      const row = rowOf(player, mount.templateId);
      const { level } = mount.mountsInfo!;
      if (level >= row.maxLevel) refuse('MOUNT_MAX_LEVEL');
      pay(player, [[row.levelUpCostType, row.levelUpCostValue[Math.floor(level / 5)]]]);
      setLevel(mount, row, level + 1);
      updateProperties(player);
    },

    ReleaseMounts(player, { mountsId }, response, info) {
      const mount = named(player, mountsId);
      if (isRidden(player, mount)) refuse('MOUNT_RIDDEN');
      settle(player);
      bringHome(info, mount);
      removeItem(player, mount);
      settle(player);
      response.awards = give(player, [[EMValueItemId.Reins, reinsBack(rowOf(player, mount.templateId))]]);
    },

    Combine(player, { mountsIdMain, mountsIdVice, idxMain, idxVice }, _response, info) {
      const setting = player.server.config.SettingConfig;
      const [main, vice] = [named(player, mountsIdMain), named(player, mountsIdVice)];
      const isGood = (mount: GDItem, quality: number, level: number) =>
        rowOf(player, mount.templateId).quality >= quality && mount.mountsInfo!.level >= level;
      const isMain = isGood(main, setting.mountFussHostQuality, setting.mountFuseHostLevel);
      const isVice = isGood(vice, setting.mountFuseGuestQuality, setting.mountFuseGuestLevel);
      if (main === vice || !isMain || !isVice) refuse('NOT_READY');
      if (isRidden(player, vice)) refuse('MOUNT_RIDDEN');
      if ([...info.exploringMounts.values()].includes(vice.id)) refuse('MOUNT_EXPLORING');
      const old = main.mountsInfo!.mountsProperties.get(idxMain);
      const gift = vice.mountsInfo!.mountsProperties.get(idxVice);
      if (!old || !gift || !isSpecial(old.type) || !isSpecial(gift.type)) return refuse('NOT_READY');
      pay(player, [[setting.mountFuseCostType, setting.mountFuseCostCount]]);
      main.mountsInfo!.mountsProperties.set(idxMain, make(GDEquipProperty, { type: gift.type, value: gift.value }));
      removeItem(player, vice);
      updateProperties(player);
    },

    BuyMountsSlot(player, _request, _response, info) {
      if (info.slotCount >= MOST_CELLS) refuse('NOT_READY');
      pay(player, [[EMValueItemId.Diamond, cellPrice(info.slotCount)]]);
      info.slotCount++;
    },

    // ---- Exploring

    UpdateExploreMounts(player, { index, mountsId }, _response, info) {
      settle(player);
      if (mountsId) {
        const mount = named(player, mountsId);
        if (!isOpen(player, index)) refuse('NOT_UNLOCKED');
        bringHome(info, mount);
        info.exploringMounts.set(index, mount.id);
      } else info.exploringMounts.delete(index);
      settle(player);
    },

    GetMountsExploreReward(player, _request, response, info) {
      settle(player);
      const found = info.pendingExploreReward.get(EMValueItemId.Grain) ?? 0;
      if (found < 1) refuse('NOT_READY');
      info.pendingExploreReward.clear();
      response.awards = give(player, [[EMValueItemId.Grain, found]]);
    },
  }),

  word('graze', 'lets all mounts have explored for eight hours', (server) => {
    for (const player of server.players) player.get(GDMountsInfo).lastUpdateExploreRewardAt -= 1000 * EXPLORE_TIME;
    return 'Their bags are full.';
  }),
];

/** What the attributes that every mount has raise by a part. */
const RAISES: Record<number, EMPropertyType> = {
  [EMPropertyType.MountHp]: EMPropertyType.Hp,
  [EMPropertyType.MountAtk]: EMPropertyType.Atk,
  [EMPropertyType.MountDef]: EMPropertyType.Def,
};

function riddenProperties(player: Player) {
  const mount = itemOf(player, player.get(GDPlayerEquips).equips.get(EMEquipSlot.Mounts) ?? '');
  return mount?.mountsInfo?.mountsProperties.values() ?? [];
}

const isMount = ({ type, subtype }: Row<'Item'>) => type === EMItemType.Equip && subtype === EMEquipSlot.Mounts;

function rowOf(player: Player, templateId: number) {
  return player.server.config.getMountsConfigById(templateId)!;
}

function mountsOf(player: Player) {
  return itemsOf(player).filter(({ mountsInfo }) => mountsInfo);
}

/** The player's mount with this item id. */
function named(player: Player, itemId: string): GDItem {
  const mount = itemOf(player, itemId);
  return mount?.mountsInfo ? mount : refuse('UNKNOWN_ENTITY');
}

function isRidden(player: Player, mount: GDItem) {
  return player.get(GDPlayerEquips).equips.get(EMEquipSlot.Mounts) === mount.id;
}

function setLevel(mount: GDItem, row: Row<'Mounts'>, level: number) {
  const properties = attributesAt(row, level).map(([type, value]) => make(GDEquipProperty, { type, value }));
  mount.mountsInfo = make(GDMountsItemInfo, { level, mountsProperties: new Map(properties.entries()) });
}

function usualMount(player: Player): [templateId: number, level: number] {
  const { level } = player.get(GDPlayerBaseInfo);
  const quality = COMMON[Math.min(Math.floor(level / LEVELS_PER_QUALITY), COMMON.length - 1)];
  const kinds = WILD_MOUNTS.filter((kind) => kind.quality === quality);
  return [kinds[player.uid % kinds.length].id, 1 + (player.uid % 10)];
}

// ---- Searching

function search(player: Player, isGold: boolean) {
  const { config, random } = player.server;
  const { mountRefreshWeightShowGold, mountRefreshWeightShowDiamond } = config.SettingConfig;
  const chances = isGold ? mountRefreshWeightShowGold : mountRefreshWeightShowDiamond;
  const info = player.get(GDMountsInfo);
  info.pityQ7++;
  const isCertain = info.pityQ7 >= PITY;
  if (isCertain) info.pityQ7 = 0;
  const found = Array.from({ length: OFFERS }, (_, place) => {
    const quality =
      isCertain && place === 0 ? BEST : random.weighted(QUALITIES, (one) => chances[QUALITIES.indexOf(one)]);
    return random.pick(WILD_MOUNTS.filter((kind) => kind.quality === quality)).id;
  });
  offer(info, found);
}

function offer(info: GDMountsInfo, templateIds: readonly number[]) {
  const offers = templateIds.map((templateId, place) => make(GDMountsSearchResult, { index: place + 1, templateId }));
  info.searchResults = new Map(offers.entries());
}

// ---- Exploring

function isOpen(player: Player, position: number) {
  const { pos1_default, pos3_default, pos4_mouthCardAdd, pos5_helperBuShuSkillAdd } = EMMountExplorePositionType;
  if (position === pos5_helperBuShuSkillAdd) return helpersAdd(player, EMAideSkillId.AddMountGrid) > 0;
  if (position === pos4_mouthCardAdd) return player.get(GDMonthCardsInfo).monthCardEndAt > player.server.clock.now();
  return position >= pos1_default && position <= pos3_default;
}

function bringHome({ exploringMounts }: GDMountsInfo, mount: GDItem) {
  for (const [position, id] of exploringMounts) if (id === mount.id) exploringMounts.delete(position);
}

/** Books what the mounts have found until now. Called before and after each change of who explores. */
function settle(player: Player) {
  const info = player.get(GDMountsInfo);
  const now = player.server.clock.now();
  const speed = info.exploreSpeed.get(EMValueItemId.Grain) ?? 0;
  const pending = info.pendingExploreReward.get(EMValueItemId.Grain) ?? 0;
  const found = pending + ((now - info.lastUpdateExploreRewardAt) / 1000) * speed;
  const most = Math.max(pending, EXPLORE_TIME * speed);
  if (speed > 0) info.pendingExploreReward.set(EMValueItemId.Grain, Math.floor(Math.min(found, most)));
  info.lastUpdateExploreRewardAt = now;

  for (const position of [...info.exploringMounts.keys()]) {
    if (!isOpen(player, position)) info.exploringMounts.delete(position);
  }
  const speeds = [...info.exploringMounts.values()].map((id) => grainOf(rowOf(player, itemOf(player, id)!.templateId)));
  const more = helpersAdd(player, EMAideSkillId.AddMountLiangCaoXiaoLv);
  const total = MathUtil.withoutNoise((1 + more) * speeds.reduce((sum, one) => sum + one, 0));
  if (total > 0) info.exploreSpeed.set(EMValueItemId.Grain, total);
  else info.exploreSpeed.clear();
  awaitCardEnd(player);
}

/** What the fourth mount finds ends with the card, not with the player's next visit. */
function awaitCardEnd(player: Player) {
  const { clock } = player.server;
  const end = player.get(CardEnd);
  clock.cancel(end.timer);
  if (!player.get(GDMountsInfo).exploringMounts.has(EMMountExplorePositionType.pos4_mouthCardAdd)) return;
  end.timer = clock.at(player.get(GDMonthCardsInfo).monthCardEndAt, () => settle(player));
}

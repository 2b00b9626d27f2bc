import { make, on, onNewDay, onNewPlayer, type Player, refuse, serve } from '../../../server';
import type { Timer } from '../../../server/Clock';
import {
  EMBounsType,
  type EMEquipSlot,
  GDAward,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerEquips,
  GDPlayerItems,
  GDUserInfo,
} from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { addItem, give, held, pay, payBonus, shorten } from '../../items/items.server';
import { GEAR_SLOTS, gearId } from '../equipment/gear';
import { EMAideSkillId } from '../helpers/EMAideSkillId';
import { helpersAdd } from '../helpers/posts.server';

declare global {
  interface PlayerEvents {
    openBox: [count: number];
    boxLevelUp: [level: number];
    /** A fellow guild member has shortened the level-up of his box. */
    helpedWithBox: [];
  }
}

const MINUTE = 60_000;

/** How often an opened box holds one of these as well: seldom, because each is celebrated. */
const EXTRAS: [item: Value, chance: number][] = [
  [Value.Ticket, 0.015],
  [Value.BoostTicket, 0.01],
];
/** How often a piece fits a slot that is still empty, as long as there is one. */
const FILLS_GAP = 0.85;

const FIRST_STONES = 5;
const GROUP = { buyBoxPrice: 60, buyBoxGotCount: 20 };
const GROUPS_A_DAY = 5;
const AD_BOXES = 10;
const AD_BOXES_A_DAY = 5;
const AD_PAUSE = 10 * MINUTE;

/** Seconds that a video takes off a level-up. */
const BONUS_CUT = 1800;
export const MOST_HELPERS = 5;

/** Gold a minute, and for how many minutes it gathers. */
const OFFLINE_GOLD = 2;
const OFFLINE_MINUTES = 12 * 60;
const DOUBLE_TIME = 4 * 60 * MINUTE;

/** The level-up that is under way. */
class BoxUpgrade {
  timer?: Timer;
  helpers = new Set<Player>();
}

/** The gold that comes in while the player is away. */
class OfflineGold {
  since: number;
  doubleUntil = 0;

  constructor({ server }: Player) {
    this.since = server.clock.now();
  }
}

export default [
  onNewPlayer((player, { counters }) => {
    Object.assign(player.get(GDPlayerBaseInfo), GROUP, { boxLevelStone: FIRST_STONES }, counters);
    player.get(OfflineGold);
  }),

  on('levelUp', (player) => {
    player.get(GDPlayerBaseInfo).boxLevelStone++;
  }),

  onNewDay((player) => {
    Object.assign(player.get(GDPlayerBaseInfo), { buyBoxGroupLimit: GROUPS_A_DAY, adBuyBoxTimes: 0 });
  }),

  serve(GDPlayer, {
    OpenBox(player, { multi }, response) {
      const { config, random } = player.server;
      const info = player.get(GDPlayerBaseInfo);
      const { entrustDoubleSpeedBoxLevel, entrustTripleSpeedBoxLevel } = config.SettingConfig;
      const needed = [0, entrustDoubleSpeedBoxLevel, entrustTripleSpeedBoxLevel][multi - 1] ?? refuse('NOT_READY');
      if (info.boxLevel < needed) refuse('LEVEL_NOT_ENOUGH');
      if (player.get(GDPlayerItems).tempEquipId) refuse('EQUIP_PENDING');
      pay(player, [[Value.Box, multi]]);
      info.totalOpenBox += multi;

      const chances = [...config.getChestConfigById(info.boxLevel)!.weightShow.entries()];
      const drawn = Array.from({ length: multi }, () => random.weighted(chances, ([, chance]) => chance)[0] + 1);
      const piece = addItem(player, gearId(drawSlot(player), Math.max(...drawn)));
      piece.equipInfo!.openBoxMulti = multi;
      const extras = EXTRAS.filter(([item, chance]) => random.chance(chance * multi) && !isFull(player, item));
      response.awards = give(
        player,
        extras.map(([item]) => [item, 1]),
      );
      response.awards.set(extras.length, make(GDAward, { templateId: piece.templateId, count: 1, itemId: piece.id }));
      player.emit('openBox', multi);
    },

    CommitBoxUpgradeOrder(player) {
      const info = player.get(GDPlayerBaseInfo);
      if (info.boxUpgrading) refuse('BOX_UPGRADING');
      const { orderGoldCost, orderStoneCost } = nextLevel(player);
      const gold = orderGoldCost[info.boxUpgradeOrder] ?? refuse('NOT_READY');
      pay(player, [gold > 0 ? [Value.Gold, gold] : [Value.BoxLevelStone, orderStoneCost[info.boxUpgradeOrder]]]);
      info.boxUpgradeOrder++;
    },

    UpgradeBoxLevel(player) {
      const info = player.get(GDPlayerBaseInfo);
      if (info.boxUpgrading) refuse('BOX_UPGRADING');
      const { orderGoldCost, timeCost } = nextLevel(player);
      if (info.boxUpgradeOrder < orderGoldCost.length) refuse('ITEM_NOT_ENOUGH');
      info.boxUpgrading = true;
      player.get(BoxUpgrade).helpers.clear();
      finishAt(player, player.server.clock.now() + 1000 * timeCost);
    },

    ReduceBoxUpgradeTime(player, request) {
      const info = player.get(GDPlayerBaseInfo);
      if (!info.boxUpgrading) refuse('BOX_NOT_UPGRADING');
      finishAt(player, shorten(player, info.boxUpgradeFinishAt, request, BONUS_CUT));
      if (request.bonusType === EMBounsType.Video) info.lastReduceBoxUpgradeTimeByAd = player.server.clock.now();
    },

    HelpBoxUpgrade(player, { targetPlayerId }) {
      const target = player.server.playerOf(targetPlayerId);
      const guild = player.get(GDUserInfo).guildInfo;
      if (!target || target === player || !guild || target.get(GDUserInfo).guildInfo !== guild) refuse('NOT_READY');
      if (!target.get(GDPlayerBaseInfo).boxUpgrading) refuse('BOX_NOT_UPGRADING');
      const { helpers } = target.get(BoxUpgrade);
      if (helpers.has(player) || helpers.size >= MOST_HELPERS) refuse('TIMES_USED_UP');
      helpers.add(player);
      target.emit('helpedWithBox');
      const { boxUpgradeFinishAt } = target.get(GDPlayerBaseInfo);
      const { clock, config } = player.server;
      const saved = config.SettingConfig.guildBoxHelpReduceTime * 1000;
      finishAt(target, Math.max(clock.now(), boxUpgradeFinishAt - saved));
    },

    BuyBoxGroup(player) {
      const info = player.get(GDPlayerBaseInfo);
      if (info.buyBoxGroupLimit < 1) refuse('TIMES_USED_UP');
      pay(player, [[Value.Diamond, info.buyBoxPrice]]);
      info.buyBoxGroupLimit--;
      give(player, [[Value.Box, info.buyBoxGotCount]]);
    },

    AdBuyBox(player, { bonusType }) {
      const info = player.get(GDPlayerBaseInfo);
      const now = player.server.clock.now();
      if (bonusType !== EMBounsType.Video) refuse('NOT_READY');
      if (info.adBuyBoxTimes >= AD_BOXES_A_DAY) refuse('TIMES_USED_UP');
      if (info.nextCanAdBuyBoxAt > now) refuse('TOO_OFTEN');
      info.adBuyBoxTimes++;
      info.nextCanAdBuyBoxAt = now + AD_PAUSE;
      give(player, [[Value.Box, AD_BOXES]]);
    },

    GetOfflineGold(player) {
      const { clock } = player.server;
      const offline = player.get(OfflineGold);
      const until = Math.min(clock.now(), offline.since + OFFLINE_MINUTES * MINUTE);
      const doubled = Math.min(until, offline.doubleUntil) - Math.max(offline.since, offline.doubleUntil - DOUBLE_TIME);
      const gold = Math.floor((OFFLINE_GOLD * (until - offline.since + Math.max(0, doubled))) / MINUTE);
      if (gold < 1) refuse('NOT_READY');
      offline.since = clock.now();
      give(player, [[Value.Gold, gold]]);
    },

    DoubleOfflineGold(player, { bonusType }) {
      const { clock } = player.server;
      const offline = player.get(OfflineGold);
      if (offline.doubleUntil > clock.now()) refuse('TOO_OFTEN');
      payBonus(player, bonusType);
      offline.doubleUntil = clock.now() + DOUBLE_TIME;
    },
  }),
];

/** Who has helped with the level-up that is under way. */
export function boxHelpers(player: Player): ReadonlySet<Player> {
  return player.get(BoxUpgrade).helpers;
}

function drawSlot(player: Player): EMEquipSlot {
  const { random } = player.server;
  const { equips } = player.get(GDPlayerEquips);
  const empty = GEAR_SLOTS.filter((slot) => !equips.has(slot));
  return random.pick(empty.length > 0 && random.chance(FILLS_GAP) ? empty : GEAR_SLOTS);
}

function isFull(player: Player, item: Value) {
  if (item !== Value.Ticket) return false;
  const { initRivalTicket } = player.server.config.SettingConfig;
  return held(player, item) >= initRivalTicket + helpersAdd(player, EMAideSkillId.FightItemLimitCount);
}

/** What the next level of the box takes. */
function nextLevel(player: Player) {
  const { ChestConfigList } = player.server.config;
  const { boxLevel } = player.get(GDPlayerBaseInfo);
  if (boxLevel >= ChestConfigList.length) refuse('NOT_READY');
  return ChestConfigList[boxLevel - 1];
}

function finishAt(player: Player, time: number) {
  const { clock } = player.server;
  const upgrade = player.get(BoxUpgrade);
  clock.cancel(upgrade.timer);
  player.get(GDPlayerBaseInfo).boxUpgradeFinishAt = time;
  upgrade.timer = clock.at(time, () => levelUp(player));
}

function levelUp(player: Player) {
  const info = player.get(GDPlayerBaseInfo);
  info.boxLevel++;
  info.boxUpgradeOrder = 0;
  info.boxUpgrading = false;
  info.boxUpgradeFinishAt = 0;
  player.emit('boxLevelUp', info.boxLevel);
}

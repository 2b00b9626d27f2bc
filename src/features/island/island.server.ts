import {
  addressOf,
  make,
  on,
  onNewDay,
  onNewPlayer,
  type Player,
  refuse,
  type Server,
  serve,
  veteran,
  word,
} from '../../../server';
import type { Row } from '../../app/data';
import {
  EMActFishResultHandle,
  EMFishType,
  EMTaskType,
  GDFishActBaseData,
  GDFishActBoxData,
  GDFishActivity,
  GDFishActLockProperties,
  GDFishActResult,
  GDFishActTask,
  GDFishData,
  GDFishGroup,
  GDFishGroupMember,
  GDPlayer,
  GDPlayerFishAct,
  GDUserInfo,
} from '../../generated/records';
import { EMPropertyType as Type, EMValueItemId as Value } from '../../items/enums';
import { give, held, listed, pay } from '../../items/items.server';
import { others } from '../../net/player.server';
import type { WishedCatch } from '../fishing/drawCatch';
import { equipPropertiesOf } from '../fishing/fishing.server';
import { amountOf, fishPower, makeProperty, type Properties } from '../fishing/fishRules';
import { allProperties, baitPerCast, deliveryAwards, hasSailor, plainSums, tankProperties } from './islandRules';

declare global {
  /** What a player has on the island at the start. */
  interface IslandStart {
    /** Entries that he has used up today. */
    joins?: number;
    /** Fish in the aquarium, and its level. */
    kept?: number[];
    level?: number;
    /** What bites next. */
    catches?: WishedCatch[];
  }
  interface PlayerStart {
    island?: IslandStart;
  }
}

const SECOND = 1000;
const DAY = 86_400_000;
/** From the start of the fishing to its end. */
const MATCH = 180 * SECOND;
const MEMBERS = 6;
/** Until a full group begins. */
const READY = 3 * SECOND;
/** From the cast to the bite. */
const WAIT = { least: 3 * SECOND, most: 7 * SECOND };
const BREAK = 0.25;
/** By quality, from white on. */
const ODDS = [50, 30, 16, 6, 2];
/** Attributes that let more fish of a type bite. */
const SAILORS: Record<number, Type> = {
  [EMFishType.Small]: Type.SmallSeaman,
  [EMFishType.Middle]: Type.MiddleSeaman,
  [EMFishType.Big]: Type.BigSeaman,
  [EMFishType.Organism]: Type.BiologySeaman,
  [EMFishType.Rubbish]: Type.RubbishSeaman,
};
const MUTATION = 0.2;

/** Catches that are settled in advance. */
class NextIslandCatches {
  wished: WishedCatch[] = [];
}

/** Groups by their id, also those that have ended. */
class IslandGroups {
  readonly all = new Map<string, GDFishGroup>();
}

export default [
  onNewPlayer((player) => {
    const { config, world } = player.server;
    const island = player.get(GDPlayerFishAct);
    const base = player.get(GDFishActBaseData);
    base.actSceneInUse = 1;
    base.actBaitInUse = config.FishActBaseConfig.fishActBaitInitId;
    const box = player.get(GDFishActBoxData);
    box.actFishBoxLevel = 1;
    Object.assign(island, {
      fishActBase: addressOf(base),
      fishActBox: addressOf(box),
      fishActLockProperties: addressOf(player.get(GDFishActLockProperties)),
      fishActivityGlobal: addressOf(period(player.server)),
    });
    for (const { id, taskType, needValue, stepCounts, stepAwards } of config.FishTaskConfigList) {
      if (stepCounts.length === 0) continue;
      const task = world.create(GDFishActTask, { taskId: id, taskType });
      if (needValue) task.taskArgs.set(1, needValue);
      task.taskCounts = new Map(stepCounts.entries());
      task.stepAwards = new Map(stepAwards.entries());
      island.fishActTasks.set(id, addressOf(task));
    }
    player.get(GDPlayer).playerFishAct = addressOf(island);
  }),

  on('begun', (player, { island = {} }) => {
    const { joins = 0, kept = [], level = 1, catches = [] } = island;
    const base = player.get(GDFishActBaseData);
    base.fishActStartTime = period(player.server).actStartAt;
    base.fishActJoinCount = joins;
    const box = player.get(GDFishActBoxData);
    box.actFishBoxLevel = level;
    for (const id of kept) put(box.showFishes, player.server.config.getFishActConfigById(id)!);
    player.get(NextIslandCatches).wished = [...catches];
  }),

  veteran({ island: { level: 3, kept: [80100001, 80200005] }, items: { islandShopCoin: 300 } }),

  onNewDay((player) => {
    period(player.server);
  }),

  serve(GDPlayerFishAct, {
    FishGroupInfo(player, { groupId }, response) {
      const group = player.server.get(IslandGroups).all.get(groupId) ?? refuse('ISLAND_NO_GROUP');
      response.groupInfo = addressOf(group);
    },

    ActJoinFishGroup: join,

    ActFishStart(player) {
      const { clock, config, random } = player.server;
      const base = player.get(GDFishActBaseData);
      const now = clock.now();
      fishingGroup(player);
      if (base.actFishingStartTime > 0 && base.actFishingEndTime > now) refuse('FISH_RUNNING');
      if (base.actFishingResult?.fishData?.id) refuse('FISH_WAITS');
      if (!base.actBaitInUse) refuse('NOT_READY');
      if (base.actBaitInUse !== config.FishActBaseConfig.fishActBaitInitId) {
        pay(player, [[base.actBaitInUse, baitPerCast(config, tankOf(player))]]);
      }
      const properties = propertiesOf(player);
      const wait = WAIT.least + random.next() * (WAIT.most - WAIT.least);
      base.actFishingStartTime = now;
      base.actFishingEndTime = now + Math.round(wait / (1 + Math.max(0, amountOf(properties, Type.FishingSpeed))));
      base.actFishingResult = draw(player, properties);
    },

    ActFishEnd(player) {
      const base = player.get(GDFishActBaseData);
      if (base.actFishingStartTime === 0) return;
      if (base.actFishingEndTime > player.server.clock.now()) refuse('FISH_RUNNING');
      base.actFishingStartTime = 0;
    },

    ActFishResultHandle(player, { handle }, response) {
      const { config } = player.server;
      const base = player.get(GDFishActBaseData);
      if (base.actFishingStartTime > 0) refuse('FISH_RUNNING');
      const fish = base.actFishingResult?.fishData;
      if (!fish?.id) refuse('FISH_NO_CATCH');
      const group = fishingGroup(player);
      if (handle === EMActFishResultHandle.FishBox) {
        keep(player, fish);
      } else {
        const awards = deliveryAwards(config, fish.templateId, fish.length, propertiesOf(player));
        response.awards = give(
          player,
          awards.map(({ itemId, price }) => [itemId, Math.floor(price)]),
        );
        const points = Math.floor(awards.find(({ itemId }) => itemId === Value.FishGroupScore)?.price ?? 0);
        score(player, group, points);
        base.fishGroupScore += points;
        const { quality } = config.getFishActConfigById(fish.templateId)!;
        progress(player, EMTaskType.FishActCount, 1);
        progress(player, EMTaskType.FishActQualityCount, 1, quality);
        progress(player, EMTaskType.FishActScore, points);
      }
      base.actFishingResult = null;
    },

    ActFishBaitChoose(player, { templateId }) {
      const { config } = player.server;
      const bait = config.getFishBaitConfigById(templateId) ?? refuse('UNKNOWN_ENTITY');
      if (bait.isActBan) refuse('ISLAND_BAIT_BANNED');
      if (templateId !== config.FishActBaseConfig.fishActBaitInitId && held(player, templateId) < 1) {
        refuse('ITEM_NOT_ENOUGH');
      }
      player.get(GDFishActBaseData).actBaitInUse = templateId;
    },

    ActFishUpgradeFishBoxLevel(player) {
      const { config } = player.server;
      const box = player.get(GDFishActBoxData);
      if (!config.getFishActBoxConfigById(box.actFishBoxLevel + 1)) refuse('NOT_READY');
      pay(player, [[Value.FishGroupScore, config.getFishActBoxConfigById(box.actFishBoxLevel)!.scoreCost]]);
      box.actFishBoxLevel++;
    },

    ActFishBoxSell(player, { fishId }, response) {
      const { showFishes } = player.get(GDFishActBoxData);
      const fish = showFishes.get(fishId) ?? refuse('UNKNOWN_ENTITY');
      showFishes.delete(fishId);
      const awards = deliveryAwards(player.server.config, fish.templateId, fish.length, null);
      response.awards = give(
        player,
        awards.map(({ itemId, price }) => [itemId, price]),
      );
    },

    ActFishGroupEndRewards(player, { groupId }, response) {
      const { clock, config } = player.server;
      const base = player.get(GDFishActBaseData);
      const group = groupOf(player) ?? refuse('ISLAND_NO_GROUP');
      if (groupId !== base.fishGroupId || group.endAt > clock.now()) refuse('NOT_READY');
      if (base.fishGroupAwardGot === groupId) refuse('ALREADY_RECEIVED');
      const place = ranking(player.server, group).indexOf(memberOf(player, group)!) + 1;
      const { reward, rewardCount } = config.FishActRewardConfigList[place - 1];
      base.fishGroupAwardGot = groupId;
      response.selfRank = place;
      response.awards = give(player, listed(reward, rewardCount));
    },

    ActFishGroupOtherInfo(player, { playerId }, response) {
      const group = groupOf(player);
      const other = player.server.playerOf(playerId);
      if (!other || !group?.members.has(playerId)) refuse('UNKNOWN_ENTITY');
      const sums = plainSums(...gearOf(other));
      response.otherInfo = new Map([...sums].map(([type, { value }]) => [type, value]));
    },

    ActFishGetTaskAward(player, { taskId, step }, response) {
      const task =
        player.server.world.at(player.get(GDPlayerFishAct).fishActTasks.get(taskId)) ?? refuse('UNKNOWN_ENTITY');
      const needed = task.taskCounts.get(step - 1) ?? refuse('UNKNOWN_ENTITY');
      if (task.awardStatus.get(step)) refuse('ALREADY_RECEIVED');
      if (task.curCount < needed) refuse('NOT_READY');
      task.awardStatus.set(step, true);
      const numbers = task.stepAwards
        .get(step - 1)!
        .split(',')
        .map(Number);
      response.awards = give(
        player,
        numbers.flatMap((itemId, index) => (index % 2 === 0 ? [[itemId, numbers[index + 1]] as const] : [])),
      );
    },
  }),

  word('island', 'ends all matches on the holiday island', (server) => {
    const now = server.clock.now();
    const running = [...server.get(IslandGroups).all.values()].filter(({ endAt }) => endAt > now);
    for (const group of running) endGroup(server, group, now);
    return `${running.length} ended.`;
  }),
];

// ---- Periods and groups

/** Today's. */
function period(server: Server): GDFishActivity {
  const activity = server.get(GDFishActivity);
  if (activity.actEndAt <= server.clock.now()) {
    activity.actStartAt = server.clock.dayStart();
    activity.actEndAt = activity.actStartAt + DAY;
  }
  return activity;
}

function groupOf(player: Player): GDFishGroup | undefined {
  return player.server.get(IslandGroups).all.get(player.get(GDFishActBaseData).fishGroupId);
}

/** His group, while it fishes. */
function fishingGroup(player: Player): GDFishGroup {
  const group = groupOf(player);
  const now = player.server.clock.now();
  if (!group || now < group.startAt || now >= group.endAt) refuse('ISLAND_NO_GROUP');
  return group;
}

/** Where the player meets five others, who come one after the other. */
function join(player: Player) {
  const { server } = player;
  const { clock, config, random, world } = server;
  const { fishActGroupJoinTime, fishActJoinMax, fishActJoinEndTime } = config.FishActBaseConfig;
  const { actStartAt, actEndAt } = period(server);
  const base = player.get(GDFishActBaseData);
  const now = clock.now();
  if (now < actStartAt || now >= actEndAt) refuse('ISLAND_CLOSED');
  if (actEndAt - now < fishActJoinEndTime * SECOND) refuse('ISLAND_TOO_LATE');
  if (base.fishGroupId && base.fishGroupEnd > now) refuse('ISLAND_RUNNING');
  if (base.fishGroupId !== base.fishGroupAwardGot) refuse('ISLAND_AWARD_WAITS');
  if (base.fishActStartTime !== actStartAt) base.fishActJoinCount = 0;
  if (base.fishActJoinCount >= fishActJoinMax) refuse('TIMES_USED_UP');

  const startAt = now + fishActGroupJoinTime * SECOND;
  const group = world.create(GDFishGroup, {
    createAt: now,
    startAt,
    endAt: startAt + MATCH,
    memberMax: MEMBERS,
    actStartAt,
  });
  group.groupId = group.id;
  group.leaderId = player.id;
  group.groupSceneId = random.pick(config.FishActSceneConfigList).id;
  server.get(IslandGroups).all.set(group.id, group);
  Object.assign(base, {
    fishActStartTime: actStartAt,
    fishActJoinCount: base.fishActJoinCount + 1,
    fishGroupId: group.id,
    fishGroupScore: 0,
    actSceneInUse: group.groupSceneId,
    actFishingStartTime: 0,
    actFishingEndTime: 0,
    actFishingResult: null,
  });
  noteTimes(player, group);
  enter(player, group);
  for (const [index, rival] of others(player, MEMBERS - 1).entries()) {
    clock.after((index + 1) * 1.8 * SECOND, () => {
      if (group.endAt <= clock.now()) return;
      stock(rival);
      enter(rival, group);
      compete(rival, group);
      if (group.members.size < MEMBERS) return;
      group.startAt = clock.now() + READY;
      group.endAt = group.startAt + MATCH;
      noteTimes(player, group);
    });
  }
}

function enter(player: Player, group: GDFishGroup) {
  const { uid } = player.get(GDPlayer);
  const userInfo = addressOf(player.get(GDUserInfo));
  const member = player.server.world.create(GDFishGroupMember, { playerUId: uid, userInfo });
  member.id = player.id;
  const tackle = equipPropertiesOf(player);
  player.get(GDFishActLockProperties).properties = new Map([...tackle].map(([type, { value }]) => [type, value]));
  group.members.set(player.id, addressOf(member));
}

/** Rivals have kept something, too. */
function stock(rival: Player) {
  const { config, random } = rival.server;
  const { showFishes } = rival.get(GDFishActBoxData);
  while (showFishes.size < 3) put(showFishes, random.pick(config.FishActConfigList));
}

function put(fishes: Map<string, GDFishData>, { id, type, minLen }: Row<'FishAct'>) {
  const fish = make(GDFishData, { id: `kept${fishes.size}`, templateId: id, type, length: minLen });
  fishes.set(fish.id, fish);
}

function noteTimes(player: Player, { startAt, endAt }: GDFishGroup) {
  Object.assign(player.get(GDFishActBaseData), { fishGroupStart: startAt, fishGroupEnd: endAt });
}

/** Hands something over every now and then, as long as the group fishes. */
function compete(rival: Player, group: GDFishGroup) {
  const { clock, random } = rival.server;
  clock.after(random.int(10, 15) * SECOND, () => {
    const now = clock.now();
    if (now >= group.endAt) return;
    if (now >= group.startAt) score(rival, group, random.int(8, 60));
    compete(rival, group);
  });
}

/** Somebody may fish in several groups, as a rival of others. */
const memberOf = (player: Player, { members }: GDFishGroup) => player.server.world.at(members.get(player.id));

function score(player: Player, group: GDFishGroup, points: number) {
  const member = memberOf(player, group);
  if (!member || points === 0) return;
  member.score += points;
  member.scoreUpdateAt = player.server.clock.now();
}

/** The best first. */
function ranking({ world }: Server, { members }: GDFishGroup): GDFishGroupMember[] {
  const all = world.all(members.values());
  return all.sort((a, b) => b.score - a.score || a.scoreUpdateAt - b.scoreUpdateAt || a.playerUId - b.playerUId);
}

function endGroup(server: Server, group: GDFishGroup, now: number) {
  group.endAt = now;
  for (const player of server.players) {
    if (player.get(GDFishActBaseData).fishGroupId === group.id) noteTimes(player, group);
  }
}

// ---- Fishing

const tankOf = (player: Player) =>
  tankProperties(player.server.config, player.get(GDFishActBoxData).showFishes.values());

/** What his attributes come from. */
function gearOf(player: Player): Parameters<typeof plainSums> {
  const locked = player.get(GDFishActLockProperties).properties;
  const tackle: Properties = new Map([...locked].map(([type, value]) => [type, makeProperty(type, value)]));
  const { showFishes } = player.get(GDFishActBoxData);
  return [player.server.config, tackle, showFishes.values(), player.get(GDFishActBaseData).actBaitInUse];
}

const propertiesOf = (player: Player) => allProperties(...gearOf(player));

/** What will hang on the line at the end of this cast. */
function draw(player: Player, properties: Properties): GDFishActResult {
  const { config, random } = player.server;
  const wish = player.get(NextIslandCatches).wished.shift();
  const row = config.getFishActConfigById(wish?.fish ?? 0) ?? pick(player, properties);
  const { id, type, minLen, maxLen } = row;
  const triggerMutation = amountOf(properties, Type.FishMutation) > 0 && random.chance(MUTATION);
  const share = triggerMutation ? 1 : random.next() ** (2 / (1 + amountOf(properties, Type.BigFish)));
  const length = wish?.length ?? Math.fround(Math.round(100 * (minLen + share * (maxLen - minLen))) / 100);
  const power = fishPower(config.getFishConfigById(id)!, length);
  const isTooStrong = type !== EMFishType.Rubbish && power > amountOf(properties, Type.Strength);
  if (wish?.broken || (!wish && isTooStrong && random.chance(BREAK))) {
    return make(GDFishActResult, { triggerBroken: true, fishPower: power });
  }
  const fishData = make(GDFishData, { id: `i${random.int(0, 2 ** 31)}`, templateId: id, type, length });
  return make(GDFishActResult, { fishData, triggerMutation, fishPower: power });
}

function pick({ server: { config, random } }: Player, properties: Properties): Row<'FishAct'> {
  return random.weighted(
    config.FishActConfigList,
    ({ type, quality }) => ODDS[quality - 1] * (1 + amountOf(properties, SAILORS[type])),
  );
}

function keep(player: Player, fish: GDFishData) {
  const { config } = player.server;
  const { actFishBoxLevel, showFishes } = player.get(GDFishActBoxData);
  const room = config.getFishActBoxConfigById(actFishBoxLevel)?.fishTypeLimit[fish.type - 1] ?? 0;
  const kept = [...showFishes.values()];
  const isSailorFish = ({ templateId }: GDFishData) => hasSailor(config.getFishActConfigById(templateId));
  if (kept.filter(({ type }) => type === fish.type).length >= room) refuse('FISH_BOX_FULL');
  if (isSailorFish(fish) && kept.some(isSailorFish)) refuse('ISLAND_SAILORS');
  showFishes.set(fish.id, fish);
}

/** Achievements that count this; `value` is what they may ask for at least. */
function progress(player: Player, type: EMTaskType, count: number, value = 0) {
  for (const task of player.server.world.all(player.get(GDPlayerFishAct).fishActTasks.values())) {
    if (task.taskType === type && value >= (task.taskArgs.get(1) ?? 0)) task.curCount += count;
  }
}

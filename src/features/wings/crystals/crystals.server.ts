import { addressOf, on, onNewPlayer, type Player, refuse, serve, veteran, word } from '../../../../server';
import type { Row } from '../../../app/data';
import { type GDAward, GDPlayer, GDPlayerBaseInfo, GDPlayerEquips, GDWingCrystal } from '../../../generated/records';
import { EMGemItemSubType, EMItemType, EMQuality, EMValueItemId } from '../../../items/enums';
import { give, removeItem } from '../../../items/items.server';
import { updateProperties } from '../../../net/player.server';
import { EMShopType } from '../../shops/EMShopType';
import { CrystalType } from './CrystalType';
import { expAmount, expGiven, expNeeded, QUALITIES, stepsGained } from './growth';
import { HEARTS, heartId, stoneId } from './kinds';

declare global {
  interface PlayerStart {
    wings?: WingsStart;
  }
  /** What his wings begin with. */
  interface WingsStart {
    /** Crystals with their levels, and the sockets that hold them. */
    crystals?: [templateId: number, level?: number, socket?: number][];
  }
}

const FIRST_COINS = 10;
/** A new crystal has as much as so many good levels add to it. */
const FIRST_LEVELS = 5;
/** Of those whom nobody plays; the youngest have no crystals yet. */
const LEVELS_PER_QUALITY = 14;

export default [
  onNewPlayer((player) => {
    player.get(GDPlayerBaseInfo).crystalCoin ||= FIRST_COINS;
  }),

  veteran({
    items: { crystalCoin: 300 },
    counters: { crystalMustQ6: 41 },
    wings: {
      crystals: [
        [stoneId(0, 5), 12, 1],
        [stoneId(1, 4), 6, 2],
        [stoneId(4, 6), 9, 3],
        [heartId(6), 4, 4],
        [stoneId(7, 5), 3, 5],
        [heartId(4), 2],
        [heartId(6)],
        ...QUALITIES.flatMap((quality) => [0, 1, 2, 3, 4, 5].map((kind): [number] => [stoneId(kind, quality)])),
      ],
    },
  }),

  on('begun', (player, { wings }) => {
    const crystals = player.account ? wings?.crystals : usualCrystals(player);
    if (!crystals?.length) return;
    for (const [templateId, level = 0, inlay = 0] of crystals) {
      const crystal = addCrystal(player, templateId);
      raise(player, crystal, level, () => 0.5);
      crystal.inlay = inlay;
    }
    updateProperties(player);
  }),

  /** Crystals lie apart, whatever they come from. */
  on('newItem', (player, item, { id, type, subtype }) => {
    if (type !== EMItemType.Gem || subtype !== EMGemItemSubType.Crystal) return;
    removeItem(player, item);
    addCrystal(player, id);
  }),

  on('properties', (player, add) => {
    for (const { props } of inUse(player)) for (const [attribute, value] of props) add(attribute, value);
  }),

  on('lookedAt', (player, shown) => {
    shown.wingCrystalInfo = new Map(inUse(player).map((crystal, index) => [index, addressOf(crystal)]));
  }),

  on('buy', (player, purchase) => {
    if (purchase.goods.shop === EMShopType.WingCrytalShop) purchase.awards = draw(player, purchase.count);
  }),

  serve(GDPlayer, {
    WingCrystalLock(player, { crystalId, isLock }) {
      named(player, crystalId).lock = isLock;
    },

    WingCrystalInlayUp(player, { pos, crystalId }) {
      const { config } = player.server;
      const crystal = named(player, crystalId);
      const conf = confOf(player, crystal);
      const slot = config.getCrystalSlotConfigById(pos) ?? refuse('UNKNOWN_ENTITY');
      const others = inUse(player);
      if (!isOpen(player, slot)) refuse('NOT_UNLOCKED');
      if (slot.crystalType !== conf.crystalType || others.some((one) => one === crystal || one.inlay === pos)) {
        refuse('NOT_READY');
      }
      if (slot.crystalType === CrystalType.big && others.some((one) => confOf(player, one).uniqueness === conf.id)) {
        refuse('WING_CRYSTAL_TWICE');
      }
      crystal.inlay = pos;
      updateProperties(player);
    },

    WingCrystalInlayDown(player, { pos, crystalId }) {
      const crystal = named(player, crystalId);
      if (crystal.inlay !== pos) refuse('NOT_READY');
      crystal.inlay = 0;
      updateProperties(player);
    },

    WingCrystalAddExp(player, { crystalId, costIds }) {
      const { world, config } = player.server;
      const crystal = named(player, crystalId);
      const conf = confOf(player, crystal);
      const food = [...new Set(costIds.values())].map((id) => named(player, id));
      if (food.length < 1 || food.length > config.CrystalBaseConfig.crystalOneClickSelection) refuse('NOT_READY');
      if (crystal.level >= conf.maxLevel) refuse('WING_CRYSTAL_MAX_LEVEL');
      const isFree = (one: GDWingCrystal) =>
        one !== crystal && !one.lock && !one.inlay && confOf(player, one).crystalType === conf.crystalType;
      if (!food.every(isFree)) refuse('WING_CRYSTAL_IN_USE');
      feed(
        player,
        crystal,
        food.reduce((sum, one) => sum + worthOf(player, one), 0),
      );
      const { wingCrystal } = player.get(GDPlayerEquips);
      for (const one of food) {
        wingCrystal.delete(one.id);
        world.remove(one);
      }
      if (crystal.inlay) updateProperties(player);
    },
  }),

  word('crystals', 'gives everybody 30 crystal coins', (server) => {
    for (const player of server.players) give(player, [[EMValueItemId.CrystalCoin, 30]]);
    return 'The casket waits.';
  }),
];

function crystalsOf(player: Player): GDWingCrystal[] {
  return player.server.world.all(player.get(GDPlayerEquips).wingCrystal.values());
}

/** Those in open sockets. */
function inUse(player: Player): GDWingCrystal[] {
  const { config } = player.server;
  return crystalsOf(player).filter(({ inlay }) => {
    const slot = config.getCrystalSlotConfigById(inlay);
    return slot && isOpen(player, slot);
  });
}

/** The player's crystal of this id. */
function named(player: Player, crystalId: string): GDWingCrystal {
  return player.server.world.at(player.get(GDPlayerEquips).wingCrystal.get(crystalId)) ?? refuse('UNKNOWN_ENTITY');
}

const confOf = ({ server }: Player, { templateId }: GDWingCrystal) => server.config.getCrystalConfigById(templateId)!;

const isOpen = (player: Player, { unlockWingsRank }: Row<'CrystalSlot'>) =>
  player.get(GDPlayerBaseInfo).wingStage >= unlockWingsRank;

function addCrystal(player: Player, templateId: number): GDWingCrystal {
  const { config, world } = player.server;
  const crystal = world.create(GDWingCrystal, { templateId });
  const { levelUpAtribute, levelUpAtributeMaxValue, skil } = confOf(player, crystal);
  crystal.props = new Map(
    levelUpAtribute.map((attribute, index) => [attribute, FIRST_LEVELS * levelUpAtributeMaxValue[index]]),
  );
  if (config.getCystalSkillConfigById(skil)) {
    crystal.skill = new Map(HEARTS[skil - 1].numbers.map(({ first }, index) => [index, first]));
    crystal.skillUpCalc = new Map([...crystal.skill.keys()].map((index) => [index, 0]));
  }
  player.get(GDPlayerEquips).wingCrystal.set(crystal.id, addressOf(crystal));
  return crystal;
}

/** Those whom nobody plays have a crystal for every socket, which counts when it is open; better ones with their levels. */
function usualCrystals(player: Player): [templateId: number, level: number, socket: number][] {
  const { config } = player.server;
  const age = Math.floor(player.get(GDPlayerBaseInfo).level / LEVELS_PER_QUALITY);
  const quality = QUALITIES[Math.min(age, QUALITIES.length) - 1];
  const used = new Set<number>();
  return config.CrystalSlotConfigList.flatMap(({ id, crystalType }) => {
    const kinds = config.CrystalConfigList.filter(
      (row) => row.crystalType === crystalType && row.quality === quality && !used.has(row.id),
    );
    if (kinds.length === 0) return [];
    const kind = kinds[(player.uid + id) % kinds.length];
    if (crystalType === CrystalType.big) used.add(kind.id);
    return [[kind.id, 1 + ((player.uid + id) % 9), id] as [number, number, number]];
  });
}

// ---- Drawing

/** What so many draws bring, the best first: the casket opens for it. */
function draw(player: Player, count: number): Map<number, GDAward> {
  const drawn = Array.from({ length: count }, () => drawOne(player));
  drawn.sort((a, b) => b.quality - a.quality);
  return give(
    player,
    drawn.map(({ id }) => [id, 1] as const),
  );
}

function drawOne(player: Player): Row<'Crystal'> {
  const { config, random } = player.server;
  const { crystalShopGuaranteeNumber, crystalShopTypeShow, crystalShopQualityShow } = config.CrystalBaseConfig;
  const info = player.get(GDPlayerBaseInfo);
  info.crystalMustQ6++;
  let [type, quality]: number[] = [CrystalType.big, EMQuality.Orange_6];
  if (info.crystalMustQ6 >= crystalShopGuaranteeNumber) info.crystalMustQ6 = 0;
  else {
    type = random.weighted(
      [CrystalType.small, CrystalType.zhong, CrystalType.big],
      (one) => crystalShopTypeShow![one - 1],
    );
    quality = random.weighted(QUALITIES, (one) => crystalShopQualityShow![one - QUALITIES[0]]);
  }
  return random.pick(config.CrystalConfigList.filter((row) => row.crystalType === type && row.quality === quality));
}

// ---- Growing

function worthOf(player: Player, crystal: GDWingCrystal): number {
  const { config } = player.server;
  const conf = confOf(player, crystal);
  const gathered = expAmount(config.getCrystalLevelConfigById(crystal.level), conf.crystalType) + crystal.exp;
  return expGiven(conf, gathered, config.CrystalBaseConfig);
}

function feed(player: Player, crystal: GDWingCrystal, experience: number) {
  const { config } = player.server;
  const { crystalType, maxLevel } = confOf(player, crystal);
  crystal.exp += experience;
  while (crystal.level < maxLevel) {
    const needed = expNeeded(config.getCrystalLevelConfigById(crystal.level), crystalType);
    if (crystal.exp < needed) return;
    crystal.exp -= needed;
    raise(player, crystal, 1);
  }
  crystal.exp = 0;
}

/** Adds levels; how much each brings is a matter of luck (0 to 1). */
function raise(player: Player, crystal: GDWingCrystal, levels: number, luck = () => player.server.random.next()) {
  const { config } = player.server;
  const { levelUpAtribute, levelUpAtributeMinValue, levelUpAtributeMaxValue, skil } = confOf(player, crystal);
  const between = (least: number, most: number) => least + luck() * (most - least);
  const { props, skill, skillUpCalc } = crystal;
  const row = config.getCystalSkillConfigById(skil);
  for (let level = 0; level < levels; level++) {
    crystal.level++;
    levelUpAtribute.forEach((attribute, index) => {
      const gain = between(levelUpAtributeMinValue[index], levelUpAtributeMaxValue[index]);
      props.set(attribute, props.get(attribute)! + gain);
    });
    if (!row) continue;
    for (const [index, value] of skill) {
      const gathered = skillUpCalc.get(index)!;
      const more = between(row.levelUpRandomA[index], row.levelUpRandomB[index]);
      const steps = stepsGained(gathered, more, row.levelUpRandomC[index]);
      skill.set(index, value + steps * row.levelUpRandom[index]);
      skillUpCalc.set(index, gathered + more);
    }
  }
}

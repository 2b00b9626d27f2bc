import { errors, numbered, table, texts, type WrittenRow } from '../../app/data';
import { EMPetBattleLocation, EMPetBattlePos, EMPetType } from '../../generated/records';
import { EMItemType, EMResourceItemSubType, EMValueItemId } from '../../items/enums';
import { ALL_KINDS, FIGHTERS, HELPERS, MYSTERY, type PetKind } from './kinds';
import { skillRows, skillsOf } from './skills';

declare global {
  interface GameTables {
    /** The kinds of pets. Each has an item of the same id. */
    Pet: {
      id: number;
      name: string;
      /** Row of PetType. */
      type: number;
      /** 1 to 7, as that of its item. */
      quality: number;
      /** Picture. */
      icon: string;
      /** Its skeleton, "effect/<db>". */
      db: string;
      /** What it shoots in battles, "effect/<battleName>"; empty: it fights hand to hand. */
      battleName: string;
      /** Twice the height of its figure in battles. */
      posY: number;
      /** Experience that it gives when it is used up; 0: it isn't there to be eaten. */
      exp: number;
      /** A mystery pet turns another into one of these, by that one's quality. */
      mysteryQualityMonster: number[];
      /** {@link EMPetBattleLocation} */
      battleLocation: number;
      /** {@link EMPetBattlePos}, unless the player has chosen another. */
      battlePos: number;
      /** One of the very best. */
      isSpecial: boolean;
      /** Rows of PetSkillGroup, and the pet's levels from which they count. */
      skills: number[];
      skillsUnlockLevel: number[];
      skillsUnlockLevelOld: number[];
      helpSkills: number[];
      helpSkillsUnlockLevel: number[];
      /** Attributes at birth. */
      atk: number;
      def: number;
      hp: number;
      speed: number;
      /** Fractions of the player's attributes that are added. */
      atksInherit: number;
      defInherit: number;
      hpInherit: number;
      speedInherit: number;
      /** Growth for each level, and the levels after which it changes. */
      atkFlairs: number[];
      atkFlairUplevel: number[];
      defFlairs: number[];
      defFlairUplevel: number[];
      hpFlairs: number[];
      hpFlairUplevel: number[];
      speedFlairs: number[];
      speedFlairUplevel: number[];
      /** Fraction by which all special attributes of the enemy shrink, and the levels from which it does. */
      ignoreFlairUpValue: number[];
      ignoreFlairUplevel: number[];
    };
    PetType: { id: number; name: string; icon: string };
    PetLevel: {
      /** The level. */
      id: number;
      /** Experience gathered on the way to it. */
      accExp: number;
      /** Experience that completes it. */
      upExp: number;
    };
    PetSkillGroup: {
      id: number;
      name: string;
      /** Rows of PetSkill, and the pet's levels from which each takes the last one's place. */
      skillGroup: number[];
      skillLevel: number[];
    };
    PetSkill: {
      id: number;
      /** Picture. */
      icon: string;
      quality: number;
      /** Its name. */
      hint: string;
      /** `{0}` stands for the first value. */
      desc: string;
      propertyTypes: number[];
      propertyValues: number[];
    };
    /** What comes of two pets. */
    PetFuse: { id: number; petA: number; petB: number; petOuts: number[] };
    /** The collection; ids are those of the kinds. */
    PetAtlas: {
      id: number;
      name: string;
      icon: string;
      awardType: number[];
      awardCount: number[];
      /** In Chinese; the text `PetAtlas_story_<id>` has it in other languages. */
      story: string;
    };
    PetEgg: {
      id: number;
      name: string;
      /** The best that can hatch. */
      quality: number;
      /** Motions of the egg. */
      actionName: string;
      openActionName: string;
      /** 0: can't be paid so. */
      costPetTicket: number;
      costDiamond: number;
      /** How often each quality hatches, from white on. */
      odds: number[];
    };
    /** What debris buys. */
    PetDebris: {
      id: number;
      name: string;
      desc: string;
      needItemId: number;
      needCount: number;
      /** Above 0: a red dot tells when it can be bought. */
      showRedPoint: number;
      quality: number;
      icon: string;
      resBundle: string;
      /** Row of Pet. */
      petId: number;
    };
  }
}

const { Offensive, Defensive } = EMPetBattleLocation;
const MAX_LEVEL = 60;

// ---- How strong a kind is

/** By quality, from white on. */
const POWER = [1, 1.35, 1.8, 2.4, 3.2, 4.3, 5.8];
/** Levels after which a pet grows faster, and how much. */
const GROWTH_LEVELS = [0, 10, 20, 30, 45];
const GROWTH = [1, 1.25, 1.6, 2, 2.6];
const IGNORE_LEVELS = [1, 15, 30, 45];

const round = (value: number) => Math.round(value * 100) / 100;

function strengthOf({ location, quality }: PetKind) {
  const power = POWER[quality - 1];
  const [atk, def, hp, speed] =
    location === Offensive ? [1.3, 0.7, 0.85, 1.1] : location === Defensive ? [0.7, 1.4, 1.3, 0.8] : [1, 1, 1, 1];
  const share = 0.1 + 0.04 * quality;
  const grow = (base: number) => GROWTH.map((factor) => round(base * power * factor));
  return {
    atk: Math.round(14 * power * atk),
    def: Math.round(5 * power * def),
    hp: Math.round(110 * power * hp),
    speed: Math.round(6 * power * speed),
    atksInherit: round(share * atk),
    defInherit: round(share * def),
    hpInherit: round(share * hp),
    speedInherit: round(share * speed),
    atkFlairs: grow(2 * atk),
    atkFlairUplevel: GROWTH_LEVELS,
    defFlairs: grow(0.8 * def),
    defFlairUplevel: GROWTH_LEVELS,
    hpFlairs: grow(14 * hp),
    hpFlairUplevel: GROWTH_LEVELS,
    speedFlairs: grow(0.5 * speed),
    speedFlairUplevel: GROWTH_LEVELS,
    ignoreFlairUpValue: IGNORE_LEVELS.map((_, step) => round(0.01 * quality * (1 + step / 2))),
    ignoreFlairUplevel: IGNORE_LEVELS,
  };
}

// ---- Rows

const pictureOf = ({ look }: PetKind) => `pet_${look}`;

const common = (kind: PetKind) => ({
  id: kind.id,
  name: kind.name,
  type: kind.type,
  quality: kind.quality,
  icon: pictureOf(kind),
  db: pictureOf(kind),
  battleLocation: kind.location,
  battlePos: kind.location === Offensive ? EMPetBattlePos.Back : EMPetBattlePos.Front,
});

const SHOTS: Record<EMPetType, string> = {
  [EMPetType.Nature]: 'petbullet_leaf',
  [EMPetType.Element]: 'petbullet_fire',
  [EMPetType.Ghost]: 'petbullet_moon',
  [EMPetType.Human]: 'petbullet_star',
};

const fighterAt = (type: EMPetType, quality: number) =>
  FIGHTERS.find((kind) => kind.type === type && kind.quality === quality)!;

const { Nature, Element, Ghost, Human } = EMPetType;
const NOT_YET = { exp: 0, mysteryQualityMonster: [], battleName: '', posY: 300, isSpecial: false };
const NO_STRENGTH = {
  ...{ atk: 20, def: 5, hp: 150, speed: 5, atksInherit: 0, defInherit: 0, hpInherit: 0, speedInherit: 0 },
  ...{ atkFlairs: [], atkFlairUplevel: [], defFlairs: [], defFlairUplevel: [], hpFlairs: [], hpFlairUplevel: [] },
  ...{ speedFlairs: [], speedFlairUplevel: [], ignoreFlairUpValue: [], ignoreFlairUplevel: [] },
  ...{ skills: [], skillsUnlockLevel: [], skillsUnlockLevelOld: [], helpSkills: [], helpSkillsUnlockLevel: [] },
};

const pets: WrittenRow<'Pet'>[] = [
  ...FIGHTERS.map((kind) => ({
    ...NOT_YET,
    ...common(kind),
    ...strengthOf(kind),
    ...skillsOf(kind),
    battleName: kind.location === Offensive ? SHOTS[kind.type] : '',
    isSpecial: kind.quality === 7,
  })),
  ...HELPERS.map((kind) => ({ ...NOT_YET, ...NO_STRENGTH, ...common(kind), exp: kind.exp })),
  {
    ...NOT_YET,
    ...NO_STRENGTH,
    ...common(MYSTERY),
    exp: MYSTERY.exp,
    mysteryQualityMonster: [Element, Ghost, Human, Nature, Element, Ghost, Human].map(
      (type, index) => fighterAt(type, index + 1).id,
    ),
  },
];

/** Any two of one quality give one of the next, of the type of either. */
const fuses = FIGHTERS.flatMap((petA, index) =>
  FIGHTERS.slice(index)
    .filter((petB) => petB.quality === petA.quality && petA.quality < 7)
    .map((petB) => ({
      id: (petA.type * 10 + petB.type) * 10 + petA.quality,
      petA: petA.id,
      petB: petB.id,
      petOuts: [...new Set([petA.type, petB.type])].map((type) => fighterAt(type, petA.quality + 1).id),
    })),
);

const upExp = (level: number) => 40 + 25 * level;

const types = [
  { id: Nature, name: ['自然', 'Nature'], icon: 'cw_icon_zl_zr' },
  { id: Element, name: ['元素', 'Elemental'], icon: 'cw_icon_zl_ys' },
  { id: Ghost, name: ['幽灵', 'Ghost'], icon: 'cw_icon_zl_yl' },
  { id: Human, name: ['人形', 'Fairy Tale'], icon: 'cw_icon_zl_rx' },
] as const;

const debrisId = (type: EMPetType) => 30_500_000 + type;

/** Each kind of debris buys a good pet of its type, and after much longer a better one. */
const exchanges = types.flatMap(({ id: type }) =>
  [
    { quality: 5, needCount: 20, showRedPoint: 1 },
    { quality: 6, needCount: 60, showRedPoint: 0 },
  ].map((offer) => {
    const pet = fighterAt(type, offer.quality);
    return {
      ...offer,
      id: type * 10 + offer.quality,
      name: pet.name,
      desc: pet.story,
      needItemId: debrisId(type),
      icon: pictureOf(pet),
      petId: pet.id,
    };
  }),
);

export default [
  table('Pet', pets),
  table('PetType', types),
  table(
    'PetLevel',
    numbered(1, MAX_LEVEL, (id) => {
      const before = numbered(1, id - 1, upExp);
      return { id, accExp: before.reduce((sum, exp) => sum + exp, 0), upExp: id < MAX_LEVEL ? upExp(id) : 0 };
    }),
  ),
  table('PetSkillGroup', skillRows().groups),
  table('PetSkill', skillRows().skills),
  table('PetFuse', fuses),
  table(
    'PetAtlas',
    ALL_KINDS.map((kind) => ({
      id: kind.id,
      name: kind.name,
      icon: pictureOf(kind),
      awardType: kind.quality < 5 ? [EMValueItemId.Diamond] : [EMValueItemId.Diamond, EMValueItemId.PetTicket],
      awardCount: kind.quality < 5 ? [10 * kind.quality] : [20 * kind.quality, kind.quality - 3],
      story: [kind.story].flat()[0],
    })),
  ),
  texts(Object.fromEntries(ALL_KINDS.map(({ id, story }) => [`PetAtlas_story_${id}`, story]))),

  table('PetEgg', [
    {
      id: 1,
      name: ['斑点蛋', 'Speckled Egg'],
      quality: 5,
      actionName: 'stand2',
      openActionName: 'open2',
      costPetTicket: 1,
      // Automatic merging buys these: it must never spend diamonds unasked.
      costDiamond: 0,
      odds: [40, 38, 16, 5, 1],
    },
    {
      id: 2,
      name: ['星光蛋', 'Starlight Egg'],
      quality: 6,
      actionName: 'stand3',
      openActionName: 'open3',
      costPetTicket: 5,
      costDiamond: 140,
      odds: [0, 25, 45, 24, 5, 1],
    },
    {
      id: 3,
      name: ['龙之蛋', 'Dragon Egg'],
      quality: 7,
      actionName: 'stand4',
      openActionName: 'open4',
      costPetTicket: 0,
      costDiamond: 600,
      odds: [0, 0, 20, 45, 27, 7, 1],
    },
  ]),

  table('PetDebris', { resBundle: '' }, exchanges),

  table('Item', { type: EMItemType.Resource, subtype: EMResourceItemSubType.PetDebris, resBundle: '' }, [
    {
      id: debrisId(Nature),
      quality: 4,
      name: ['自然碎片', 'Nature Fragment'],
      desc: [
        '合成宠物时掉落，能换来稀有的自然宠物。',
        'You get these by merging pets. Swap them for rare nature pets.',
      ],
      icon: 'item_petDebris1',
    },
    {
      id: debrisId(Element),
      quality: 4,
      name: ['元素碎片', 'Elemental Fragment'],
      desc: [
        '合成宠物时掉落，能换来稀有的元素宠物。',
        'You get these by merging pets. Swap them for rare element pets.',
      ],
      icon: 'item_petDebris2',
    },
    {
      id: debrisId(Ghost),
      quality: 4,
      name: ['幽灵碎片', 'Ghost Fragment'],
      desc: ['合成宠物时掉落，能换来稀有的幽灵宠物。', 'You get these by merging pets. Swap them for rare ghost pets.'],
      icon: 'item_petDebris3',
    },
    {
      id: debrisId(Human),
      quality: 4,
      name: ['人形碎片', 'Fairy Fragment'],
      desc: [
        '合成宠物时掉落，能换来稀有的人形宠物。',
        'You get these by merging pets. Swap them for rare fairy-tale pets.',
      ],
      icon: 'item_petDebris4',
    },
  ]),
  table(
    'Item',
    { resBundle: '' },
    ALL_KINDS.map((kind) => ({
      id: kind.id,
      type: EMItemType.Pet,
      subtype: kind.type,
      quality: kind.quality,
      name: kind.name,
      desc: kind.story,
      icon: pictureOf(kind),
    })),
  ),

  errors({
    PET_BOARD_FULL: ['宠物栏已满', 'You have no room for another pet'],
    PET_NOT_FOUND: ['那里没有宠物', 'There’s no pet there'],
    PET_NO_MATCH: ['这两只宠物不能合成', 'These two can’t merge'],
    PET_LOCKED: ['宠物已锁定', 'This pet is locked'],
    NO_FREE_EGG: ['没有免费宠物蛋了', 'No free eggs left'],
  }),
];

import { type Text, table } from '../app/data';
import { EMPropertyType as Type } from './enums';

declare global {
  interface GameTables {
    Attribute: {
      /** {@link EMPropertyType} */
      id: number;
      /** Which group it belongs to; the hunter shows groups 1 to 3. */
      pool: number;
      /** Lists of attributes show the smaller first. */
      showOrder: number;
      /** 1: a number, 2: a fraction that is shown as a percentage. */
      type: number;
      name: string;
      desc: string;
    };
  }
}

enum Pool {
  Base = 1,
  Battle,
  Special,
  Mount,
  Pet,
  Fishing,
  Island,
}

const NUMBER = 1;
const PERCENT = 2;

type Written = [id: Type, type: number, name: Text, desc: Text];

/** In the order in which lists show them. */
const attributes: Record<Pool, Written[]> = {
  [Pool.Base]: [
    [Type.Hp, NUMBER, ['生命', 'Health'], ['归零时倒下。', 'Lose it all, and you lose the fight.']],
    [Type.Atk, NUMBER, ['攻击', 'Attack'], ['每次出手造成的伤害。', 'How much damage you do.']],
    [Type.Def, NUMBER, ['防御', 'Defence'], ['抵挡受到的伤害。', 'You take this much less damage.']],
    [Type.Speed, NUMBER, ['速度', 'Speed'], ['速度快的一方先出手。', 'Whoever is faster strikes first.']],
  ],

  [Pool.Battle]: [
    [Type.Suck, PERCENT, ['吸血', 'Life Drain'], ['按造成的伤害恢复生命。', 'Part of the damage you do heals you.']],
    [Type.Back, PERCENT, ['反击', 'Counter'], ['受到攻击时有几率还手。', 'A chance to hit back when you’re attacked.']],
    [Type.Combo, PERCENT, ['连击', 'Combo'], ['攻击后有几率再次攻击。', 'A chance to attack again.']],
    [Type.Dodge, PERCENT, ['闪避', 'Dodge'], ['有几率躲开攻击。', 'A chance to dodge an attack.']],
    [Type.Crit, PERCENT, ['暴击', 'Critical'], ['有几率造成双倍伤害。', 'A chance of double damage.']],
    [Type.Stun, PERCENT, ['击晕', 'Stun'], ['有几率让对手停手一回合。', 'A chance to make your opponent miss a turn.']],
    [
      Type.NeglectSuck,
      PERCENT,
      ['抗吸血', 'Drain Resist'],
      ['降低对手的吸血。', 'Your opponent drains less health from you.'],
    ],
    [
      Type.NeglectBack,
      PERCENT,
      ['抗反击', 'Anti-Counter'],
      ['降低对手的反击。', 'Your opponent hits back less often.'],
    ],
    [
      Type.NeglectCombo,
      PERCENT,
      ['抗连击', 'Combo Resist'],
      ['降低对手的连击。', 'Your opponent gets fewer extra attacks.'],
    ],
    [Type.NeglectDodge, PERCENT, ['抗闪避', 'Accuracy'], ['降低对手的闪避。', 'Your opponent dodges less often.']],
    [
      Type.NeglectCrit,
      PERCENT,
      ['抗暴击', 'Crit Resist'],
      ['降低对手的暴击。', 'Your opponent lands fewer critical hits.'],
    ],
    [Type.NeglectStun, PERCENT, ['抗击晕', 'Stun Resist'], ['降低对手的击晕。', 'Your opponent stuns you less often.']],
  ],

  [Pool.Special]: [
    [Type.Kindness, PERCENT, ['仁慈', 'Heal Boost'], ['提升自己受到的治疗。', 'Healing works better on you.']],
    [Type.Muddy, PERCENT, ['泥泞', 'Slows Foe'], ['降低对手的速度。', 'Takes this much off your opponent’s speed.']],
    [Type.Violence, PERCENT, ['暴力', 'Heavy Blow'], ['有几率打出一记重击。', 'A chance to hit much harder.']],
    [
      Type.Bancure,
      PERCENT,
      ['禁疗', 'Heal Block'],
      ['降低对手受到的治疗。', 'Healing works less well on your opponent.'],
    ],
    [Type.ReduceEffect, PERCENT, ['减伤', 'Hit Resist'], ['降低受到的伤害。', 'You take this much less damage.']],
    [
      Type.Behead,
      PERCENT,
      ['斩杀', 'Finishing Blow'],
      ['对手生命低于此比例时直接击败。', 'Instantly beats opponents whose health falls below this.'],
    ],
    [Type.Dagger, PERCENT, ['暴击伤害', 'Crit Damage'], ['提升暴击造成的伤害。', 'Your critical hits do more damage.']],
    [
      Type.Fragment,
      PERCENT,
      ['破晕伤害', 'Stun Damage'],
      ['提升对被击晕者的伤害。', 'You do more damage to a stunned opponent.'],
    ],
    [
      Type.Testament,
      PERCENT,
      ['伤害上限', 'Damage Cap'],
      ['单次受到的伤害不超过生命的此比例。', 'Limits how much of your health one hit can take. 0% means no limit.'],
    ],
    [Type.Rob, PERCENT, ['掠夺', 'Arena Gold'], ['竞技场战斗获得更多金币。', 'You win more gold in the Arena.']],
    [
      Type.KeepWealth,
      PERCENT,
      ['守财', 'Prize Money'],
      ['竞技场战斗额外带回金币。', 'More gold from the Arena, just like Arena Gold.'],
    ],
    [
      Type.Gladiator,
      NUMBER,
      ['角斗士', 'Max Tickets'],
      ['提升挑战券的携带上限。', 'You can save up this many more arena tickets.'],
    ],
  ],

  [Pool.Mount]: [
    [Type.MountHp, PERCENT, ['生命加成', 'Health Bonus'], ['骑乘时提升生命。', 'More health while you ride.']],
    [Type.MountAtk, PERCENT, ['攻击加成', 'Attack Bonus'], ['骑乘时提升攻击。', 'More attack while you ride.']],
    [Type.MountDef, PERCENT, ['防御加成', 'Defence Bonus'], ['骑乘时提升防御。', 'More defence while you ride.']],
  ],

  [Pool.Pet]: [
    [
      Type.PetSpeedInherit,
      PERCENT,
      ['继承速度', 'Speed From You'],
      ['宠物从主人那里得到的速度。', 'Your pet gets this share of your own speed, too.'],
    ],
    [
      Type.PetHpInherit,
      PERCENT,
      ['继承生命', 'Health From You'],
      ['宠物从主人那里得到的生命。', 'Your pet gets this share of your own health, too.'],
    ],
    [
      Type.PetAtkInherit,
      PERCENT,
      ['继承攻击', 'Attack From You'],
      ['宠物从主人那里得到的攻击。', 'Your pet gets this share of your own attack, too.'],
    ],
    [
      Type.PetDefInherit,
      PERCENT,
      ['继承防御', 'Defence From You'],
      ['宠物从主人那里得到的防御。', 'Your pet gets this share of your own defence, too.'],
    ],
    [
      Type.PetSpeedFlair,
      NUMBER,
      ['速度资质', 'Speed Growth'],
      ['升级时速度的成长。', 'How much speed each level adds.'],
    ],
    [
      Type.PetHpFlair,
      NUMBER,
      ['生命资质', 'Health Growth'],
      ['升级时生命的成长。', 'How much health each level adds.'],
    ],
    [
      Type.PetAtkFlair,
      NUMBER,
      ['攻击资质', 'Attack Growth'],
      ['升级时攻击的成长。', 'How much attack each level adds.'],
    ],
    [
      Type.PetDefFlair,
      NUMBER,
      ['防御资质', 'Defence Growth'],
      ['升级时防御的成长。', 'How much defence each level adds.'],
    ],
    [Type.SpeedFactor, PERCENT, ['宠物速度', 'Pet Speed'], ['提升宠物的速度。', 'Makes your pet faster.']],
    [Type.HpFactor, PERCENT, ['宠物生命', 'Pet Health'], ['提升宠物的生命。', 'Gives your pet more health.']],
    [Type.AtkFactor, PERCENT, ['宠物攻击', 'Pet Attack'], ['提升宠物的攻击。', 'Makes your pet hit harder.']],
    [Type.DefFactor, PERCENT, ['宠物防御', 'Pet Defence'], ['提升宠物的防御。', 'Gives your pet more defence.']],
  ],

  [Pool.Fishing]: [
    [Type.Fisher, PERCENT, ['渔夫', 'Fish Price'], ['鱼卖得更贵。', 'Your fish sell for more.']],
    [Type.BigFish, PERCENT, ['大鱼', 'Big Fish'], ['更容易钓到大鱼。', 'Big fish bite more often.']],
    [Type.Focus, PERCENT, ['专注', 'Fewer Escapes'], ['更不容易脱钩。', 'Fewer fish get away.']],
    [Type.Efficiently, PERCENT, ['高效', 'Stronger Bait'], ['鱼饵的效果更好。', 'Your bait works better.']],
    [Type.Strength, NUMBER, ['力量', 'Line Strength'], ['更容易把鱼拉上岸。', 'Your line holds stronger fish.']],
    [Type.FishingSpeed, PERCENT, ['钓鱼速度', 'Fishing Speed'], ['鱼更快上钩。', 'Fish bite sooner.']],
    [Type.Sweeper, PERCENT, ['清道夫', 'Beachcomber'], ['钓上来的垃圾卖得更贵。', 'Rubbish sells for more.']],
    [Type.Feeder, PERCENT, ['饲养员', 'Keeper'], ['水族箱里的鱼效果更好。', 'Aquarium fish help more.']],
    [
      Type.MoneyFisher,
      PERCENT,
      ['淘金客', 'Pearl Diver'],
      ['钓鱼时有几率额外获得珍珠。', 'A chance of a pearl with your catch.'],
    ],
    [
      Type.Vitality,
      PERCENT,
      ['活力', 'Vitality'],
      ['抛竿时有几率不消耗体力。', 'A chance that a cast costs no energy.'],
    ],
  ],

  [Pool.Island]: [
    [
      Type.SmallSeaman,
      PERCENT,
      ['小鱼水手', 'Small Fish Magnet'],
      ['更容易钓到小型鱼，提升{0}。', 'Small fish bite {0} more often.'],
    ],
    [
      Type.MiddleSeaman,
      PERCENT,
      ['中鱼水手', 'Medium Fish Magnet'],
      ['更容易钓到中型鱼，提升{0}。', 'Medium fish bite {0} more often.'],
    ],
    [
      Type.BigSeaman,
      PERCENT,
      ['大鱼水手', 'Large Fish Magnet'],
      ['更容易钓到大型鱼，提升{0}。', 'Large fish bite {0} more often.'],
    ],
    [
      Type.BiologySeaman,
      PERCENT,
      ['生物水手', 'Creature Magnet'],
      ['更容易钓到海洋生物，提升{0}。', 'Water creatures bite {0} more often.'],
    ],
    [
      Type.RubbishSeaman,
      PERCENT,
      ['垃圾水手', 'Rubbish Magnet'],
      ['更容易钓到垃圾，提升{0}。', 'You fish up {0} more rubbish.'],
    ],
    [
      Type.SmallScore,
      PERCENT,
      ['小鱼积分', 'Small Fish Points'],
      ['小型鱼的积分提升{0}。', 'Small fish score {0} more.'],
    ],
    [
      Type.MiddleScore,
      PERCENT,
      ['中鱼积分', 'Medium Fish Points'],
      ['中型鱼的积分提升{0}。', 'Medium fish score {0} more.'],
    ],
    [
      Type.BigScore,
      PERCENT,
      ['大鱼积分', 'Large Fish Points'],
      ['大型鱼的积分提升{0}。', 'Large fish score {0} more.'],
    ],
    [
      Type.BiologyScore,
      PERCENT,
      ['生物积分', 'Creature Points'],
      ['海洋生物的积分提升{0}。', 'Water creatures score {0} more.'],
    ],
    [
      Type.RubbishScoreUp,
      PERCENT,
      ['变废为宝', 'Waste to Treasure'],
      ['垃圾的积分提升{0}。', 'Rubbish scores {0} more.'],
    ],
    [
      Type.FishFriend,
      PERCENT,
      ['鱼群之友', 'Friend of Fish'],
      ['水族箱里其他鱼的效果提升{0}。', 'The other fish in the aquarium work {0} better.'],
    ],
    [
      Type.BigLowButFast,
      NUMBER,
      ['小而快', 'Small but Fast'],
      ['钓鱼更快，但大鱼属性会拖慢速度。', 'Faster casts, but slower with Big Fish.'],
    ],
    [
      Type.NoFishScore,
      NUMBER,
      ['孤注一掷', 'All or Nothing'],
      ['积分提升{0}%，但有{1}%的几率不得分。', '{0}% more points, but a {1}% chance of none.'],
    ],
    [
      Type.SuperBait,
      NUMBER,
      ['超级鱼饵', 'Super Bait'],
      ['鱼饵效果提升{0}%，但每次消耗{1}个。', 'Bait works {0}% better, but each cast uses {1}.'],
    ],
    [Type.UnlimitedBait, NUMBER, ['无限鱼饵', 'Endless Bait'], ['抛竿不消耗鱼饵。', 'Casting doesn’t use up bait.']],
    [Type.FishMutation, NUMBER, ['变异', 'Mutation'], ['有机会钓到变异的鱼。', 'You may catch a mutated fish.']],
  ],
};

export default [
  table(
    'Attribute',
    Object.entries(attributes).flatMap(([pool, rows]) =>
      rows.map(([id, type, name, desc], index) => ({
        id,
        pool: Number(pool),
        showOrder: Number(pool) * 100 + index,
        type,
        name,
        desc,
      })),
    ),
  ),
];

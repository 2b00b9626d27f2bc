import { errors, table, texts } from '../../app/data';
import { EMPropertyType as Type } from '../../items/enums';

/** What a task of the handbook counts. */
export type GloryTaskKind = 'openBox' | 'wear' | 'levelUp';

declare global {
  interface GameTables {
    /** The tasks of the knight's handbook. */
    GloryTask: {
      id: number;
      /** The glory level from which they lead to the next one. */
      level: number;
      kind: GloryTaskKind;
      target: number;
      desc: string;
      /** What claiming it adds for good. */
      attribute: number;
      value: number;
    };
  }
}

/** Nobody's glory goes beyond this level. */
export const TOP_GLORY = 20;

export const RANKS: (readonly [chinese: string, english: string])[] = [
  ['见习骑士', 'Young Knight'],
  ['铁徽骑士', 'Iron Knight'],
  ['青铜骑士', 'Bronze Knight'],
  ['白银骑士', 'Silver Knight'],
  ['黄金骑士', 'Golden Knight'],
  ['狮鹫骑士', 'Griffin Knight'],
  ['烈焰骑士', 'Flame Knight'],
  ['星辉骑士', 'Star Knight'],
  ['圣殿骑士', 'Temple Knight'],
  ['荣耀骑士', 'Knight of Glory'],
];

/** The number of the rank that a knight of this level has; 0: none yet. */
export const rankOf = (level: number) => Math.ceil((level * RANKS.length) / TOP_GLORY);

/** What a level adds when it is reached. */
export const levelAttributes = (level: number): [Type, number][] => [
  [Type.Atk, 15 * level],
  [Type.Hp, 120 * level],
];

/** Chinese and English. */
export function describeGloryTask(kind: GloryTaskKind, target: number): readonly [string, string] {
  const s = target === 1 ? '' : 's';
  return {
    openBox: [`开启宝箱${target}次`, `Open ${target} chest${s}`],
    wear: [`更换装备${target}次`, `Equip ${target} piece${s} of gear`],
    levelUp: [`角色升级${target}次`, `Gain ${target} level${s}`],
  }[kind] as [string, string];
}

/** What each kind asks for, and what it adds, on the way to a level. */
const KINDS: [kind: GloryTaskKind, target: (level: number) => number, attribute: Type, perLevel: number][] = [
  ['openBox', (level) => 10 * level, Type.Atk, 5],
  ['wear', (level) => 2 + level, Type.Def, 3],
  ['levelUp', (level) => Math.ceil(level / 5), Type.Hp, 40],
];

export default [
  table(
    'GloryTask',
    Array.from({ length: TOP_GLORY }, (_, level) =>
      KINDS.map(([kind, targetOf, attribute, perLevel], index) => {
        const target = targetOf(level + 1);
        const desc = describeGloryTask(kind, target);
        return { id: 10 * level + index + 1, level, kind, target, desc, attribute, value: perLevel * (level + 1) };
      }),
    ).flat(),
  ),

  table('Help', [
    {
      id: 101,
      interface: '骑士手册',
      name: ['骑士手册', 'Knight Ranks'],
      desc: [
        '完成训练任务即可领取属性加成，永久有效。\n领取全部任务后可以晋升下一级，获得更高的荣耀。\n荣耀等级会展示在你的称号旁。',
        'Every task reward you claim makes you stronger for good.\nClaim them all to rank up.\nEveryone can see your rank next to your title.',
      ],
    },
  ]),

  texts(Object.fromEntries(RANKS.map((name, index) => [`glory_rank_${index + 1}`, name]))),
  texts({
    UITaskPanel_title: ['骑士手册', 'Knight Ranks'],
    UITaskPanel_text_jinjieJindu: ['进阶训练进度', 'Training'],
    UIGolry_added: ['{0}增加', '{0}:'],
    UIGolry_addedValue: ['{0}', '+{0}'],
    leiJiJiacheng: ['累计加成', 'All bonuses so far'],
    UIHomeTrain_text_allSucc: ['恭喜！训练完成！', 'Congratulations! Your training is complete!'],
    UIGolry_up: ['晋升', 'Rank Up'],
    UIGolry_notYet: ['领取全部训练任务后才能晋升', 'Claim all task rewards to rank up'],
    UIGolry_next: ['晋升奖励', 'Rewards'],
    UIGolry_level: ['荣耀{0}级', 'Knight Level {0}'],
    UIGolry_noRank: ['预备骑士', 'Trainee'],
  }),

  errors({ GLORY_TASKS_LEFT: ['还有未领取的训练任务', 'You still have task rewards to claim'] }),
];

import { errors, type Text, table, texts } from '../../app/data';
import { EMEquipSlot } from '../../generated/records';
import { EMItemType, EMPropertyType, EMQuality } from '../../items/enums';
import { gearId } from '../equipment/gear';

declare global {
  interface GameTables {
    /** Titles, by their items' ids. */
    Title: {
      id: number;
      /** How one gets it. */
      desc: string;
      /** Seconds that it lasts; -1: for good. */
      titleEquipTime: number;
      /** Attributes ({@link EMPropertyType}) and their values: for having it, and for wearing it. */
      titleCollectAttributeType: number[];
      titleCollectAttributeValue: number[];
      TitleAttribute: number[];
      TitleAttributeValue: number[];
    };
  }
}

const { Atk, Hp, Def, Speed, Crit, Dodge, Combo } = EMPropertyType;
const titleId = (number: number) => gearId(EMEquipSlot.Title, number);

/** The first one, which comes with the card for good. */
export const PATRON_TITLE = titleId(1);
const patronDesc: Text = ['终身卡持有者的尊贵称号。', 'For everyone with the Lifetime Card.'];

/** What some chapters bring: its quality, its name, and what it has beside health, attack and defence. */
const CHAPTERS: [chapter: number, quality: EMQuality, name: Text, special?: [EMPropertyType, number]][] = [
  [1, EMQuality.White_1, ['初出茅庐', 'Beginner']],
  [2, EMQuality.Green_2, ['林间行者', 'Traveller']],
  [4, EMQuality.Green_2, ['孤狼克星', 'Wolf Hunter'], [Speed, 20]],
  [6, EMQuality.Blue_3, ['雪岭哨兵', 'Snow Guard'], [Dodge, 0.01]],
  [8, EMQuality.Blue_3, ['伏虎英雄', 'Tiger Tamer'], [Crit, 0.01]],
  [10, EMQuality.Purple_4, ['天狗宿敌', 'Goblin Hunter'], [Combo, 0.015]],
  [12, EMQuality.Purple_4, ['青龙之友', 'Dragon Friend'], [Crit, 0.02]],
  [14, EMQuality.Yellow_5, ['怒海船长', 'Sea Captain'], [Dodge, 0.02]],
  [16, EMQuality.Yellow_5, ['风暴领主', 'Stormlord'], [Combo, 0.025]],
  [18, EMQuality.Orange_6, ['熔岩行者', 'Lavawalker'], [Crit, 0.03]],
  [20, EMQuality.Red_7, ['世界之光', 'Worldlight'], [Combo, 0.04]],
];

/** The title that clearing a chapter brings, if it does. */
export function titleOfChapter(chapter: number): number | undefined {
  const index = CHAPTERS.findIndex(([number]) => number === chapter);
  return index < 0 ? undefined : titleId(index + 2);
}

/** What a title that ends is called; only those of chapters do. */
export function nameOfTitle(id: number): readonly [chinese: string, english: string] {
  const [, , name] = CHAPTERS.find(([chapter]) => titleOfChapter(chapter) === id)!;
  return name as readonly [string, string];
}

const chapterDesc = (chapter: number): Text => [
  `通关冒险第${chapter}章获得。`,
  `A title for clearing chapter ${chapter} in Adventure.`,
];

export default [
  table('Item', { type: EMItemType.Equip, subtype: EMEquipSlot.Title, resBundle: '', icon: 'item_title' }, [
    { id: PATRON_TITLE, quality: EMQuality.Orange_6, name: ['尊享骑士', 'Patron'], desc: patronDesc },
    ...CHAPTERS.map(([chapter, quality, name]) => ({
      id: titleOfChapter(chapter)!,
      quality,
      name,
      desc: chapterDesc(chapter),
    })),
  ]),
  table('Title', { titleEquipTime: -1 }, [
    {
      id: PATRON_TITLE,
      desc: patronDesc,
      titleCollectAttributeType: [Atk],
      titleCollectAttributeValue: [100],
      TitleAttribute: [Atk, Hp, Def],
      TitleAttributeValue: [300, 2000, 150],
    },
    ...CHAPTERS.map(([chapter, quality, , special]) => ({
      id: titleOfChapter(chapter)!,
      desc: chapterDesc(chapter),
      titleCollectAttributeType: [Hp, Atk],
      titleCollectAttributeValue: [60 * quality, 8 * quality],
      TitleAttribute: [Hp, Atk, Def, ...(special ? [special[0]] : [])],
      TitleAttributeValue: [200 * quality, 25 * quality, 12 * quality, ...(special ? [special[1]] : [])],
    })),
  ]),

  texts({
    UITitle_title: ['称号', 'Titles'],
    UITitle_text_curHaveTitle: ['当前拥有称号数', 'Titles owned'],
    UITitle_all: ['全部称号', 'All Titles'],
    UITitle_have: ['已拥有', 'Owned'],
    UITitle_notHave: ['未拥有', 'Not Yet'],
    UITitle_none: ['这里还没有称号', 'No titles here yet'],
    UITitle_wear: ['佩戴', 'Equip'],
    UITitle_worn: ['佩戴中', 'Equipped'],
    UITitle_canWear: ['可佩戴', 'Owned'],
    UITitle_activation: ['激活属性', 'Bonus for owning it'],
    UITitle_allActivation: ['称号激活总属性', 'Total bonus for owning titles'],
    UITitle_wearing: ['佩戴属性', 'Bonus while equipped'],
    UITitle_forGood: ['永久生效', 'Permanent'],
    UITitle_choose: ['选一个称号看看吧', 'Tap a title to see what it does'],
    UITitle_noAttributes: ['暂无属性', 'No bonus yet'],
    UITitle_toTitles: ['我的称号', 'My Titles'],
    UIShowGetTitle_title: ['获得称号', 'New Title!'],
  }),

  errors({ TITLE_ENDED: ['称号已到期', 'This title has expired'] }),
];

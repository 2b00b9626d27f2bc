import { errors, numbered, type Text, table, texts } from '../../app/data';
import { EMEquipSlot } from '../../generated/records';
import { EMItemType, EMPropertyType as Type } from '../../items/enums';
import { gearId } from '../equipment/gear';
import { MYTHICS } from './kinds';

declare global {
  interface GameTables {
    /** What a mythic is at one level. */
    Mythics: {
      id: number;
      /** Fragments to the next level. */
      cost: number;
      /** What it raises while it is worn ({@link Type}), and by how much. */
      attribute: number;
      value: number;
    };
    /** The mythics, by their items' ids. */
    MythicsGroup: {
      id: number;
      /** Rows of Mythics, from level 0 (not activated) on. */
      group: number[];
      /** What it does; `{0}` stands for the value. */
      desc: string;
    };
    /** The board on which they are drawn. */
    MythicsMap: {
      /** Of the tile. */
      id: number;
      /** The light runs from 1 on. */
      position: number;
      /** The mythic; 0: none. */
      itemId: number;
      /** How many further landings it brings. */
      times: number;
      universalFragment: number;
      /** Of tiles without a mythic. */
      name: string;
      desc: string;
    };
  }
}

const TOP_LEVEL = 20;
/** Fragments for the first level, by quality. Every second level takes one more. */
const FIRST_COST: Readonly<Record<number, number>> = { 2: 1, 3: 2, 6: 3 };

export const mythicId = (number: number) => gearId(EMEquipSlot.Mythic, number);
const stepId = (number: number, level: number) => 100 * number + level;

/** Ids of the tiles, in the order in which the light runs over them. */
const BOARD = [
  ...[1, 7, 21, 2, 13],
  ...[3, 8, 4, 16, 9],
  ...[23, 14, 5, 10, 22],
  ...[6, 18, 11, 17, 12],
  ...[24, 15, 19, 25, 20],
];
/** Mythics stand on the tiles 1 to 15 and 18 to 20. */
const mythicOn = (tileId: number) => (tileId <= 15 ? tileId : tileId >= 18 && tileId <= 20 ? tileId - 2 : 0);

/** Tiles that send the light on, by how often. */
const TIMES: Readonly<Record<number, number>> = { 21: 2, 22: 3, 23: 2, 24: 3, 25: 5 };

function tileTexts(id: number): { name: Text; desc: Text } {
  const times = TIMES[id];
  if (id === 16) {
    return {
      name: ['神器之泉', 'Artefact Spring'],
      desc: [
        '把神器券洒向其他神器，下次停在那里即可获得。',
        'Scatters tickets over other artefacts. Stop there to get them.',
      ],
    };
  }
  if (id === 17)
    return {
      name: ['万能碎片', 'Universal Fragments'],
      desc: ['获得神器万能碎片。', 'Gives you universal fragments.'],
    };
  if (!times) return { name: '', desc: '' };
  return {
    name: [`${times}连抽`, `${times} More`],
    desc: [
      `再点亮${times}个格子，全部归你。`,
      `The light stops ${times} more times, and you get everything it lands on.`,
    ],
  };
}

export default [
  table(
    'Item',
    { type: EMItemType.Equip, subtype: EMEquipSlot.Mythic, resBundle: '' },
    MYTHICS.map(({ quality, name, story }, index) => ({
      id: mythicId(index + 1),
      quality,
      name,
      desc: story,
      icon: `mythic_${index + 1}`,
    })),
  ),
  table(
    'Mythics',
    MYTHICS.flatMap(({ quality, attribute, first, step }, index) =>
      numbered(0, TOP_LEVEL, (level) => ({
        id: stepId(index + 1, level),
        cost: FIRST_COST[quality] + Math.floor(level / 2),
        attribute,
        value: level === 0 ? 0 : Math.round(1000 * (first + step * (level - 1))) / 1000,
      })),
    ),
  ),
  table(
    'MythicsGroup',
    MYTHICS.map(({ effect }, index) => ({
      id: mythicId(index + 1),
      group: Array.from({ length: TOP_LEVEL + 1 }, (_, level) => stepId(index + 1, level)),
      desc: effect,
    })),
  ),
  table(
    'MythicsMap',
    BOARD.map((id, index) => ({
      id,
      position: index + 1,
      itemId: mythicOn(id) && mythicId(mythicOn(id)),
      times: TIMES[id] ?? 0,
      universalFragment: id === 17 ? 3 : 0,
      ...tileTexts(id),
    })),
  ),

  texts({
    UIMythic_title: ['神器', 'Artefacts'],
    UIMythic_comeOnce: ['来一次', 'Draw'],
    UIMythic_freeLeft: ['免费（{0}）', 'Free ({0})'],
    UIMythic_alwaysDraw: ['连续抽奖', 'Non-Stop'],
    UIMythic_alwaysDrawIng: ['连续抽奖中...', 'Drawing…'],
    UIMythic_tapToStop: ['点击停止', 'Tap to stop'],
    UIMythic_lookRecord: ['查看记录', 'History'],
    UIMythic_getThreeDrawNum: ['后获得3次免费抽取机会', 'until 3 free draws'],
    UIMythic_suits: ['套装', 'Sets'],

    UIMythic_apparel: ['穿戴', 'Equip'],
    UIMythic_alreadyApparel: ['已穿戴', 'Equipped'],
    UIMythic_fullLevel: ['已满级', 'Max Level'],
    UIMythic_effect: ['神器效果', 'Effect'],
    UIMythic_level: ['神器等级', 'Level'],
    UIMythic_nextLevel: ['下一等级', 'Next level'],
    UIMythic_omnipotent: ['神器万能碎片', 'Universal Fragments'],
    UIMythic_upChangePowerfulFront: ['碎片不足，使用 ', 'You’re short of fragments. Use '],
    UIMythic_upChangePowerfulLater: [' 个万能碎片补足？', ' universal fragments instead?'],
    UIMythic_noApparel: ['未穿戴神器', 'No artefact equipped'],
    UIGemTips_btn_enter: ['进入', 'Open'],

    UIMythic_suitReinforce: ['套装加成', 'Set Bonuses'],
    UIMythic_suit1: ['秘林套装', 'Woodland Set'],
    UIMythic_suit2: ['幽泉套装', 'Moonwell Set'],
    UIMythic_suit3: ['天穹套装', 'Skyfire Set'],
    UIMythic_suitBonus: ['+{0}%{1}', '+{0}% {1}'],
    UIMythic_suitLeft: ['再升{0}级加成提升', '{0} levels to the next bonus'],
    UIMythic_suitMissing: ['还差{0}件神器', '{0} more artefacts to find'],
    UIMythic_suitRule: ['全部激活：{0}+{1}%，每{2}级再+{3}%', 'All: {0} +{1}%, +{3}% every {2} levels'],

    UIMythicLog_none: ['还没有抽取记录', 'No draws yet'],
    UIMythicLog_landings: ['{0}连抽', '{0} at once'],
    UIMythicLog_spring: ['神器券洒向其他神器', 'Tickets for other artefacts'],
  }),

  errors({ MYTHIC_MAX_LEVEL: ['神器已满级', 'This artefact is at max level'] }),
];

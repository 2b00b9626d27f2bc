import { errors, table, texts } from '../../../app/data';
import { EMTaskType } from '../../../generated/records';
import { breakTasks } from './breakTasks';

const { FishingLength, FishingQuality, FishingType } = EMTaskType;

const WORDS = {
  [FishingType]: ['钓到{0}条{1}', 'Catch {0} {1}'],
  [FishingLength]: ['钓到{0}条{1}厘米以上的鱼', 'Catch {0} fish of {1} cm or more'],
  [FishingQuality]: ['钓到{0}条{1}以上的鱼', 'Catch {0} fish, {1} or better'],
} as const;

/** By the quality that the piece has: what to catch, and how many. */
const BREAKS: [type: keyof typeof WORDS, value: number, count: number][][] = [
  [
    [FishingType, 1, 2],
    [FishingLength, 15, 1],
  ],
  [
    [FishingType, 2, 2],
    [FishingQuality, 2, 2],
  ],
  [
    [FishingLength, 40, 2],
    [FishingQuality, 3, 1],
  ],
  [
    [FishingType, 3, 2],
    [FishingQuality, 3, 3],
  ],
  [
    [FishingLength, 80, 2],
    [FishingQuality, 4, 1],
  ],
];

export default [
  table(
    'FishTask',
    { taskName: '', stepCounts: [], stepAwards: [] },
    BREAKS.flatMap((tasks, index) =>
      tasks.map(([taskType, needValue, needCount], place) => ({
        id: breakTasks(index + 1)[place],
        desc: [...WORDS[taskType]] as [string, string],
        taskType,
        needValue,
        needCount,
      })),
    ),
  ),

  table('Help', [
    {
      id: 1311,
      interface: '渔具属性',
      name: ['渔具属性', 'Fishing Gear'],
      desc: [
        '这里列出所有渔具与当前鱼饵的属性总和，钓鱼时生效。\n强化与突破提升基础属性，洗炼更换附加属性。',
        'Everything your fishing gear and bait do for you while you fish.\nMore levels and better quality improve its basic stats. Roll for an extra stat.',
      ],
    },
  ]),

  texts({
    UIFishEquip_title: ['渔具', 'Fishing Gear'],
    UIFishEquip_props: ['渔具属性', 'Fishing Bonuses'],
    UIFishAquarium_enter: ['进入', 'Enter'],
    UIFishAquarium_noAttr: ['无属性加成', 'No bonuses yet'],

    UIFishEquipTrain_title: ['渔具培养', 'Workbench'],
    UIFishEquipTrain_lvUp: ['强化', 'Upgrade'],
    UIFishEquipTrain_break: ['突破', 'Quality'],
    UIFishEquipTrain_rebirth: ['洗炼', 'Extra Stats'],
    UIFishEquipTrain_go_break: ['去进阶', 'Raise Quality'],
    UIFishEquipTrain_lv_show: ['品质{0}  Lv.{1}', 'Quality {0}  Lv. {1}'],
    UIFishEquipTrain_lv_title: ['等级加成', 'Next Level'],
    UIFishEquipTrain_lv_max: ['等级已达到最大', 'Max level'],
    UIFishEquipTrain_lv_up_max: ['已满级', 'Max Level'],
    UIFishEquipLv_max: ['已达到当前品质的等级上限', 'Raise its quality first'],
    UIFishEquipLv_zzbz: ['珍珠不足', 'You need more pearls'],

    UIFishEquipTrain_break_task: ['突破任务', 'Tasks'],
    UIFishEquipTrain_break_attr: ['突破加成', 'What It Does'],
    UIFishEquipBreak_do: ['突破', 'Raise Quality'],
    UIFishEquipBreak_next: ['突破后', 'After'],
    UIFishEquipBreak_up_max: ['已达到最高品质', 'This is its best quality'],
    UIFishEquipBreak_lv_max: ['{0}级可突破，提升等级上限', 'Reach Lv. {0}, then raise its quality'],
    UIFishEquipBreak_max: ['已达到最高品质', 'This is its best quality'],
    UIFishEquipBreak_rwwwc: ['突破任务尚未完成', 'Finish the tasks first'],

    UIFishEquipTrain_rebirth_cost: ['消耗钻石洗练', 'Use diamonds'],
    UIFishEquipTrain_no_attr: ['暂无洗炼属性', 'No extra stats yet'],
    UIFishEquipTrain_new_attr: ['洗炼后获得新属性', 'Roll for new ones'],
    UIFishEquipRebirth_only: ['唯一', 'Rare'],
    UIFishEquipRebirth_old: ['旧属性', 'Now'],
    UIFishEquipRebirth_new: ['新属性', 'New'],
    UIFishEquipRebirth_replace: ['替换', 'Keep New'],
    UIFishEquipLv_warn_xy: [
      '新属性中有稀有属性，继续洗炼将失去它，确定吗？',
      'You rolled a rare stat! Roll again and you’ll lose it. Roll anyway?',
    ],
    UIFishEquipLv_warn_wy: [
      '新属性中有稀有属性，继续用钻石洗炼将失去它，确定吗？',
      'You rolled a rare stat! Spend diamonds on another roll and you’ll lose it. Roll anyway?',
    ],
    xilian: ['洗炼', 'Roll'],
  }),

  errors({
    FISH_EQUIP_MAX: ['已达到当前品质的等级上限', 'Raise its quality first'],
    FISH_EQUIP_TASKS: ['突破条件尚未满足', 'Finish the tasks first'],
  }),
];

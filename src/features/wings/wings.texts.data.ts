import { table, texts } from '../../app/data';

export default [
  texts({
    UIWing_title: ['翅膀', 'Wings'],
    UIWingTips_levelUp: ['升级', 'Upgrade'],
    UIWingTips_change: ['更换', 'Change'],
    UIWingTips_energize: ['充能', 'Power Up'],
    UIWingTips_inlay: ['水晶', 'Crystals'],
    UIWingTips_crystals: ['大型水晶', 'Large Crystals'],
    UIWingTips_details: ['查看水晶', 'View Crystals'],

    UIWingLevelUp_title: ['翅膀升级', 'Wing Upgrade'],
    UIWingLevelUp_level: ['{0}阶{1}级', 'Stage {0}, level {1}'],
    UIWingLevelUp_level1: ['羽翼已丰，可以进阶了', 'Ready for the next stage!'],
    UIWingLevelUp_level2: ['再升{0}级可进阶并提升属性', 'Levels to the next stage and better stats: {0}'],
    UIWingLevelUp_feed: ['升级', 'Upgrade'],
    UIWingLevelUp_always: ['连续提升', 'Non-Stop'],
    UIWingLevelUp_stop: ['停止', 'Stop'],
    UIWingLevelUp_stopped: ['连续提升结束', 'Stopped'],
    UIWingLevelUp_failed: ['升级失败了…', 'It didn’t work this time…'],
    UIWingLevelUp_next: ['下一阶', 'Next Stage'],
    UIWingLevelUp_max: ['已达到最高阶', 'Max Stage'],

    UIWingAdvance_title: ['翅膀进阶', 'To the Next Stage'],
    UIWingAdvance_stage: ['{0}阶', 'Stage {0}'],
    UIWingAdvance_go: ['进阶', 'Next Stage'],
    UIWingStageAddInfo_title: ['阶级加成', 'Stage Bonus'],
    UIWing_own: ['专属属性', 'Special bonus'],

    UIWingEnergize_title: ['翅膀充能', 'Power Up'],
    UIWingEnergize_succed: ['成功率：', 'Chance of success: '],
    UIWingEnergize_one: ['充能', 'Power Up'],
    UIWingEnergize_all: ['全部充能', 'Power Up All'],
    UIWingEnergize_stop: ['停止', 'Stop'],

    UIWingChanged_title: ['羽翼阁', 'Wing Loft'],
    UIWingChanged_wear: ['佩戴', 'Equip'],
    UIWingChanged_buy: ['购买', 'Buy'],
    UIWingChanged_perStage: ['每阶增加:', 'Each stage adds:'],
    UIWingChanged_done: ['更换成功', 'They suit you!'],
  }),

  table('Help', [
    {
      id: 211,
      interface: '翅膀',
      name: ['升级与进阶', 'Levels and Stages'],
      desc: [
        '消耗羽毛和金币积累经验，经验满了就升一级。等级足够后，用闪光羽毛进阶，属性大幅提升。\n等级和阶级属于你，更换翅膀也不会丢失。',
        'Use feathers and gold to level up your wings. At a high enough level, golden feathers take them to the next stage, which makes them much stronger.\nYou keep your level and stage whichever wings you equip.',
      ],
    },
    {
      id: 212,
      interface: '翅膀',
      name: ['充能', 'Powering Up'],
      desc: [
        '为单项属性注入能量。等级越高越容易失败，失败不会降低等级。',
        'Power up a stat to make it stronger. The higher its level, the more often it fails, but you’ll never lose a level.',
      ],
    },
  ]),
];

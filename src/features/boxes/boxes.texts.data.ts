import { texts } from '../../app/data';

export default [
  texts({
    UIBuyBox_title: ['购买宝箱', 'Buy Chests'],
    UIBuyBox_get: ['获取 宝箱 x ', 'Chests in this pack: '],
    UIBuyBox_noTimes: ['今日已无购买次数', 'Sold out for today'],
    UIBuyBox_buy: ['购买', 'Buy'],

    UIGetBoxGuide_title: ['获取宝箱', 'Get Chests'],
    UIGetBoxGuide_getBoxDes: ['这些地方都能获得宝箱', 'Here’s where to find more'],
    UIGetBoxGuide_homeGetBox: ['在领地采集宝箱', 'Gather them at home'],
    UIGetBoxGuide_boosGetBox: ['击败野外首领', 'Defeat the Wild Bosses'],
    UIGetBoxGuide_restsGetBox: ['用钻石购买', 'Buy them with diamonds'],
    goto: ['前往', 'Go'],
  }),

  texts({
    UIEntrust_title: ['委托开箱', 'Auto-Open'],
    UIEntrust_quality: ['装备品质', 'Stop for'],
    UIEntrust_quality_all: ['任意', 'Any'],
    UIEntrust_quality_youXiu: ['优秀的及以上', 'Good or better'],
    UIEntrust_quality_jingLiang: ['精良的及以上', 'Fine or better'],
    UIEntrust_quality_xiYou: ['稀有的及以上', 'Rare or better'],
    UIEntrust_quality_shiShi: ['史诗的及以上', 'Epic or better'],
    UIEntrust_quality_chuanQi: ['传奇的及以上', 'Legendary or better'],
    UIEntrust_quality_tianCi: ['天赐的及以上', 'Divine or better'],
    UIEntrust_quality_shenZhu: ['神铸的及以上', 'Godforged or better'],
    UIEntrust_quality_qiYuan: ['起源的及以上', 'Primal or better'],
    UIEntrust_condition_1: ['筛选条件一', 'With'],
    UIEntrust_condition_2: ['筛选条件二', 'Or with'],
    UIEntrust_keepBest: [
      '<color=#BA6603>保留</color><color=#FF4D35>天赐的</color><color=#BA6603>及以上品质装上品装备</color>',
      '<color=#BA6603>Always stop for </color><color=#FF4D35>divine</color><color=#BA6603> gear or better</color>',
    ],
    UIEntrust_openBoxNum: ['每次开启宝箱数', 'Chests per piece'],
    UIEntrust_openDoubleBoxTex: ['掉落概率根据所选开启数量翻倍', 'More chests, better odds of rare gear'],
    UIEntrust_changeEquip: ['装备处理切换', 'All other gear'],
    UIEntrust_changeEquipNote: ['即使比你穿戴的更强', 'Even if it’s stronger than yours'],
    UIEntrust_anyAttribute: ['任意', 'Any stat'],
    UIEntrust_sell: ['出售', 'Sell'],
    UIEntrust_fenJie: ['分解', 'Salvage'],
    UIEntrust_battleTicketFullStop: ['挑战券满时停止', 'Stop when arena tickets are full'],
    UIEntrust_start: ['开始', 'Start'],
  }),

  texts({
    UIBoxLevelUp_levelUpBox: ['宝箱升级', 'Chest Upgrade'],
    UIBoxLevelUp_chances: ['开出装备的品质概率', 'What You May Find'],
    UIBoxLevelUp_orders: ['升级订单', 'Upgrade scrolls'],
    UIBoxLevelUp_buyOrder: ['购买订单', 'Buy Scroll'],
    UIBoxLevelUp_levelUpBox_doing: ['宝箱升级中', 'Upgrading your chest'],
    UIBoxLevelUp_finished: ['升级完成！', 'Done!'],
    boxLevelIsMax: ['宝箱已达到最高等级', 'Your chest is at max level'],
    reduceTime: ['缩短时间', 'Watch Video'],
    reduceTimeForDiamonds: ['缩短时间', 'Use Diamonds'],
    assist: ['协助', 'Ask Guild'],
  }),
];

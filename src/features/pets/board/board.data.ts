import { texts } from '../../../app/data';

export default [
  texts({
    UIPetMain_title: ['宠物乐园', 'Pet Garden'],
    UIPetMain_atlas: ['图鉴', 'Collection'],
    UIPetMain_exchange: ['兑换', 'Exchange'],
    UIPetMain_entrust: ['自动合成', 'Buy & Merge'],
    UIPetMain_stop: ['停止', 'Stop'],
    UIPetMain_help: ['助战', 'Bonus'],
    UIPetFuse_ts_food: ['宠物只在草地上进食', 'They swapped places: you can only feed pets in the squares'],
    UIPetFuse_ts_error: ['这里的宠物已经离开了', 'This pet has moved on'],

    // Eggs
    UIPetEggItem_free: ['免费', 'Free'],
    UIPetEggItem_ts_hd: ['{0}后+{1}', '+{1} in {0}'],
    UIPetEggItem_ts_cwdym: ['宠物栏已满', 'You have no room for another pet'],
    UIPetEggItem_ts_cwdbz: ['没有免费宠物蛋了', 'No free eggs left'],
    UIPetEggItem_ts_cwerror: ['这种宠物蛋暂时不能购买', 'This egg isn’t for sale right now'],
    UIPetEggItem_ts_bz: ['不足', 'You need more {0}'],
    UIPetEggItem_ts_sfxh: ['是否消耗', 'Do you want to spend'],
    UIPetEggItem_ts_gm: ['购买最高', 'on this egg? You might get a pet up to grade'],
    UIPetEggItem_ts_jcw: ['级宠物的蛋', ''],

    // Automatic merging
    UIPetFuseEntrust_title: ['自动合成', 'Buy & Merge'],
    UIPetFuseEntrust_desc: [
      '自动合成同品质的宠物，喂养经验宠物，并购买宠物蛋补满空位。',
      'Buys these eggs for you and merges all that go together. Your free eggs stay closed.',
    ],
    UIPetFuseEntrust_diamond: ['宠物券用完后', 'Out of tickets'],
    UIPetFuseEntrust_keep: ['{0}级及以上的宠物会保留', 'Never merges pets of grade {0} or better'],
    UIPetFuseEntrust_start: ['开始', 'Start'],

    // Help attributes and the mystery pet
    UIPetHelpAttribute_title: ['助战加成', 'Bonus Pets'],
    UIPetHelpAttribute_none: ['还没有助战的宠物', 'No bonus pets yet'],
    UIPetMysteryUseConfirm_title: ['神秘变身', 'Mystery Makeover'],
    UIPetMysteryUseConfirm_sure: ['我确认使用', 'Yes, I’m sure'],
  }),
];

import { errors, texts } from '../../app/data';

export default [
  texts({
    UIFishGround_go_fish: ['正在前往钓场', 'Off to the water!'],
    powerNotEnough: ['钓鱼体力不足', 'You need more energy'],
    noSetFishBait: ['请先选择鱼饵', 'Choose your bait first'],
    UIFishEntrust_tips_bait: ['鱼饵不足，请更换鱼饵', 'You’re out of this bait. Choose another.'],
    toOpenAtlas: ['完成前置任务,开启图鉴', 'Complete more tasks to unlock the Fish Book'],
    fishEntrustIsEnd: ['自动钓鱼已结束', 'Auto-Fishing has stopped'],

    UIFishing: ['正在钓鱼，请稍候', 'Your line is in the water'],

    // The water
    function_ActivityFish: ['渔获宴会', 'Banquet'],
    UIFishMain_begin_fish: ['点击池塘开始钓鱼', 'Tap the water to cast'],
    UIFishMain_fishing: ['委托钓鱼中', 'Auto-Fishing'],
    UIFishMain_miss: ['鱼儿溜走了……', 'It got away…'],
    UIFishMain_broken: ['鱼线断了！', 'The line broke!'],
    UIFishGet_skill: ['【{0}】', '{0}'],
    UIFishMain_order: ['订单', 'Orders'],
    UIFishMain_shop: ['商店', 'Shop'],
    UIFishMain_aquarium: ['水族箱', 'Aquarium'],
    UIFishMain_gift: ['礼包', 'Packs'],
    UIFishMain_auto: ['委托', 'Auto'],
    UIFishMain_box_finish: ['委托开箱已完成', 'Auto-Open has stopped'],
    UIFishAtlas_title: ['图鉴', 'Fish Book'],
    UIFishPacks_daily: ['每日渔获礼包', 'Daily Pack'],

    // Grounds and baits
    UIFishGround_title: ['渔场', 'Spots'],
    UIFishGround_lock: ['敬请期待', 'Coming soon'],
    UIFishGround_cur: ['正在这里钓鱼', 'You’re fishing here'],
    UIFishGround_open: ['已解锁', 'Unlocked'],
    zanweijiesuo: ['暂未解锁', 'Locked'],
    UIFishGround_go: ['前往渔场', 'Go'],
    UIFishGround_unlock: ['解锁任务', 'To Unlock'],
    UIFishGround_unlock_limit: ['先解锁前面的渔场', 'Unlock the earlier spots first'],
    UIFishGround_unlock_after: ['该渔场尚未开放', 'This spot isn’t open yet'],
    UIFishBait_title: ['更换鱼饵', 'Bait'],
    UIFishBait_change: ['更换', 'Use'],
    UIFishBait_inUse: ['使用中', 'In use'],

    // Automatic fishing
    UIFishEntrust_title: ['委托钓鱼', 'Auto-Fishing'],
    UIFishEntrust_desc: [
      '自动抛竿并出售普通渔获，钓到珍贵的鱼会停下。',
      'Casts and sells for you. Stops for precious fish.',
    ],
    UIFishEntrust_atlas: ['钓到图鉴新鱼时停止', 'Stop for any new kind'],
    UIFishEntrust_quality: ['渔获品质', 'Rarity'],
    UIFishEntrust_rarity: ['钓到该品质时停止', 'Stop for this rarity'],
    UIFishEntrust_record: ['打破纪录时停止', 'Stop for a new record'],
    UIFishEntrust_submit: ['自动提交订单', 'Hand in fish for orders'],
    start: ['开始', 'Start'],
    UIFish_entrustment_sava_fish: ['保留渔获', 'Catches to keep'],
    UIFish_entrustment_select: ['指定委托', 'Precious fish'],
    UIFish_entrustment_condition: ['其他条件', 'Also'],
    UIFish_entrustment_select_fish: ['选择渔获', 'Choose Fish'],
    UIFish_scene_fish: ['钓到所选的鱼时会停止', 'Stops for the fish you choose'],

    // How rare a fish is, from the lowest
    fishEntrust_text_0: ['任意', 'Any'],
    fishEntrust_text_1: ['一般的', 'Plain'],
    fishEntrust_text_2: ['常见的', 'Common'],
    fishEntrust_text_3: ['稀有的', 'Rare'],
    fishEntrust_text_4: ['珍贵的', 'Precious'],
    fishEntrust_text_5: ['传奇的', 'Legendary'],
    fishEntrust_text_6: ['神话的', 'Mythical'],
    fishEntrust_text_7: ['永恒的', 'Eternal'],

    fishQuality_1: ['白色', 'White'],
    fishQuality_2: ['绿色', 'Green'],
    fishQuality_3: ['蓝色', 'Blue'],
    fishQuality_4: ['紫色', 'Purple'],
    fishQuality_5: ['橙色', 'Orange'],

    // The catch
    length: ['长度', 'Length'],
    UIPetAtlasSingleItem_noget: ['未获得', 'Not caught'],
    UIActivityHolidayIsland_btn_deliver: ['交付', 'Hand In'],
    UIFishGet_box: ['放入水族箱', 'To Aquarium'],
    UIFishGet_order: ['提交订单', 'Fill an Order'],
    UIFishGet_new_record: ['新纪录', 'Record'],
    UIFishGet_first_get: ['新鱼', 'New'],
    UIFishSellConfirm_noScore: ['交付不会影响当前积分', 'This won’t change your score'],
    UIFishDetailsSecond_record: ['最长记录', 'Your longest'],
    UIFishGet_price: ['售价', 'Price'],
    UIFishGet_integral: ['积分', 'Score'],
    UIFishGet_mutation: ['这条鱼发生了变异！', 'This fish has mutated!'],
    UIFishGet_sell_tips: ['这条鱼十分珍贵，确定要出售吗？', 'This is a precious fish. Sell it?'],
    UIFishGet_deliver_tips: ['这条鱼十分珍贵，确定要交付吗？', 'This is a precious fish. Hand it in?'],
    UIFishGet_sell_suc: ['提交成功', 'Handed in'],
    UIFishAquariumInfo_Nothing: ['没有可放入水族箱的鱼', 'You have no fish to put in'],
  }),

  errors({
    FISH_RUNNING: ['鱼还没上钩，请耐心等待', 'Nothing has bitten yet. Be patient!'],
    FISH_WAITS: ['请先处理刚钓到的鱼', 'Decide what to do with your last catch first'],
    FISH_NO_CATCH: ['没有需要处理的渔获', 'You haven’t caught anything'],
    FISH_BOX_FULL: ['水族箱里没有它的位置了', 'Your aquarium has no room for this fish'],
    FISH_NO_ORDER: ['没有订单需要它', 'Nobody has ordered this fish'],
  }),
];

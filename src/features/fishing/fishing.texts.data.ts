import { errors, texts } from '../../app/data';

export default [
  texts({
    UIFishGround_go_fish: ['正在前往钓场', 'Off to the water'],
    powerNotEnough: ['钓鱼体力不足', 'Not enough fishing energy'],
    noSetFishBait: ['请先选择鱼饵', 'Choose a bait first'],
    UIFishEntrust_tips_bait: ['鱼饵不足，请更换鱼饵', 'Not enough of this bait. Choose another'],
    fishEntrustIsEnd: ['自动钓鱼已结束', 'Automatic fishing has ended'],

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
    limi: ['厘米', ' cm'],
    UIFishGet_price: ['售价', 'Price'],
    UIFishGet_integral: ['积分', 'Score'],
    UIFishGet_mutation: ['这条鱼发生了变异！', 'This fish has mutated!'],
    UIFishGet_sell_tips: ['这条鱼十分珍贵，确定要出售吗？', 'This is a precious fish. Sell it?'],
    UIFishGet_deliver_tips: ['这条鱼十分珍贵，确定要交付吗？', 'This is a precious fish. Hand it in?'],
    UIFishGet_sell_suc: ['提交成功', 'Handed in'],
    UIFishAquariumInfo_Nothing: ['没有可放入水族箱的鱼', 'There is no fish to put in'],
  }),

  errors({
    FISH_RUNNING: ['鱼还没上钩，请耐心等待', 'Nothing has bitten yet. Be patient'],
    FISH_WAITS: ['请先处理刚钓到的鱼', 'Decide about your last catch first'],
    FISH_NO_CATCH: ['没有需要处理的渔获', 'There is no catch to decide about'],
    FISH_BOX_FULL: ['水族箱里没有它的位置了', 'The aquarium has no room for it'],
    FISH_NO_ORDER: ['没有订单需要它', 'No order asks for it'],
  }),
];

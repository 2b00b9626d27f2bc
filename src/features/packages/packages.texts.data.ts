import { errors, texts } from '../../app/data';

export default [
  texts({
    // The centre
    UIPackage_title: ['礼包中心', 'Gift Packs'],
    dailyPackage: ['日常礼包', 'Daily Packs'],
    fund_old: ['成长基金', 'Level Rewards: Chests'],
    fund_level: ['等级基金', 'Level Rewards: Tickets'],
    fund_box: ['宝箱基金', 'Chest Upgrade Rewards'],

    // The first recharge
    UIFristRechargeGiftBag_title: ['首充', 'Starter Pack'],

    // Daily packages
    UIPackageDaily_btn1: ['每日礼包', 'Daily'],
    UIPackageDaily_btn2: ['每周礼包', 'Weekly'],
    UIPackageDaily_btn3: ['每月礼包', 'Monthly'],
    UIPackageDaily_btn_buy: ['立即购买', 'Buy'],
    UIPackageDaily_none: ['现在没有礼包', 'No packs for now'],
    lijiget: ['立即领取', 'Claim'],
    sellOut: ['售罄', 'Sold Out'],

    // Cards
    UIPackageCardMounth_title: ['月卡', 'Monthly Card'],
    UIPackageCardLife_title: ['终身卡', 'Lifetime Card'],
    UIPackageFishCard_title: ['钓鱼权益卡', 'Fishing Card'],
    UIPackageCardLife_desc: ['购买后立即解锁以下权益:', 'With this card you get:'],
    UIPackageFishCard_desc: ['尊享权益', 'Benefits'],
    UIPackageFishCard_desc2: ['让鱼儿自己上钩！', 'Let the fish come to you!'],
    yueka_banner_desc: ['持续30天！ 每日领取大量宝箱！', 'Chests every day for 30 days!'],
    zhongshenka_banner_desc: ['永久生效！ 每日领取大量钻石！ 尊享称号！与众不同！', 'Daily diamonds, and a title!'],
    /** What a title adds: its attribute, how much, and the word between them. */
    packageCard_attribute: ['「{0}」{2}{1}', '{0}{2}{1}'],
    UIPackageCardMounth_text_1: ['1、立即获得', '1. Right away'],
    UIPackageCardMounth_text_2: ['2、坐骑探索位置+1', '2. Send one more mount exploring'],
    UIPackageCardMounth_text_3: ['3、翅膀升级经验+1', '3. Wing upgrades: +1 experience'],
    UIPackageCardMounth_text_4: ['4、每日登陆都可领取', '4. Every day'],
    UIPackageCardLife_text_1: ['1、立即获得', '1. Right away'],
    UIPackageCardLife_text_2: ['2、每日可领取', '2. Every day'],
    UIPackageCardLife_text_3: ['3、获得永久称号', '3. A permanent title'],
    UIPackageFishCard_text_1: ['1、立即获得', '1. Right away'],
    UIPackageFishCard_text_2: ['2、开启钓鱼委托功能', '2. Automatic fishing'],
    UIPackageFishCard_text_3: ['3、每日登录(30天)都可领取', '3. Every day, for 30 days'],
    UIPackageFishCard_text_4: ['4、每日登录(30天)都可领取', '4. Every day, for 30 days'],
    UIPackageCard_days: ['剩余{0}天', '{0} days left'],
    yiJiHuo: ['已激活', 'Active'],

    // Growth funds
    noComplete: ['未完成', 'Not Yet'],
    continueGet: ['继续领取', 'Unlock'],
    UIPackageFund_unlock: ['{0}解锁基金', 'Unlock for {0}'],
    UIPackageFund_level: ['等级{0}', 'Level {0}'],
    UIPackageFund_start: ['开启', 'Start'],
    UIPackageFund_boxLevel: ['宝箱等级{0}', 'Lv. {0}'],
    UIPackageFund_free: ['免费', 'Free'],
    UIPackageFund_paid: ['基金', 'Extra'],

    // Offers
    xinrenlibao_desc: ['超值礼包，仅此一次！', 'A great deal, and only once!'],
    UIPackagePopUp_value: ['超值', 'Value'],
    UIPackagePopUpHomeNew_title: ['补给礼包', 'Home Packs'],

    supplies_timber: ['木料', 'Wood'],
    supplies_stone: ['石料', 'Stone'],
    supplies_food: ['食物', 'Food'],

    // Gift codes
    exchangeCode: ['兑换码', 'Gift Code'],
    exchange: ['兑换', 'Redeem'],
    UIConvertibility_input: ['请输入兑换码', 'Enter your code'],
    UIConvertibility_desc: ['输入兑换码，打开专属惊喜', 'Got a code? A surprise is waiting!'],
  }),
  errors({
    GIFT_CODE_UNKNOWN: ['兑换码不存在或已过期', 'This code doesn’t exist, or has expired'],
  }),
];

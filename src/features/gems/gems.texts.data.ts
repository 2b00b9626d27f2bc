import { texts } from '../../app/data';

export default [
  texts({
    // Tiers
    UIGemstoneShop_all: ['全部', 'All'],
    UIGemstoneShop_base: ['初级', '1-star'],
    UIGemstoneShop_middle: ['中级', '2-star'],
    UIGemstoneShop_high: ['高级', '3-star'],
    UIGemstoneShop_special: ['特级', '4-star'],
    UIGemstoneShop_work: ['工匠级', '5-star'],
    UIGemstoneShop_master: ['大师级', '6-star'],
    UIGemstoneShop_takeEffect: ['仅{0}宝石生效', 'Only {0} gems'],
    UIGemstoneShop_comma: [',', ', '],

    // The panel
    UIGemPanel_eachAdds: ['每一个提供{0}', 'Each one adds {0}'],
    UIGemPanel_adds: ['提供{0}', 'Adds {0}'],
    UIGemPanel_title: ['宝石工坊', 'Gem Workshop'],
    UIGemPanel_titlegem: ['宝石', 'Gems'],
    UIGemPanel_titletuzhi: ['图纸', 'Gem Boards'],
    UIGemPanel_btn_buygem: ['购买', 'Buy'],
    UIGemPanel_btn_hecheng: ['合成', 'Combine'],
    UIGemPanel_btn_buytuzhi: ['购买', 'Buy'],
    UIGemPanel_startxiang: ['开始镶嵌', 'Place Gems'],
    UIGemPanel_change: ['更换图纸', 'Change Board'],
    UIGemPanel_back: ['返回', 'Back'],
    UIGemPanel_fanganType: ['方案', 'Layout '],
    UIGemPanel_xiangqianing: ['镶嵌中', 'In Use'],
    UIGemPanel_useing: ['使用中', 'In Use'],
    UIGemPanel_gemitems_tip: ['拖拽此区域 放回背包', 'Drop gems here to put them back'],
    UIGemstoneShop_kong: ['空', 'Empty'],
    UIGemstoneShop_default: ['默认', 'Default'],

    // Combining
    UIGemPanel_title_hecheng: ['宝石合成', 'Combine Gems'],
    UIGemPanel_hecheng_tip: ['放入三颗品质相同的宝石', 'Put in three gems with the same number of stars'],
    UIGemPanel_chooseBelow: ['点击下方的宝石放入', 'Tap a gem below to put it in'],
    UIGemPanel_hecheng_tip1: ['合成可能失败，并损失宝石', 'It may fail, and gems may be lost'],
    UIGemPanel_needCompound: ['请放入品质相同的宝石', 'All three need the same number of stars'],
    UIGemPanel_best: ['宝石已到达最高等级', 'This gem can’t get any better'],
    UIGemPanel_success: ['合成成功', 'Success!'],
    UIGemPanel_failure: ['合成失败', 'Bad luck! It failed'],

    // Tips
    UIGemTips_btn_sure: ['确定', 'OK'],
    UIGemTips_none: ['未镶嵌宝石', 'No gems placed yet'],

    // Blueprints
    UIGemstoneBlueprintChanged_title_change: ['图纸更换', 'Change Board'],
    UIGemstoneBlueprintChanged_title_down: ['我的图纸', 'My Gem Boards'],
    UIGemstoneBlueprintChanged_title_item: ['图纸：', ''],
    UIGemstoneBlueprintChanged_btn_change: ['更换', 'Use'],
    UIGemstoneBlueprintChanged_btn_tuzhiing: ['图纸使用中', 'In Use'],
    UIGemstoneBlueprintUIShop_title: ['图纸购买', 'Buy Gem Boards'],
    UIGemstoneBlueprintUIShop_title_putong: ['普通', 'Common'],
    UIGemstoneBlueprintUIShop_title_xiyou: ['稀有', 'Rare'],
    UIGemstoneBlueprintUIShop_paper: ['未选择任何图纸', 'Choose a gem board'],
    UIGemstoneBlueprintUIShop_btn_have: ['已拥有', 'Owned'],

    // The shop
    UIGemstoneShop_title: ['宝石商店', 'Gem Shop'],
    UIGemstoneShop_mine: ['我的宝石', 'My Gems'],
    UIGemstoneShop_restock: ['{0}后更新库存', 'New goods in {0}'],
  }),
];

import { texts } from '../../app/data';

export default [
  texts({
    // Qualities, from white on
    PetManager_ts_yb: ['普通', 'Common'],
    PetManager_ts_cj: ['常见', 'Uncommon'],
    PetManager_ts_xy: ['稀有', 'Rare'],
    PetManager_ts_zg: ['珍贵', 'Epic'],
    PetManager_ts_cq: ['传奇', 'Legendary'],
    PetManager_ts_sh: ['神话', 'Mythic'],
    PetManager_ts_csh: ['超神话', 'Divine'],

    // Where a pet stands in battles
    PetManager_ts_gjx: ['攻击型', 'Attacker'],
    PetManager_ts_fyx: ['防御型', 'Defender'],
    PetManager_ts_jhx: ['均衡型', 'All-rounder'],
    PetManager_ts_gjtips: ['擅长攻击，战斗时站在你身后。', 'A strong attacker. It fights from behind you.'],
    PetManager_ts_fstips: ['擅长防御，战斗时挡在你身前。', 'A strong defender. It fights in front of you.'],
    PetManager_ts_gstips: [
      '攻守兼备，可以站在你身前或身后。',
      'Good at attack and defence. It can fight in front of you or behind you.',
    ],

    // Eggs
    PetManager_ts_nofind: ['没有找到这种宠物蛋', 'This egg doesn’t exist'],
    PetManager_ts_noConfig: ['这种宠物蛋暂时不能购买', 'This egg isn’t for sale right now'],
    UIPetEggItem_ts_cwlbz: ['宠物栏已满', 'You have no room for another pet'],

    // One pet
    UIPetInfoPanel_title: ['宠物信息', 'Pet'],
    UIPetInfoPanel_attributes: ['属性', 'Stats'],
    UIPetInfoPanel_inherited: ['括号内是继承自你的比例', 'In brackets: how much of your own stats it also gets'],
    UIPetInfoPanel_resists: ['全忽视降低对手的暴击、击晕等', 'Resistance: fewer critical hits, stuns and so on'],
    UIPetInfoPanel_aptitudes: ['资质', 'Per Level'],
    UIPetInfoPanel_skills: ['技能', 'Skills'],
    UIPetInfoPanel_helpSkills: ['助战技能', 'In a Bonus Slot'],
    UIPetInfoPanel_locked: ['已锁定', 'Locked'],
    UIPetInfoPanel_unlocked: ['未锁定', 'Lock'],
    UIPetInfoPanel_front: ['前排', 'Fights in front'],
    UIPetInfoPanel_back: ['后排', 'Fights behind you'],
    UIPetInfoPanel_ts_cwyjs: ['宠物已解锁', 'You can merge it again'],
    UIPetInfoPanel_ts_cwysd: ['宠物已锁定', 'It can’t be merged by mistake now'],
    UIPetInfoPanel_ts_qhcg: ['已切换站位', 'Your pet has moved to its new place'],
    UIPetAttributeItem_ts_gj: ['攻击', 'Attack'],
    UIPetAttributeItem_ts_sm: ['生命', 'Health'],
    UIPetAttributeItem_ts_sd: ['速度', 'Speed'],
    UIPetAttributeItem_ts_fy: ['防御', 'Defence'],
    UIPetAttributeItem_ts_no: ['无', 'None'],
    UIPetSkillItem_lock: ['{0}级解锁', 'From level {0}'],
    UIPetAtlasDetailSecond_ts_cw: [
      '类宠物',
      ' family. Merging pets sometimes brings fragments. Collect them and exchange them for special pets!',
    ],

    // How its aptitudes grow
    UIPetQualifications_ts_sd: ['速度资质成长', 'Speed Growth'],
    UIPetQualifications_ts_sm: ['生命资质成长', 'Health Growth'],
    UIPetQualifications_ts_gj: ['攻击资质成长', 'Attack Growth'],
    UIPetQualifications_ts_fy: ['防御资质成长', 'Defence Growth'],
    UIPetQualifications_ts_qhs: ['全忽视属性成长', 'Resistance'],
    UIPetQualifications_all: ['全忽视', 'Resistance'],
    UIPetQualifications_growth: ['每次升级增加这么多', 'Each level adds this much'],
    UIPetQualifications_resists: [
      '有几率让对手的暴击、击晕等招数失效',
      'Your opponent’s critical hits, stuns and other special moves work less often',
    ],
    UIPetQualifications_from: ['{0}级起', 'From level {0}'],

    // The collection
    UIPetAtlas_title: ['宠物图鉴', 'Collection'],
    UIPetAtlas_award: ['收集奖励', 'Reward'],
    UIPetAtlas_taken: ['已领取', 'Claimed'],
    UIPetAtlas_turn: ['故事/技能', 'Story/Skills'],
    UIPetAtlas_merging: ['合成', 'How to Get'],
    UIPetAtlas_food: [
      '把它拖到草地上的其他宠物身上，让对方成长！',
      'It’s food: drag it onto another pet in the squares, and that pet grows!',
    ],
    UIPetAtlas_noMerging: ['它只从蛋里孵出来', 'It only hatches from eggs'],

    // Debris and eggs are exchanged
    UIPetExchange_title: ['碎片兑换', 'Exchange'],
    UIPetExchange_hint: ['合成宠物时会掉落碎片', 'Merging pets sometimes brings fragments'],
    UIPetExchange_exchange: ['兑换', 'Exchange'],
    UIPetExchangeItem_ts_dhcg: ['兑换成功', 'Exchanged'],

    // The pet at somebody's side
    UIPetEnterTips_title: ['出战宠物', 'Battle Pet'],
    UIPetEnterTips_none: ['还没有出战的宠物', 'No pet in battle yet'],
    UIPetEnterTips_advice: ['孵化宠物，再把它拖到出战台上！', 'Hatch a pet, then drag it onto the wooden platform!'],
    UIPetEnterTips_blank: ['没有属性', 'No stats'],
    UIPetEnterTips_enter: ['宠物', 'Pets'],
    UIPetGuide_title: ['宠物指南', 'All About Pets'],

    // What comes of two pets
    UIPetFuse_ts_locked: ['宠物已锁定', 'One of them is locked'],
    UIPetFuse_ts_maxLv: ['它已经满级了', 'It’s already at max level'],
    UIPetFuse_ts_mystery: [
      '把它拖到其他宠物上，让对方变身',
      'Drop a Mystery Chick on another kind of pet, and that one becomes a new pet.',
    ],
    UIPetFuse_ts_noFuse: [
      '这两只宠物不能合成',
      'These two don’t match. While you drag a pet, its matches stay bright.',
    ],

    // Automatic merging
    UIPetMain_entrust_desc1: ['自动合成中', 'Merging'],
    UIPetFuseEntrust_tips_end: ['自动合成已结束', 'Merging has stopped'],
    UIPetFuseEntrust_tips_no_egg: ['没有可购买的宠物蛋', 'There are no eggs for sale'],
    UIPetFuseEntrust_tips_slot_max: ['宠物栏已满，没有可合成的宠物', 'No room left, and no pets to merge'],
    propItemNotEnough: ['{0}不足', 'You need more {0}'],

    // A mystery pet is used up: the pet that is lost, the new level and the new pet
    UIPetMysteryUseConfirm_desc: ['{0}将变为{1}的{2}', 'The Mystery Chick turns your {0} into a Lv. {1} {2}'],
    UIPetMysteryUseConfirm_gx: ['请先勾选确认', 'Tick the box first'],
  }),
];

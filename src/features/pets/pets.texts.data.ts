import { texts } from '../../app/data';

export default [
  texts({
    // Qualities, from white on
    PetManager_ts_yb: ['普通', 'Ordinary'],
    PetManager_ts_cj: ['常见', 'Common'],
    PetManager_ts_xy: ['稀有', 'Rare'],
    PetManager_ts_zg: ['珍贵', 'Precious'],
    PetManager_ts_cq: ['传奇', 'Legendary'],
    PetManager_ts_sh: ['神话', 'Mythic'],
    PetManager_ts_csh: ['超神话', 'Beyond Mythic'],

    // Where a pet stands in battles
    PetManager_ts_gjx: ['攻击型', 'Attacker'],
    PetManager_ts_fyx: ['防御型', 'Defender'],
    PetManager_ts_jhx: ['均衡型', 'All-rounder'],
    PetManager_ts_gjtips: ['擅长攻击，战斗时站在你身后。', 'Good at attacking. It fights from behind you.'],
    PetManager_ts_fstips: ['擅长防御，战斗时挡在你身前。', 'Good at defending. It stands before you in battle.'],
    PetManager_ts_gstips: [
      '攻守兼备，可以站在你身前或身后。',
      'Does both, and stands before you or behind you, as you like.',
    ],

    // Eggs
    PetManager_ts_nofind: ['没有找到这种宠物蛋', 'There is no such egg.'],
    PetManager_ts_noConfig: ['这种宠物蛋暂时不能购买', "This egg isn't for sale right now."],
    UIPetEggItem_ts_cwlbz: ['宠物栏已满', 'There is no room for another pet.'],

    // One pet
    UIPetInfoPanel_title: ['宠物信息', 'Pet'],
    UIPetInfoPanel_attributes: ['属性', 'Attributes'],
    UIPetInfoPanel_aptitudes: ['资质', 'Aptitudes'],
    UIPetInfoPanel_skills: ['技能', 'Skills'],
    UIPetInfoPanel_helpSkills: ['助战技能', 'While It Helps'],
    UIPetInfoPanel_locked: ['已锁定', 'Locked'],
    UIPetInfoPanel_unlocked: ['未锁定', 'Not locked'],
    UIPetInfoPanel_front: ['前排', 'Front row'],
    UIPetInfoPanel_back: ['后排', 'Back row'],
    UIPetInfoPanel_ts_cwyjs: ['宠物已解锁', 'The pet is unlocked'],
    UIPetInfoPanel_ts_cwysd: ['宠物已锁定', 'The pet is locked'],
    UIPetInfoPanel_ts_qhcg: ['已切换站位', 'It has changed its row'],
    UIPetAttributeItem_ts_gj: ['攻击', 'Attack'],
    UIPetAttributeItem_ts_sm: ['生命', 'Health'],
    UIPetAttributeItem_ts_sd: ['速度', 'Speed'],
    UIPetAttributeItem_ts_fy: ['防御', 'Defence'],
    UIPetAttributeItem_ts_no: ['无', 'None'],
    UIPetSkillItem_lock: ['{0}级解锁', 'From level {0} on'],
    UIPetAtlasDetailSecond_ts_cw: ['类宠物', ' pets'],

    // How its aptitudes grow
    UIPetQualifications_ts_sd: ['速度资质成长', 'How its speed grows'],
    UIPetQualifications_ts_sm: ['生命资质成长', 'How its health grows'],
    UIPetQualifications_ts_gj: ['攻击资质成长', 'How its attack grows'],
    UIPetQualifications_ts_fy: ['防御资质成长', 'How its defence grows'],
    UIPetQualifications_ts_qhs: ['全忽视属性成长', 'How it weakens all special attributes'],
    UIPetQualifications_all: ['全忽视', 'Weaken'],
    UIPetQualifications_from: ['{0}级起', 'From level {0}'],

    // The collection
    UIPetAtlas_title: ['宠物图鉴', 'Collection'],
    UIPetAtlas_award: ['收集奖励', 'For finding it'],
    UIPetAtlas_taken: ['已领取', 'Taken'],
    UIPetAtlas_story: ['故事', 'Story'],
    UIPetAtlas_merging: ['合成', 'Merging'],
    UIPetAtlas_noMerging: ['它只从蛋里孵出来', 'It only comes out of eggs.'],

    // Debris and eggs are exchanged
    UIPetExchange_title: ['碎片兑换', 'Exchange'],
    UIPetExchange_hint: ['合成宠物时会掉落碎片', 'Merging leaves debris behind'],
    UIPetExchange_exchange: ['兑换', 'Exchange'],
    UIPetExchangeItem_ts_dhcg: ['兑换成功', 'Exchanged'],

    // The pet at somebody's side
    UIPetEnterTips_title: ['出战宠物', 'At Your Side'],
    UIPetEnterTips_none: [
      '还没有出战的宠物。孵化宠物，再把它拖到出战台上！',
      'Nobody fights at your side yet. Pets hatch from eggs, and fight when they are on the stand.',
    ],
    UIPetEnterTips_blank: ['没有属性', 'No attributes'],
    UIPetEnterTips_enter: ['宠物', 'Pets'],
    UIPetGuide_title: ['宠物指南', 'All About Pets'],

    // What comes of two pets
    UIPetFuse_ts_locked: ['宠物已锁定', 'One of them is locked.'],
    UIPetFuse_ts_maxLv: ['它已经满级了', 'It has reached the top level.'],
    UIPetFuse_ts_noFuse: ['只有同品质的宠物才能合成', 'Only pets of the same quality merge.'],

    // Automatic merging
    UIPetMain_entrust_desc1: ['自动合成中', 'Merging'],
    UIPetFuseEntrust_tips_end: ['自动合成已结束', 'Automatic merging has ended'],
    UIPetFuseEntrust_tips_no_egg: ['没有可购买的宠物蛋', 'There are no eggs to buy'],
    UIPetFuseEntrust_tips_slot_max: ['宠物栏已满，没有可合成的宠物', 'No room left, and nothing to merge'],
    propItemNotEnough: ['{0}不足', 'Not enough: {0}'],

    // A mystery pet is used up: the pet that is lost, the new level and the new pet
    UIPetMysteryUseConfirm_desc: ['{0}将变为{1}的{2}', '{0} turns into {2} (Lv. {1})'],
    UIPetMysteryUseConfirm_gx: ['请先勾选确认', 'Tick the box first'],
  }),
];

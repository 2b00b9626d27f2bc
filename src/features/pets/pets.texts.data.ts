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
    UIPetMysteryUseConfirm_desc: ['{0}将变为{1}的{2}', '{0} turns into {2} ({1})'],
    UIPetMysteryUseConfirm_gx: ['请先勾选确认', 'Tick the box first'],
  }),
];

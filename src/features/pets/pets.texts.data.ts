import { texts } from '../../app/data';

export default [
  texts({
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

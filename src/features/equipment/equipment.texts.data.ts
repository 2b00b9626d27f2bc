import { texts } from '../../app/data';

export default [
  texts({
    equipment: ['穿戴', 'Equip'],
    chuShou: ['出售', 'Sell'],
    fenjie: ['分解', 'Recycle'],
    tongGuanChapterIdToOpenGem: ['通关冒险第{0}章后开启宝石槽', 'Clear chapter {0} to unlock the gem slot'],
    noPromptsThisLogin: ['本次登录不再提示', 'Don’t ask again until my next login'],
    notCheckedToConfirm: ['请先勾选确认', 'Tick the box first'],
  }),

  texts({
    UIShowEquip_title: ['当前装备', 'Current'],
    UIShowEquip_new: ['新获得', 'New'],
    UIShowEquip_takenOff: ['刚换下', 'Old'],
    UIShowEquip_swapBack: ['换回', 'Swap Back'],
    UIShowEquip_sellBrings: ['出售可获得金币和经验', 'Sell it for gold and experience'],
    UIShowEquip_sellInstead: [
      '出售可获得金币，也可切换为分解',
      'Sell it for gold, or recycle it to improve other gear',
    ],
    UIShowEquip_fenJieBrings: [
      '分解可获得附魔之尘，也可切换为出售',
      'Recycle it to improve other gear, or sell it for gold',
    ],
    UIShowEquip_later: ['稍后处理', 'Later'],
    UIShowEquipConfirm_title: ['珍贵装备', 'Valuable Gear'],
    UIShowEquipConfirm2_title: ['更好的装备', 'Better Gear'],
    UIShowEquipConfirm2_equipSell: ['这件装备看起来很珍贵，确定要出售吗？', 'This looks valuable. Sell it anyway?'],
    UIShowEquipConfirm2_confirmSell: ['确认出售', 'Yes, sell it'],
    UIShowEquipConfirm2_equipFenJie: [
      '这件装备看起来很珍贵，确定要分解吗？',
      'This looks valuable. Recycle it anyway?',
    ],
    UIShowEquipConfirm2_confirmFenJie: ['确认分解', 'Yes, recycle it'],
    UIShowEquipConfirm2_gaojiequipSell: [
      '这件装备的生命、攻击、防御和速度都不低于当前装备，确定要出售吗？',
      'This is better than what you’re wearing. Sell it anyway?',
    ],
    UIShowEquipConfirm2_gaojiequipFenJie: [
      '这件装备的生命、攻击、防御和速度都不低于当前装备，确定要分解吗？',
      'This is better than what you’re wearing. Recycle it anyway?',
    ],
  }),

  texts({
    UIEquipTips_enchant: ['附魔', 'Enchant'],
    UIEquipTips_enchantLevel: ['附魔', 'Enchant'],
    UIEquipTips_notActive: ['未激活', 'Not Active'],
    UIEquipTips_appearance: ['幻化', 'Skins'],
    UIEquipTips_hasAppearance: ['已选择幻化', 'Skin in use'],
    UIEquipTips_noAppearance: ['未选择幻化', 'No skin in use'],
  }),

  texts({
    UIEquipAppearance_title: ['装备幻化', 'Choose a Skin'],
    UIEquipAppearance_desc: [
      '可将装备幻化为曾获得过的装备外观',
      'Your gear can look like any piece you have ever owned',
    ],
    UIEquipAppearance_btnHuanHua: ['幻化', 'Use'],
    UIEquipAppearance_inUse: ['已幻化', 'In Use'],
  }),
];

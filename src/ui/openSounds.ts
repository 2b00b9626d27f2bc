/** What the opening of some panels sounds like: fields of the sound table, by the name of the layout. */
export const OPEN_SOUNDS: Partial<Record<string, keyof GameTables['Sound']>> = {
  UIExplore: 'panel_explore',
  UIFightList: 'panel_battle',
  UIMailbox: 'panel_mail',
  UIShop: 'panel_merchant',
  UIGemPanel: 'panel_gem',
  UIRank: 'panel_open',
  UISetting: 'panel_open',
  UINotice: 'panel_open',
  UIFightListSecond: 'panel_open',
  UIBoxLevelUp: 'panel_open',
};

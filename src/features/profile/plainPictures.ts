/** What a figure shows that wears nothing. */
export const plainPictures = {
  weapon: 'Equip_01_01_08_weapon',
  shield: 'Equip_01_01_12_shield',
  leg2: 'Equip_01_01_01_leg',
  leg3: 'Equip_01_01_01_leg',
  armr: 'Equip_01_01_01_arm',
  arml: 'Equip_01_01_01_arm',
  head: 'Equip_01_01_01_head',
  body: 'Equip_01_01_02_body',
} as const;

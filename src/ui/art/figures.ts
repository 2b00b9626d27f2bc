/*
 * Draws the starter equipment, the horse and the chest, and builds the skeletons that wear them.
 * The two part tables tie them together: each maps a part of a skeleton to the name of a picture.
 */
import {
  arm,
  body,
  chest,
  type Drawing,
  head,
  leg,
  mount,
  mountAlone,
  openingChest,
  person,
  rider,
  shield,
  weapon,
} from '../../../tools/art';

/** What a new player wears, under the names that equipment pictures have: "<item icon>_<part>". */
const starter: Record<string, Drawing> = {
  Equip_01_01_01_head: head('boy-light'),
  Equip_01_01_01_arm: arm({ cloth: '#5b8fe0' }),
  Equip_01_01_01_leg: leg({ cloth: '#7b6a5c', boot: '#8a5630' }),
  Equip_01_01_02_body: body({ cloth: '#5b8fe0', trim: '#8a5630' }),
  Equip_01_01_08_weapon: weapon('dagger', { angle: 135 }),
  Equip_01_01_12_shield: shield('#4a9be8', '#d9dde4'),
};

/**
 * Both legs share one picture, and so do both arms. The values have to match the keys of
 * `starter`.
 */
const STARTER_PARTS = {
  weapon: 'Equip_01_01_08_weapon',
  shield: 'Equip_01_01_12_shield',
  head: 'Equip_01_01_01_head',
  leg2: 'Equip_01_01_01_leg',
  leg3: 'Equip_01_01_01_leg',
  armr: 'Equip_01_01_01_arm',
  arml: 'Equip_01_01_01_arm',
  body: 'Equip_01_01_02_body',
};

/**
 * Four legs use two pictures: 1 and 4 share one, 2 and 3 the other.
 */
const HORSE_PARTS = {
  h_tail: 'h_tail',
  h_leg1: 'h_leg1',
  h_leg2: 'h_leg2',
  h_leg3: 'h_leg2',
  h_leg4: 'h_leg1',
  h_body1: 'h_body1',
  h_body2: 'h_body2',
  h_neck: 'h_neck',
  h_head: 'h_head',
};

/**
 * The prefix 'h' recurs in the values of `HORSE_PARTS`, and 'chest' in the call of `openingChest`;
 * change them together.
 */
export const figures: Record<string, Drawing> = {
  ...starter,
  ...mount('h', { coat: '#a3673f', mane: '#4a3036', saddle: '#d8483e' }),
  ...chest('chest'),
};

/** Those named "bones" carry no pictures: nodes with the worn pictures follow their bones. */
export const skeletons = {
  'spine/chest': openingChest('chest'),
  'spine/person': person(STARTER_PARTS),
  'spine/rider': rider({ ...STARTER_PARTS, ...HORSE_PARTS }),
  'spine/horse': mountAlone(HORSE_PARTS),
  'spine/person_bones': person(),
  'spine/rider_bones': rider(),
  'spine/horse_bones': mountAlone(),
};

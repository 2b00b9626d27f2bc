import { errors, table } from '../../app/data';
import { EMItemType, EMQuality } from '../../items/enums';
import { appearanceId, EQUIP_BUNDLE, GEAR_SETS, GEAR_SLOTS, gearIcon, gearId, gearName, VISIBLE_SLOTS } from './gear';

declare global {
  interface GameTables {
    /** What drops from boxes, by its item's id. */
    Equip: {
      id: number;
      /** The player is asked before he sells or decomposes it. */
      sellAlert: boolean;
      /** The look that whoever gets the piece may wear from then on (row of EquipAppearance); 0: none. */
      appearance: number;
    };
    /** The looks of equipment, by their items' ids. */
    EquipAppearance: {
      id: number;
      /** Whether players can see that there is such a look. */
      show: boolean;
    };
  }
}

/** From this quality on a piece is too good to lose by a slip of the finger. */
const VALUABLE = EMQuality.Red_7;

const pieces = GEAR_SLOTS.flatMap((slot) =>
  GEAR_SETS.map((set) => ({
    slot,
    quality: set.quality,
    name: gearName(slot, set),
    icon: gearIcon(slot, set.quality),
    hasLook: VISIBLE_SLOTS.includes(slot),
  })),
);
const looks = pieces.filter(({ hasLook }) => hasLook);

export default [
  table(
    'Item',
    {
      type: EMItemType.Equip,
      resBundle: EQUIP_BUNDLE,
      desc: ['从宝箱中获得的装备。', 'Gear from a chest.'],
    },
    pieces.map(({ slot, quality, name, icon }) => ({ id: gearId(slot, quality), subtype: slot, quality, name, icon })),
  ),
  table(
    'Equip',
    pieces.map(({ slot, quality, hasLook }) => ({
      id: gearId(slot, quality),
      sellAlert: quality >= VALUABLE,
      appearance: hasLook ? appearanceId(slot, quality) : 0,
    })),
  ),

  table(
    'Item',
    { type: EMItemType.Appearances, resBundle: EQUIP_BUNDLE, desc: ['装备的外观。', 'A new look for your gear.'] },
    looks.map(({ slot, quality, name, icon }) => ({
      id: appearanceId(slot, quality),
      subtype: slot,
      quality,
      name,
      icon,
    })),
  ),
  table(
    'EquipAppearance',
    looks.map(({ slot, quality }) => ({ id: appearanceId(slot, quality), show: true })),
  ),

  errors({
    EQUIP_PENDING: ['请先处理当前宝箱', 'Equip or sell your last find first'],
    EQUIP_NONE_PENDING: ['该装备已经处理过了', 'You have already dealt with this'],
  }),
];

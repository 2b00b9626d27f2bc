import { errors, type Row, table } from '../../app/data';
import { EMEquipSlot } from '../../generated/records';
import { EMItemType, EMPropertyType as Type, EMValueItemId as Value } from '../../items/enums';
import { FESTIVAL_MOUNTS, type MountKind, WILD_MOUNTS } from './kinds';

declare global {
  interface GameTables {
    /** The mounts; a mount's row has the id of its item. */
    Mounts: {
      id: number;
      /** First part of the names of its pictures. */
      skeleton: string;
      quality: number;
      /** Whole stages of five levels. */
      maxLevel: number;
      /** What a level costs: the item, and how many of it in each stage. */
      levelUpCostType: number;
      levelUpCostValue: number[];
      /** Its attributes at the first level. */
      defaultAttributeType: number[];
      defaultAttributeValue: number[];
      /** What exploring brings; the first row says it for all. */
      exploreOutputType: number;
    };
  }
}

/** By quality: the grain for a level in each stage, and what each attribute begins with. */
const GROWTH: Record<number, { costs: number[]; base: number; special: number }> = {
  2: { costs: [30, 60], base: 0.02, special: 0.01 },
  3: { costs: [40, 90], base: 0.03, special: 0.015 },
  4: { costs: [60, 120, 240], base: 0.05, special: 0.02 },
  5: { costs: [90, 200, 400], base: 0.08, special: 0.03 },
  7: { costs: [150, 350, 700, 1200], base: 0.12, special: 0.05 },
};

function growth({ id, look, quality, special }: MountKind): Row<'Mounts'> {
  const { costs, base, special: gift } = GROWTH[quality];
  return {
    id,
    skeleton: look,
    quality,
    maxLevel: 5 * costs.length,
    levelUpCostType: Value.Grain,
    levelUpCostValue: costs,
    defaultAttributeType: [Type.MountHp, Type.MountAtk, Type.MountDef, ...special],
    defaultAttributeValue: [base, base, base, ...special.map(() => gift)],
    exploreOutputType: Value.Grain,
  };
}

const kinds = [...FESTIVAL_MOUNTS, ...WILD_MOUNTS];

export default [
  table(
    'Item',
    { type: EMItemType.Equip, subtype: EMEquipSlot.Mounts, resBundle: '' },
    kinds.map(({ id, look, quality, name, desc }) => ({ id, quality, name, desc, icon: `mount_${look}` })),
  ),
  table('Mounts', kinds.map(growth)),

  errors({
    MOUNT_NO_CELL: ['坐骑栏已满，请先放生或扩充', 'Your stable is full. Release a mount or add a stall.'],
    MOUNT_RIDDEN: ['正在骑乘的坐骑不能这样做', 'You’re riding it. Ride another one first.'],
    MOUNT_EXPLORING: ['这只坐骑正在探索', 'This mount is exploring'],
    MOUNT_MAX_LEVEL: ['坐骑已达到最高等级', 'This mount is at max level'],
  }),
];

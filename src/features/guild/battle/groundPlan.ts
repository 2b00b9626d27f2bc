import { EMGuildBattleSlotType as Type } from '../../../generated/records';

/** A ground of the map: a rectangle of cells, counted from 1 in the upper left corner. */
export interface Ground {
  id: number;
  type: Type;
  /** Of what grows there, or of who defends it. */
  level: number;
  line: number;
  column: number;
  width: number;
  height: number;
  /** The grounds that touch it. */
  sideSlots: number[];
  /** The stronghold that guards it. */
  masterSlot: number[];
  /** What a stronghold guards. */
  ownSlots: number[];
}

/**
 * The upper left quarter; the others mirror it, so that all guilds have the same way. Each letter is four cells, and the
 * four letters of a hall or a stronghold are one ground.
 */
const QUARTER = [
  'HHLttXXl.o',
  'HHMt.XXlto',
  'BGSorrl.t.',
  'oP.tXXoltr',
  'tl.oXXtr.l',
  'XXto.l.XXt',
  'XXrl.toXXo',
  'r.tXXl.rl.',
  'lo.XXt.otr',
  't.lro.lrto',
];

const TYPES: Record<string, Type> = {
  H: Type.Hall,
  M: Type.MineField,
  L: Type.LumberMill,
  B: Type.Bread,
  S: Type.Blacksmith,
  P: Type.Hospital,
  G: Type.Guard,
  t: Type.Tree,
  o: Type.Ore,
  r: Type.River,
  l: Type.Land,
  X: Type.Stronghold,
  '.': Type.Empty,
};
const LARGE = 'HX';
/** Cells of a letter, in each direction. */
const STEP = 2;
const LETTERS = 2 * QUARTER.length;
const RESOURCES = [Type.Tree, Type.Ore, Type.River, Type.Land];

const inQuarter = (place: number) => Math.min(place, LETTERS - 1 - place);
const letterAt = (row: number, column: number) => QUARTER[inQuarter(row)]?.[inQuarter(column)] ?? '';

/** All grounds of the battle map, line by line. */
export function planGrounds(): Ground[] {
  const grounds: Ground[] = [];
  const covered = new Map<string, Ground>();
  for (let row = 0; row < LETTERS; row++) {
    for (let column = 0; column < LETTERS; column++) {
      if (covered.has(`${row} ${column}`)) continue;
      const letter = letterAt(row, column);
      const size = LARGE.includes(letter) ? 2 : 1;
      const line = row * STEP + 1;
      const ground: Ground = {
        id: 0,
        type: TYPES[letter],
        // Richer, and better defended, towards the middle.
        level: 1 + Math.floor((inQuarter(row) + inQuarter(column)) / 7),
        line,
        column: column * STEP + 1,
        width: size * STEP,
        height: size * STEP,
        sideSlots: [],
        masterSlot: [],
        ownSlots: [],
      };
      ground.id = 100 * line + ground.column;
      if (ground.type <= Type.Guard || ground.type === Type.Empty) ground.level = 1;
      grounds.push(ground);
      for (let y = 0; y < size; y++) for (let x = 0; x < size; x++) covered.set(`${row + y} ${column + x}`, ground);
    }
  }
  for (const ground of grounds)
    ground.sideSlots = grounds.filter((other) => touches(ground, other)).map(({ id }) => id);
  const byId = new Map(grounds.map((ground) => [ground.id, ground]));
  for (const stronghold of grounds.filter(({ type }) => type === Type.Stronghold)) {
    for (const id of stronghold.sideSlots) {
      const side = byId.get(id)!;
      // Each has one guard.
      if (!RESOURCES.includes(side.type) || side.masterSlot.length > 0) continue;
      side.masterSlot = [stronghold.id];
      stronghold.ownSlots.push(id);
    }
  }
  return grounds;
}

function touches(one: Ground, other: Ground) {
  const gapX = Math.max(one.column, other.column) - Math.min(one.column + one.width, other.column + other.width);
  const gapY = Math.max(one.line, other.line) - Math.min(one.line + one.height, other.line + other.height);
  return one !== other && ((gapX === 0 && gapY < 0) || (gapY === 0 && gapX < 0));
}

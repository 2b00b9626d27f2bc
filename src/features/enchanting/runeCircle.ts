/** The worktable that the layout shows and the art draws. */
export const TABLE = { width: 626, height: 410 };

/** The stone disc on it, in the table's picture, and how flat it lies. */
export const DISC = { x: TABLE.width / 2, y: 272, radius: 244, flat: 0.47 };

/** As many as an enchantment has levels. */
export const RUNES = 20;
/** Signs that there are; each comes more than once. */
export const SIGNS = 10;

/** Where a rune stands on the disc, the first one in front, the others clockwise. */
export function runePlace(index: number) {
  const angle = ((index / RUNES) * 360 + 90) * (Math.PI / 180);
  const radius = DISC.radius * 0.84;
  const x = DISC.x + radius * Math.cos(angle);
  const y = DISC.y + DISC.flat * radius * Math.sin(angle);
  // What is nearer looks larger.
  const scale = 0.96 + 0.16 * Math.sin(angle);
  return { x, y, scale: [scale, scale * 0.62] as const };
}

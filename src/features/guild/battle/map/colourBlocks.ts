/** A rectangle of one colour on the small map; places count from 1. */
export interface ColourBlock {
  colorType: number;
  line: number;
  col: number;
  w: number;
  h: number;
}

/** The few rectangles that draw a grid of colours on a ground of the most frequent one. */
export function colourBlocks(grid: number[][]) {
  const blocks: ColourBlock[] = [];
  const covered = new Set<number>();
  const columns = grid[0]?.length ?? 0;
  grid.forEach((row, y) => {
    row.forEach((colorType, x) => {
      if (covered.has(y * columns + x)) return;
      let w = 1;
      while (x + w < columns && row[x + w] === colorType) w++;
      const isWhole = (line?: number[]) => line?.slice(x, x + w).every((colour) => colour === colorType);
      let h = 1;
      while (isWhole(grid[y + h])) h++;
      for (let line = y; line < y + h; line++) {
        for (let column = x; column < x + w; column++) covered.add(line * columns + column);
      }
      blocks.push({ colorType, line: y + 1, col: x + 1, w, h });
    });
  });
  const counts = new Map<number, number>();
  for (const { colorType } of blocks) counts.set(colorType, (counts.get(colorType) ?? 0) + 1);
  const most = Math.max(0, ...counts.values());
  const defaultColorId = [...counts].find(([, count]) => count === most)?.[0] ?? 0;
  return { defaultColorId, list: blocks.filter(({ colorType }) => colorType !== defaultColorId) };
}

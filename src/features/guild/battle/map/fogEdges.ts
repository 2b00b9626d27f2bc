/** A place on the grid that covers whole cells, counted from 1 in the upper left corner. */
interface Area {
  line: number;
  column: number;
  width: number;
  height: number;
}

type IsFar = (line: number, column: number) => boolean;

/** Width of the gap around what a ground shows. */
const GAP = 4;

/** Where the condition holds without a break: first and last place, from 0. */
function runs(count: number, isSo: (place: number) => boolean) {
  const found: [first: number, last: number][] = [];
  for (let place = 0; place < count; place++) {
    if (!isSo(place)) continue;
    const run = found.at(-1);
    if (run?.[1] === place - 1) run[1] = place;
    else found.push([place, place]);
  }
  return found;
}

/** Where thick fog in the row above or below a ground drifts into it: left end and width, in units. */
export function driftingFog({ column, width }: Area, line: number, gridPx: number, isFar: IsFar) {
  return runs(width, (x) => isFar(line, column + x)).flatMap(([first, last]) => {
    const left = first * gridPx + (isFar(line, column + first - 1) ? -GAP : GAP);
    const right = (last + 1) * gridPx + (isFar(line, column + last + 1) ? GAP : -GAP);
    return right > left ? [[left, right - left]] : [];
  });
}

/** Where thick fog beside thick fog closes the gap between them: distance from the top and height, in units. */
export function joiningFog({ height, line }: Area, column: number, gridPx: number, isFar: IsFar) {
  return runs(height, (y) => isFar(line + y, column)).map(([first, last]) => [
    first * gridPx,
    (last - first + 1) * gridPx + (last === height - 1 ? GAP : 0),
  ]);
}

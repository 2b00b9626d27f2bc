import { type Drawing, drawing, ellipse, radial } from '../../../../tools/art';

/** The white track of a blade, pointed at both ends. */
export function streak(width: number, height: number): Drawing {
  const light = radial([
    ['#ffffff', 0],
    ['#ffffff', 0.5, 0.9],
    ['#ffffff', 1, 0],
  ]);
  return drawing(width, height, ellipse(width / 2, height / 2, width / 2, height / 2, { fill: light }), { scale: 1 });
}

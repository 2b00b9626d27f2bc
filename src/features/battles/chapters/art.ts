import { art, blur, drawing, ellipse, emoji, linear, path, rect, scatter } from '../../../../tools/art';

/** Design units: as wide as the page has room for. */
const WIDTH = 686;
const RADIUS = 30;
const THING = 150;

/** What lies in the shade of a hill's ridge, down to its foot. */
const SHADE = '#c8c8c8';

/** A chain of hills with light from above. */
function hills(height: number, ridge: string) {
  const light = linear(['#ffffff', ['#ffffff', 0.25], SHADE]);
  return drawing(WIDTH, height, path(`M0 ${height} ${ridge} V${height} Z`, { fill: light }), { scale: 1.2 });
}

/** White above, clear below: the deeper colour of the sky. Only its middle stretches. */
function dusk() {
  const fade = linear([
    ['#ffffff', 0],
    ['#ffffff', 0.25, 0.85],
    ['#ffffff', 1, 0],
  ]);
  const shape = `M0 400 V${RADIUS} Q0 0 ${RADIUS} 0 H${80 - RADIUS} Q80 0 80 ${RADIUS} V400 Z`;
  return drawing(80, 400, path(shape, { fill: fade }), { sliced: [RADIUS, 2, RADIUS, RADIUS], scale: 1 });
}

/** Where fighters have trodden the ground: a lighter clearing, with tufts and pebbles that grow towards the viewer. */
function field() {
  const [width, height] = [WIDTH, 700];
  const clearing = ellipse(width / 2, 140, 290, 96, { fill: '#ffffff', opacity: 0.5, filter: blur(20) });
  const strewn = Array.from({ length: 120 }, (_, i) => {
    const depth = scatter(i + 301);
    const [x, y, size] = [scatter(i + 1) * width, 30 + depth * (height - 60), 3 + depth * 7];
    if (i % 3 === 0) return ellipse(x, y, size * 1.3, size * 0.8, { fill: '#ffffff', opacity: 0.55 });
    const blades = `M${x - size} ${y} q${size * 0.4} ${-size} ${-size * 0.3} ${-size * 1.7} M${x} ${y} v${-size * 2.1} M${x + size} ${y} q${-size * 0.4} ${-size} ${size * 0.3} ${-size * 1.7}`;
    return path(blades, { stroke: '#2e3a2e', width: 2, opacity: 0.3 });
  });
  return drawing(width, height, clearing + strewn.join(''), { scale: 1 });
}

export default art({
  land_dusk: dusk(),
  land_far: hills(200, 'V150 C70 60 130 20 190 90 S300 190 360 120 S470 10 540 60 S640 150 686 90'),
  land_near: hills(180, 'V40 C120 4 210 10 330 34 S560 54 686 16'),
  land_ground: drawing(16, 16, rect(0, 0, 16, 16, 0, { fill: SHADE })),
  land_field: field(),
  land_tree: emoji('deciduous-tree', { size: THING }),
  land_pine: emoji('evergreen-tree', { size: THING }),
  land_palm: emoji('palm-tree', { size: THING }),
  land_maple: emoji('deciduous-tree', { size: THING, hue: -70 }),
  land_cactus: emoji('cactus', { size: THING }),
  land_stone: emoji('rock', { size: THING }),
  land_grave: emoji('headstone', { size: THING }),
  land_volcano: emoji('volcano', { size: THING }),
});

import { clip, compose, ellipse, emoji, group, linear, place, rect } from '../../../../tools/art';

const WIDTH = 600;
const HEIGHT = 380;

type Actor = [emoji: string, x: number, y: number, size: number];

/** A page's picture: somebody on a meadow. */
function scene(...actors: Actor[]) {
  const ground =
    rect(0, 0, WIDTH, HEIGHT, 28, { fill: linear(['#a9ddff', '#e8f8ff']) }) +
    group(ellipse(120, 400, 330, 150, { fill: '#8fd16a' }) + ellipse(470, 420, 360, 150, { fill: '#79c257' }), {
      clip: clip(rect(0, 0, WIDTH, HEIGHT, 28, { fill: '#000000' })),
    });
  return compose(WIDTH, HEIGHT, [
    ground,
    ...actors.map(([name, x, y, size]) => place(emoji(name, { size }), { x, y })),
  ]);
}

export const guidePictures = {
  pet_guide_hatch: scene(
    ['egg', 130, 250, 130],
    ['sparkles', 235, 170, 70],
    ['hatching-chick', 320, 235, 150],
    ['baby-chick', 490, 245, 140],
  ),
  pet_guide_merge: scene(
    ['baby-chick', 100, 240, 120],
    ['nesting-dolls', 240, 235, 120],
    ['sparkles', 340, 160, 80],
    // Luck decides who comes.
    ['red-question-mark', 470, 225, 150],
  ),
  pet_guide_battle: scene(
    ['owl', 110, 150, 100],
    ['hedgehog', 90, 270, 100],
    ['dragon', 270, 220, 200],
    ['crossed-swords', 410, 170, 90],
    ['ogre', 510, 245, 130],
  ),
};

import { stage } from '../../engine';

/** Width by height below which a screen has room for a higher logo. */
const TALL_SCREEN = 0.562;

/** Units from the middle of the screen up to the logo, from the first scene to the login panel. */
export function logoHeight() {
  const { width, height } = stage.visibleSize;
  return width / height < TALL_SCREEN ? 500 : 440;
}

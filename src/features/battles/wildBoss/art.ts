import { art, emoji, head } from '../../../../tools/art';
import { BOSSES, bossPicture } from './bosses';

export default art(
  Object.fromEntries(
    BOSSES.flatMap(({ face, hat }, index) => {
      const picture = bossPicture(index + 1);
      return [
        [picture, emoji(face)],
        [`${picture}_head`, head(face, hat ? { emoji: hat, size: 50, y: -28 } : undefined)],
      ];
    }),
  ),
);

import { art, breathe, emoji, motion, puppet } from '../../../tools/art';
import { WINGS } from './kinds';

export default WINGS.map(({ look }) =>
  art(
    { [`wing_${look}`]: emoji('feather') },
    {
      skeletons: {
        [`effect/wing/${look}`]: puppet({
          parts: { wing: { picture: `wing_${look}` } },
          motions: { stand: motion(2, { wing: breathe() }) },
        }),
      },
    },
  ),
);

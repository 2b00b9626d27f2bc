import type { Puppet } from '../../../tools/art';
import { Worn } from '../profile/figure';

/** Parts that only carry others. */
const BARE = ['figure', 'mount', 'whole'];
/** The far legs show the same pictures as the near ones; the other parts of the mount are called like them. */
const FAR_LEGS: Record<string, string> = { h_leg3: 'h_leg2', h_leg4: 'h_leg1' };

const pictureOf = (part: string) => (part.startsWith('h_') ? (FAR_LEGS[part] ?? part) : undefined);

/** The pictures of a mount, and of whoever sits on it, in drawing order. */
export const picturesOn = ({ parts }: Puppet) =>
  Object.entries(parts)
    .filter(([part]) => !BARE.includes(part))
    .map(([part, { pivot }]) => <Worn part={part} image={pictureOf(part)} pivot={pivot} />);

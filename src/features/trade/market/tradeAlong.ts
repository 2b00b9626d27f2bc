import type { Server } from '../../../../server';
import type { GDTradeMember } from '../../../generated/records';

/** What a trader whom nobody plays makes of his assets with one boat: least and most. */
const GAIN = [0.95, 1.3] as const;

/** Lets those trade with the new boat whom nobody plays. */
export function tradeAlong({ clock, random }: Server, members: readonly GDTradeMember[]) {
  const [least, most] = GAIN;
  for (const member of members) {
    member.assets = Math.round(member.assets * (least + (most - least) * random.next()));
    member.tradeTime = clock.now();
  }
}

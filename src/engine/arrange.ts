import { guarded } from './report';

/** Puts nodes in their places, late in the frame when all sizes are known. */
interface Arranger {
  arrange(): void;
}

/** How often one frame follows changes that arranging itself makes: a row grows its list, which grows its page. */
const ROUNDS = 10;

let waiting = new Set<Arranger>();

/** Arranges before the next picture, once however often it is asked. */
export function arrangeSoon(arranger: Arranger) {
  waiting.add(arranger);
}

/** Late in each frame. What doesn't settle goes on in the next one. */
export function arrangeAll() {
  for (let round = 0; round < ROUNDS && waiting.size > 0; round++) {
    const now = waiting;
    waiting = new Set();
    for (const arranger of now) guarded(() => arranger.arrange());
  }
}

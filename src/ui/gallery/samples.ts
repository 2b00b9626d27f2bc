import type { GameApplication } from '../../game/GameApplication';

/** Bundle of the gallery's own layouts (`*.gallery.prefab.tsx`). */
export const GALLERY = 'gallery';

/** What a `*.gallery.ts` exports by default: what to show, by the name on its button. */
export type Samples = Record<string, (game: GameApplication) => unknown>;

import type { GameApplication } from '../../app/GameApplication';
import { UIGalleryPage } from './UIGalleryPage';

/** Bundle of the gallery's own layouts (`*.gallery.prefab.tsx`). */
export const GALLERY = 'gallery';

/** What a `*.gallery.ts` exports by default: what to show, by the name on its button. */
export type Samples = Record<string, (game: GameApplication) => unknown>;

/** Shows a layout that needs no code. Its view is `UIGalleryPage`. */
export function showPage(path: string) {
  return (game: GameApplication) => {
    UIGalleryPage.prefabUrl = path;
    return game.guiManager.pushPanel(UIGalleryPage, undefined, GALLERY);
  };
}

import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { UIItemsEx } from '../lists/UIItemsEx';
import { Panel } from '../Panel';
import { GALLERY, type Samples } from './samples';

/** One button for each sample. */
export class UIGalleryMenu extends Panel.with({ samples: UIItemsEx }) {
  override showMask = false;
  static override prefabUrl = 'prefabs/dev/UIGalleryMenu';
  static override bundleName = GALLERY;
  override depth = IPanelDepth.PanelMain;

  override async onShow(game: GameApplication) {
    const files = import.meta.glob<Samples>('../../**/*.gallery.ts', { import: 'default' });
    const samples = await Promise.all(Object.values(files).map((load) => load()));
    this.samples.setData(
      game,
      samples.flatMap((one) => Object.entries(one)),
    );
  }
}

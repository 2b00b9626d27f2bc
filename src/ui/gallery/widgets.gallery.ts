import { IPanelDepth } from '../IPanelDepth';
import type { Samples } from './samples';
import { showPage } from './UIGalleryPage';
import { UIListGallery } from './UIListGallery';
import { UIWidgetGallery } from './UIWidgetGallery';

export default {
  Widgets: ({ guiManager }) => guiManager.pushPanel(UIWidgetGallery),
  Lists: ({ guiManager }) => guiManager.pushPanel(UIListGallery),
  'Kit, page': showPage('prefabs/dev/UIGallery'),
  'Kit, rows': async (game) => {
    await showPage('prefabs/dev/UIGalleryTabs', { depth: IPanelDepth.PanelOne })(game);
    await showPage('prefabs/dev/UIGalleryRows', { showMask: false })(game);
  },
  'Kit, dialog': showPage('prefabs/dev/UIGalleryDialog'),
  'Kit, purchase': showPage('prefabs/dev/UIGalleryBuyDialog'),
} satisfies Samples;

import type { Samples } from './samples';
import { showPage } from './UIGalleryPage';
import { UIListGallery } from './UIListGallery';
import { UIWidgetGallery } from './UIWidgetGallery';

export default {
  Widgets: ({ guiManager }) => guiManager.pushPanel(UIWidgetGallery),
  Lists: ({ guiManager }) => guiManager.pushPanel(UIListGallery),
  'Kit, page': showPage('prefabs/dev/UIGallery'),
  'Kit, rows': showPage('prefabs/dev/UIGalleryRows'),
  'Kit, dialog': showPage('prefabs/dev/UIGalleryDialog'),
  'Kit, purchase': showPage('prefabs/dev/UIGalleryBuyDialog'),
} satisfies Samples;

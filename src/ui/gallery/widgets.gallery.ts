import type { Samples } from './samples';
import { showPage } from './UIGalleryPage';
import { UIListGallery } from './UIListGallery';
import { UIWidgetGallery } from './UIWidgetGallery';

export default {
  Widgets: ({ guiManager }) => guiManager.pushPanel(UIWidgetGallery),
  Lists: ({ guiManager }) => guiManager.pushPanel(UIListGallery),
  'Kit, page': showPage('prefabs/dev/UIGallery'),
  'Kit, dialog': showPage('prefabs/dev/UIGalleryDialog'),
} satisfies Samples;

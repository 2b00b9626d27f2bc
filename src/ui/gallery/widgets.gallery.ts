import { GALLERY, type Samples, showPage } from './samples';
import { UIListGallery } from './UIListGallery';
import { UIWidgetGallery } from './UIWidgetGallery';

export default {
  Widgets: ({ guiManager }) => guiManager.pushPanel(UIWidgetGallery, undefined, GALLERY),
  Lists: ({ guiManager }) => guiManager.pushPanel(UIListGallery, undefined, GALLERY),
  'Kit, page': showPage('prefabs/dev/UIGallery'),
  'Kit, dialog': showPage('prefabs/dev/UIGalleryDialog'),
} satisfies Samples;

/*
 * Offers one gallery sample, which opens UIItemGallery as a panel.
 */
import { GALLERY, type Samples } from '../../ui/gallery/samples';
import { UIItemGallery } from './UIItemGallery';

export default {
  'Items and rewards': ({ guiManager }) => guiManager.pushPanel(UIItemGallery, undefined, GALLERY),
} satisfies Samples;

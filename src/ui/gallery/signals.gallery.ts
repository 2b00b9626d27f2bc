import { GALLERY, type Samples } from './samples';
import { UISignalGallery } from './UISignalGallery';

export default {
  'Red dots, effects, prompts, gestures': ({ guiManager }) => guiManager.pushPanel(UISignalGallery, undefined, GALLERY),
} satisfies Samples;

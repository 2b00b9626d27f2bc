import type { Samples } from './samples';
import { UISignalGallery } from './UISignalGallery';

export default {
  'Dots, effects, gestures': ({ guiManager }) => guiManager.pushPanel(UISignalGallery),
} satisfies Samples;

import type { Samples } from '../../ui/gallery/samples';
import { PATRON_TITLE, titleOfChapter } from './titles.data';

/** Two titles, one after the other. */
const target = [{ templateId: PATRON_TITLE }, { templateId: titleOfChapter(8)! }];

export default {
  NewTitles: ({ guiManager }) => guiManager.pushPanel('UIShowGetTitle', { target, showEffect: false }),
  NewTitlesWithEffect: ({ guiManager }) => guiManager.pushPanel('UIShowGetTitle', { target, showEffect: true }),
} satisfies Samples;

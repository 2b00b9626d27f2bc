import { art, compose, emoji, place } from '../../../tools/art';

/** Nothing to scan, as long as the operator's code isn't there: `art/uiservice_code.png` beside this file. */
const helpDesk = () =>
  compose(300, 300, [
    place(emoji('speech-balloon', { size: 250 }), { x: 150, y: 150 }),
    place(emoji('headphone', { size: 130 }), { x: 150, y: 138 }),
  ]);

export default art({
  /** Videos as players of the ByteDance host know them. */
  icon_video_douyin: emoji('movie-camera'),
  uiservice_code: helpDesk(),
});

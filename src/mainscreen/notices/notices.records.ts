import { GDPlayer } from '../../net/player.records';
import { addFields, address, entity, int32, map, text } from '../../net/records';

/** What the operator announces to all players. */
export const GDNotices = entity(
  {
    notices: map(
      int32,
      address(() => GDNotice),
    ),
  },
  { requests: {}, notifies: {} },
);

/** One announcement in Simplified Chinese, English (_ch) and Traditional Chinese (_tr). */
export const GDNotice = entity(
  {
    order: int32, // the lowest comes first
    title: text,
    content: text,
    title_ch: text,
    content_ch: text,
    title_tr: text,
    content_tr: text,
  },
  { requests: {}, notifies: {} },
);

addFields(GDPlayer, { notices: address(GDNotices) });

import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import { addFields, address, boolean, entity, int32, int64, map, message, record, text } from '../../net/records';

/** One kind of item in a letter. */
export const GDMailAttachment = record({ itemTemplateId: int32, count: int32 });

export const ReqReadMail = message();
export const RespReadMail = message();
export const ReqDeleteMail = message();
export const RespDeleteMail = message();
export const ReqReceiveAttachments = message();
export const RespReceiveAttachments = message({ awards: map(int32, GDAward) });

/** A letter, in Simplified Chinese, Traditional Chinese (_tr) and English (_ch). */
export const GDMail = entity(
  {
    title: text,
    content: text,
    createdAt: int64,
    expireAt: int64, // 0: never
    attachments: map(int32, GDMailAttachment),
    read: boolean,
    /** The player has taken what was attached. */
    attachmentGot: boolean,
    title_tr: text,
    title_ch: text,
    content_tr: text,
    content_ch: text,
  },
  {
    requests: {
      Read: [ReqReadMail, RespReadMail],
      Delete: [ReqDeleteMail, RespDeleteMail],
      ReceiveAttachments: [ReqReceiveAttachments, RespReceiveAttachments],
    },
  },
);

export const ReqRefreshMailList = message();
export const RespRefreshMailList = message();
export const ReqReceiveAllMails = message();
export const RespReceiveAllMails = message({ awards: map(int32, GDAward) });
export const ReqDeleteAllMails = message();
export const RespDeleteAllMails = message();

/** The player's letters. */
export const GDMailBox = entity(
  { mails: map(text, address(GDMail)) },
  {
    requests: {
      Refresh: [ReqRefreshMailList, RespRefreshMailList],
      ReceiveAll: [ReqReceiveAllMails, RespReceiveAllMails],
      DeleteAll: [ReqDeleteAllMails, RespDeleteAllMails],
    },
  },
);

addFields(GDPlayer, { mailBox: address(GDMailBox) });

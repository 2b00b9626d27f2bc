import { ClientUtil } from '../../app/ClientUtil';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import type { GDMail, GDMailBox } from '../../generated/records';
import { RewardItemData } from '../../items/icons/RewardItemData';
import { hasGift } from './mailState';

/** The player's letters, as they are shown. */
export class MailManager {
  constructor(private readonly game: GameApplication) {}

  /** Null until the player is in the game. */
  getInfo(): GDMailBox | null {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.mailBox);
  }

  /** In the order in which they came. */
  get mails(): GDMail[] {
    return this.game.tesselManager.getEntities(this.getInfo()?.mails.values());
  }

  /** Some letter is unread, or has something in it. */
  get hasNews(): boolean {
    return this.mails.some((mail) => this.isNew(mail));
  }

  isNew(mail: GDMail): boolean {
    return !mail.read || hasGift(mail);
  }

  /** In the player's language if the letter has it. */
  getText(mail: GDMail, field: 'title' | 'content'): string {
    return this.game.languageManager.getTextData(mail, field) || mail[field];
  }

  showSendTimeStr({ createdAt }: GDMail): string {
    return ClientUtil.timeToText(Math.abs(this.game.timerManager.secondsLeft(createdAt)));
  }

  /** When it leaves the box, or that its attachments are taken. */
  showSendTimeStrOrGetSuccStr({ attachments, attachmentGot, expireAt }: GDMail): string {
    if (attachments.size > 0 && attachmentGot) return UIText.yiget;
    const left = this.game.timerManager.secondsLeft(expireAt);
    const text = ClientUtil.timeToText(left, '');
    // Agreed with the operator: in its last minute a letter only says "just now".
    return left < 60 ? text : StringUtil.stringFormat(UIText.houExpire, text);
  }

  getRewardItems({ attachments }: GDMail): RewardItemData[] {
    return [...attachments.values()].map(({ itemTemplateId, count }) => new RewardItemData(itemTemplateId, count));
  }
}

import type { GDMail } from '../../generated/records';

/** Something in the letter waits to be taken. */
export function hasGift({ attachments, attachmentGot }: GDMail): boolean {
  return attachments.size > 0 && !attachmentGot;
}

/** The player has taken what was in it; a letter without attachments he has only to read. */
export function isDone({ attachments, attachmentGot, read }: GDMail): boolean {
  return attachments.size > 0 ? attachmentGot : read;
}

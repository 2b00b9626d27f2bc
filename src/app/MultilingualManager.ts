import type { I18nUITextKeys } from '../generated/I18nUITextKeys';
import { StringUtil } from './StringUtil';
import { UIText } from './UIText';

/** Fixed words, phrases and templates that code puts together: every interface text, as a member under its key. */
export interface MultilingualManager extends Readonly<Record<keyof I18nUITextKeys, string>> {}

// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the members are those of UIText
export class MultilingualManager {
  /** The label of a price in yuan: 6元. */
  getYuan(amount: number) {
    return StringUtil.stringFormat(this.priceInYuan, amount);
  }
}
Object.setPrototypeOf(MultilingualManager.prototype, UIText);

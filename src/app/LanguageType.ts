/** The languages, by the codes under which the data and the players' choices know them. */
export enum LanguageType {
  /** Simplified: what everything is written in. */
  chinese = 'zh',
  /** Not the usual code, but stored like this. */
  english = 'ch',
  TraditionalChinese = 'tr',
}

/** The stored choice. */
export interface LanguageData {
  language: LanguageType;
}

/** The one for a device's language, such as "en-GB". */
export function languageOf(tag: string): LanguageType {
  if (!/^zh\b/i.test(tag)) return LanguageType.english;
  return /-(hant|tw|hk|mo)\b/i.test(tag) ? LanguageType.TraditionalChinese : LanguageType.chinese;
}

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

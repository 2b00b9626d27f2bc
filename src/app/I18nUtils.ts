import { ClientUtil } from './ClientUtil';

/** The text of a key in the current language; nothing before the texts are loaded. */
export function getI18nStr(key: string): string | undefined {
  const language = ClientUtil.game?.languageManager;
  return language?.staticLangConfig ? language.getText(key) : undefined;
}

export { getI18nStr as getI18nDataStr };

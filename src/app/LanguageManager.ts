import { ref, shallowRef } from '@vue/reactivity';
import { host, reportError } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import type { I18nUITextKeys } from '../generated/I18nUITextKeys';
import { Debuger } from './Debuger';
import type { EMBundleName } from './EMBundleName';
import { columnTextId, I18nTableKeys } from './I18nConsts';
import { updateSceneRenderers } from './LanguageDataEx';
import { type LanguageData, LanguageType, languageOf } from './LanguageType';
import { StringDefine } from './StringDefine';
import { LANGUAGES } from './settings';
import { columnReader, listReader, type TranslatedRow, translateColumns } from './translatedColumns';
import { setTextSource } from './UIText';

/** A key that is written out must have a text; one that is put together may be any. */
type TextKey<K extends string> = Record<never, never> extends Record<K, unknown> ? K : K & keyof I18nUITextKeys;

/** Line breaks as the data can write them. */
const LINE_BREAK = '\\n';

/** The current language and its texts. */
export class LanguageManager {
  /** Whether players can choose a language; everything is Chinese until then. */
  isUsed = LANGUAGES;
  private readonly _language = ref<LanguageType | ''>('');
  private readonly texts = shallowRef<Readonly<Record<string, string>> | null>(null);
  /** The current language, or the one whose texts are on their way. */
  private wanted: LanguageType | '' = '';
  private hasInit = false;
  /** Where the server's current settings lie. */
  _dynamicUrlDir = '';

  constructor(private readonly game: GameApplication) {}

  /** The code of the current language; empty until texts are asked for. Reactive, like the texts. */
  get language() {
    return this._language.value;
  }

  /** Whether it is the language that everything is written in. */
  get isOrigin() {
    return this.language === '' || this.language === LanguageType.chinese;
  }

  get staticLangConfig() {
    return this.texts.value;
  }

  // ---- Texts

  /** The key itself when it has no text. */
  getText<K extends string>(key: TextKey<K>): string {
    const text = this.texts.value?.[key];
    return typeof text === 'string' ? text.replaceAll(LINE_BREAK, '\n') : key;
  }

  /** Whether the current language has a text of its own under the key. */
  hasText(key: string) {
    return typeof this.texts.value?.[key] === 'string';
  }

  /** A record's text in the current language: `title`, `title_ch` or `title_tr`. */
  getTextData<T extends object>(data: T, json: keyof T & string): string {
    const field = this.isOrigin ? json : `${json}_${this.language}`;
    return (data as Record<string, string>)[field];
  }

  initUIText() {
    setTextSource((key) => this.getText(key));
  }

  /** The file made for the current language, where there is one; for a picture its name will do. */
  async getAssetPath(
    path: string,
    type: Parameters<GameApplication['assetsManager']['isAssetExists']>[1],
    bundle: EMBundleName,
  ) {
    if (this.isOrigin) return path;
    const { assetsManager } = this.game;
    const variant = `${path}_${this.language}`;
    const exists =
      (await assetsManager.isAssetExists(variant, type, bundle)) || assetsManager.imgNameMap.get(bundle)?.has(variant);
    return exists ? variant : path;
  }

  // ---- Loading

  /** The first texts of a run. */
  async loadData() {
    if (this.texts.value) return;
    this.initUIText();
    await this.load(this.game.localStorageManager.readData(this.getKey(), languageOf(host.language)));
  }

  /** False when there is no such language, or the player chose another meanwhile; then everything stays as it is. */
  private async load(wanted: string): Promise<boolean> {
    const language = this.isUsed ? (wanted as LanguageType) : LanguageType.chinese;
    const path = language === LanguageType.chinese ? 'configLang/ui' : `configLang/data_${language}`;
    const { assetsManager } = this.game;
    if (!(await assetsManager.isAssetExists(path, 'json'))) {
      Debuger.LogWorning(`can not find bundle source ${path}`);
      return false;
    }
    this.wanted = language;
    const texts = await assetsManager.load(path, 'json');
    if (this.wanted !== language) return false;
    this._language.value = language;
    this.texts.value = texts;
    this.updateAllRenders();
    return true;
  }

  /** Makes the translated columns of the game data read in the current language. */
  polyfillConfigs(config: object) {
    if (!this.isUsed) return;
    const start = host.uptime();
    const members = config as Record<string, TranslatedRow | TranslatedRow[] | undefined>;
    for (const [table, { isConfig, keys, arrayKeys }] of Object.entries(I18nTableKeys)) {
      const rows = members[isConfig ? `${table}Config` : `${table}ConfigList`];
      if (!rows) continue;
      const textId = (row: TranslatedRow, column: string) => columnTextId(table, column, isConfig ? undefined : row.id);
      translateColumns([rows].flat(), {
        ...Object.fromEntries(keys.map((column) => [column, columnReader(this, column, textId)])),
        ...Object.fromEntries(arrayKeys.map((column) => [column, listReader(this, column, textId)])),
      });
    }
    Debuger.LogContent(`polyfill configs ${Math.round(host.uptime() - start)}`);
  }

  /** The server's settings carry their languages with them, so there is nothing to load for a new version. */
  async loadDynamic(dir: string) {
    this._dynamicUrlDir = dir;
  }

  updateAllRenders() {
    updateSceneRenderers();
  }

  // ---- The player's choice, kept on the device and with the player on the server

  async changeLanguage(language: LanguageType) {
    if (language === this.wanted) return;
    await this.switchTo(language);
    this.saveServerData();
    this.saveLocalData();
  }

  /** Whether the language changed; a lost download leaves the old one, ready for another try. */
  private async switchTo(language: LanguageType) {
    try {
      return await this.load(language);
    } catch (error) {
      this.wanted = this.language;
      reportError(error);
      return false;
    }
  }

  /** Takes over what the player chose on another device; once per run. */
  async initData() {
    if (this.hasInit) return;
    this.hasInit = true;
    const { language } = this.getData();
    if (language !== this.language && (await this.switchTo(language))) this.saveLocalData();
  }

  getData(): LanguageData {
    const text = this.game.localStorageManager.readServerData(this.getKey(), '');
    try {
      const data = text === '' ? null : JSON.parse(text);
      if (this.isValidLang(data?.language)) return data;
      if (data) Debuger.LogWorning(`invalid language cache ${text}`);
    } catch (error) {
      Debuger.LogWorning(`parse language cache failed ${text} ${error}`);
    }
    // Whoever has never chosen one reads the game in his device's language.
    return { language: this.isUsed ? languageOf(host.language) : LanguageType.chinese };
  }

  saveServerData() {
    const data = JSON.stringify({ language: this.language });
    this.game.localStorageManager.saveServerData(this.getKey(), data, () => this.initData());
  }

  saveLocalData() {
    this.game.localStorageManager.saveData(this.getKey(), this.language);
  }

  getKey() {
    return StringDefine.localStorageKey_SettingLangue;
  }

  isValidLang(language: unknown): language is LanguageType {
    return Object.values(LanguageType).includes(language as LanguageType);
  }
}

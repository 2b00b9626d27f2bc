import type { GameApplication } from '../game/GameApplication';
import type { Row } from './data';
import { LanguageType } from './LanguageType';
import { StringUtil } from './StringUtil';
import { severalOf } from './severalOf';
import { UIText } from './UIText';

// Texts of the game data. Its translated columns read in the current language by themselves.

const name = (_game: GameApplication, row: { readonly name: string }) => row.name;
const desc = (_game: GameApplication, row: { readonly desc: string }) => row.desc;

export {
  desc as getAideEventConfigDesc,
  desc as getAideSkillConfigDesc,
  desc as getAttributeConfigDesc,
  desc as getFishOrderTaskConfigDesc,
  desc as getFishTaskConfigDesc,
  desc as getGuildRaceTaskConfigDesc,
  desc as getHelpConfigDesc,
  desc as getItemConfigDesc,
  desc as getMythicsGroupConfigDesc,
  desc as getPetSkillConfigDesc,
  desc as getTowerLootConfigDesc,
  desc as getTradeRumorConfigDesc,
  desc as getWingsConfigDesc,
  name as getActivityFestivalTurntableConfigName,
  name as getAideAttributeConfigName,
  name as getAideExploreConfigName,
  name as getAideSkillConfigName,
  name as getAttributeConfigName,
  name as getFishEquipConfigName,
  name as getFishFetterConfigName,
  name as getFishOrderTaskConfigName,
  name as getFishSceneConfigName,
  name as getFishTypeConfigName,
  name as getHelpConfigName,
  name as getHomeResourceConfigName,
  name as getItemConfigName,
  name as getMonsterConfigName,
  name as getPetAtlasConfigName,
  name as getPetConfigName,
  name as getPetEggConfigName,
  name as getPetTypeConfigName,
  name as getTowerLootConfigName,
  name as getTradeGoodsConfigName,
};

/** What lies on a field of a home, with its level. */
export function getHomeResourceTitle({ name, level }: Row<'HomeResource'>) {
  return StringUtil.stringFormat(UIText.homeResourceTitle, '', level, name);
}

/** The name of what the player lacks, and what is said of it. A language may have the name within the text. */
export function getShortageText({ name }: { readonly name: string }, text = UIText.notEnough) {
  const several = severalOf(name);
  return text.includes('{0}') ? StringUtil.stringFormat(text, several) : several + text;
}

/** A text of the global settings. */
export function getSettingStr(game: GameApplication, column: 'guildRaceOpenTimeShowText' | 'huntOpenShowTxt') {
  return (game.staticConfig.SettingConfig as Row<'Setting'>)[column];
}

// Texts of records that the server sends. Their Chinese is joined by its English: `name` by `name_c`.

type WithEnglish<C extends string, V> = Readonly<Record<C | `${C}_c`, V>>;

function fromServer<C extends string, V>(column: C, isEmpty: (value: V) => boolean) {
  return (game: GameApplication, record: WithEnglish<C, V>): V => {
    const english = record[`${column}_c`];
    const isWanted = game.languageManager.language === LanguageType.english && !isEmpty(english);
    return isWanted ? english : record[column];
  };
}

const noText = (text: string) => text === '';
/** What a package is called. */
export const getGDPackageConfigPackDesc = fromServer('packDesc', noText);
const serverName = fromServer('name', noText);
const serverDesc = fromServer('desc', noText);

export {
  serverDesc as getActTimeLimitTaskConfDesc,
  serverDesc as getGDGloryTaskDesc,
  serverDesc as getGDInviteNewActivityTaskDesc,
  serverDesc as getGDMainTaskInfoDesc,
  serverDesc as getGDPlayerTradeTaskDesc,
  serverDesc as getGDShopGoodsConfigDesc,
  serverDesc as getGDTurntableTileDesc,
  serverDesc as getNewServerTaskDesc,
  serverName as getGDActivityWheelItemConfigName,
  serverName as getGDShopConfigName,
  serverName as getGDPlayerTradeTaskName,
  serverName as getGDShopGoodsConfigName,
  serverName as getGDTurntableTileName,
};

/** What a package's items are, by their positions. */
export const getGDPackageConfigItemDesc = fromServer(
  'itemDesc',
  (texts: ReadonlyMap<number, string>) => texts.size === 0,
);

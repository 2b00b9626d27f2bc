/** The columns of the game data that are shown to players and so exist in every language. */
export const configTableKeys = {
  ErrorCodeString: ['cn'],
  ActivityFestivalTurntable: ['name', 'desc'],
  AnchorMode: ['name'],
  Attribute: ['name', 'desc'],
  BluePrint: ['name'],
  EnchantsIndex: ['name'],
  FireworksTask: ['name', 'desc'],
  Fish: ['desc'],
  FishType: ['name'],
  FishActScene: ['name'],
  FishAtlas: ['name'],
  FishBox: ['name'],
  FishEquip: ['name'],
  FishFetter: ['name'],
  FishOrderTask: ['name', 'desc'],
  FishScene: ['name', 'desc'],
  FishTask: ['desc', 'taskName'],
  GemRule: ['name'],
  GloryTask: ['desc'],
  GuildRaceTask: ['desc'],
  Help: ['interface', 'name', 'desc'],
  HomeResource: ['name'],
  HuntCard: ['desc'],
  Item: ['name', 'desc'],
  MainTask: ['desc'],
  Monster: ['name'],
  MythicsGroup: ['desc'],
  MythicsMap: ['name', 'desc'],
  Package: ['itemDesc', 'packDesc'],
  Shop: ['name', 'desc'],
  ShopGoods: ['name', 'desc'],
  Title: ['name', 'desc'],
  TowerLoot: ['name', 'desc'],
  TradeGoods: ['name'],
  TradeRumor: ['desc', 'trueback', 'reverseback', 'falseback'],
  TradeTasks: ['name', 'desc'],
  Turntable: ['name', 'explain'],
  Buff: ['name'],
  Pet: ['name'],
  PetSkillGroup: ['name'],
  PetSkill: ['hint', 'desc'],
  PetAtlas: ['name'],
  PetType: ['name'],
  PetEgg: ['name'],
  PetDebris: ['name', 'desc'],
  GuildBattleReward: ['hint'],
  GuildBattleGround: ['name'],
  GuildBattleRes: ['name', 'descO', 'descT', 'useDesc', 'outputDesc'],
  GuildBattleEffectShow: ['name', 'desc'],
  GuildBattleCamp: ['name'],
  AideAttribute: ['name'],
  AideSkill: ['name', 'desc'],
  AideExplore: ['name'],
  AideEvent: ['desc', 'aideDesc', 'optionsDescs'],
  AideDeployment: ['name'],
  Wings: ['desc'],
} as const;

/** The same for the tables of one row. */
export const singleTableKeys = {
  Setting: ['guildRaceOpenTimeShowText', 'huntOpenShowTxt'],
  FishActBase: ['fishActStartTimeText', 'fishIslandText', 'fishIslandTipText'],
} as const;

/** Tables that reach the client with its settings from the server: `name` is joined by `name_c`, its English. */
export const companionKeys = {
  Shop: ['name', 'desc'],
  ShopGoods: ['name', 'desc'],
  Package: ['itemDesc', 'packDesc'],
  ActivityTasks: ['desc'],
} as const;

/** The translated columns of one table. */
export interface TranslatedColumns {
  /** The table is one row. */
  isConfig: boolean;
  /** Text columns. */
  keys: readonly string[];
  /** Columns that hold a list of texts. */
  arrayKeys: readonly string[];
}

const listColumns = new Set(['AideEvent.optionsDescs', 'Package.itemDesc']);
/** Help topics are found by this column, so it reads the same in every language. */
const fixedColumn = 'Help.interface';

function describe(tables: Record<string, readonly string[]>, isConfig: boolean): [string, TranslatedColumns][] {
  return Object.entries(tables).map(([table, columns]) => {
    const isList = (column: string) => listColumns.has(`${table}.${column}`);
    return [
      table,
      {
        isConfig,
        keys: columns.filter((column) => !isList(column) && `${table}.${column}` !== fixedColumn),
        arrayKeys: columns.filter(isList),
      },
    ];
  });
}

/** The columns that follow the current language, by table. */
export const I18nTableKeys: Readonly<Record<string, TranslatedColumns>> = Object.fromEntries([
  ...describe(configTableKeys, false),
  ...describe(singleTableKeys, true),
]);

/** Id of a column's text in the language data; rows of one-row tables have no id. */
export function columnTextId(table: string, column: string, id?: string | number) {
  return id === undefined ? `${table}.${column}` : `${table}.${column}_${id}`;
}

import { addressOf, on, onNewPlayer, type Player, refuse, serve, veteran } from '../../server';
import {
  GDChapterInfo,
  GDFinalProperties,
  GDPlayer,
  GDPlayerBaseInfo,
  GDUserInfo,
  UIUpdateType,
} from '../generated/records';
import { EMPropertyType } from '../items/enums';

declare global {
  interface PlayerStart {
    name?: string;
    /** Counters of the base info by their names. */
    counters?: Partial<GDPlayerBaseInfo>;
    /** Chapters cleared, from the first one on. */
    chapters?: number;
  }
  interface PlayerEvents {
    levelUp: [level: number];
    /** His attributes are being summed up; every feature adds its own. */
    properties: [add: (type: EMPropertyType, value: number) => void];
    /** Then they grow by parts of those sums, such as 0.05; parts of one attribute add up. */
    propertyShares: [add: (type: EMPropertyType, part: number) => void];
  }
}

const DAY = 86_400_000;
/** How long a player waits before he can change his picture again. */
const AVATAR_PAUSE = 7 * DAY;

/** Lists show six letters of a name, and a number may follow. */
const NAMES = [
  ...['小麦', '阿铁', '云雀', '青石', '南风', '橘子汽水', '夜行猫', '老船长', '米粒', '星河', '半夏', '松果'],
  ...['风车骑士', '木木', '白鹭', '咕噜', '糖霜', '北辰', '铁匠阿福', '月牙', '薄荷', '熊掌', '桃夭', '大橡树'],
  ...['跳跳鱼', '雪球', '石头剪刀', '紫藤', '风铃', '面包师', '小鹿', '阿澈', '鲸落', '豆沙包', '听雨', '晚舟'],
];
const ENGLISH_NAMES = [
  ...['Wheat', 'Iron', 'Lark', 'Flint', 'Gale', 'Fizz', 'Tom', 'Sky', 'Pip', 'Nova', 'Daisy', 'Acorn'],
  ...['Molly', 'Woody', 'Egret', 'Gulp', 'Sugar', 'Polar', 'Smith', 'Luna', 'Minty', 'Bear', 'Peach', 'Oaky'],
  ...['Tuna', 'Snowy', 'Rocky', 'Viola', 'Chime', 'Baker', 'Fawn', 'Brook', 'Orca', 'Bun', 'Rainy', 'Ferry'],
];
/** Pictures `avatar_1` and so on. */
const AVATARS = 12;

const START = { gold: 2000, diamond: 300, boxCount: 30, boxLevel: 1, ticket: 10, battleScore: 1000 };

export default [
  onNewPlayer((player, { level = 1, name, counters, chapters = 0 }) => {
    const number = player.server.players.length - 1;
    const names = player.server.language.startsWith('zh') ? NAMES : ENGLISH_NAMES;
    const round = Math.floor(number / names.length);
    const userInfo = player.get(GDUserInfo);
    userInfo.name = name ?? names[number % names.length] + (round || '');
    userInfo.avatar = `avatar_${((number + round) % AVATARS) + 1}`;
    userInfo.level = level;
    userInfo.serverId = player.serverId;

    const info = player.get(GDPlayerBaseInfo);
    Object.assign(info, START, counters, { level });

    const entity = player.get(GDPlayer);
    entity.uid = player.uid;
    entity.userInfo = addressOf(userInfo);
    entity.playerBaseInfo = addressOf(info);
    entity.finalProperties = addressOf(player.get(GDFinalProperties));
    for (const { id, contain } of player.server.config.ChapterConfigList.slice(0, chapters)) {
      chapterOf(player, id).defeatedMonster = contain.length;
    }
  }),

  veteran({ level: 60, chapters: 6 }),

  on('begun', updateProperties),
  on('levelUp', updateProperties),

  on('properties', (player, add) => {
    const { level } = player.get(GDPlayerBaseInfo);
    add(EMPropertyType.Speed, 10 + level);
    add(EMPropertyType.Hp, 200 + 40 * level);
    add(EMPropertyType.Atk, 20 + 5 * level);
    add(EMPropertyType.Def, 5 + 2 * level);
  }),

  serve(GDPlayer, {
    GetServerTime({ server }, _request, response) {
      response.st = server.clock.now();
    },

    UpdateClientSave(_player, { entries }, _response, { clientSave }) {
      for (const [key, value] of entries) clientSave.set(key, value);
    },

    UpdateUserInfo(player, { platformToken, updateType }) {
      const { userName, userIcon = nextAvatar(player.get(GDUserInfo).avatar) } = readToken(platformToken);
      updateProfile(player, updateType, userName, userIcon);
    },

    UpdateUserInfo2(player, { nickname, avatarUrl, updateType }) {
      updateProfile(player, updateType, nickname, avatarUrl);
    },
  }),
];

/** What a host's token tells by itself, as those of the native apps do; others would have to be asked about. */
function readToken(token: string): { userName?: string; userIcon?: string } {
  try {
    return JSON.parse(token) ?? {};
  } catch {
    return {};
  }
}

/** For hosts that tell no picture, as browsers. */
const nextAvatar = (avatar: string) => `avatar_${(Number(avatar.split('_')[1] ?? 0) % AVATARS) + 1}`;

function updateProfile(player: Player, type: UIUpdateType, name?: string, avatar?: string) {
  const now = player.server.clock.now();
  const info = player.get(GDPlayerBaseInfo);
  const userInfo = player.get(GDUserInfo);
  if (type === UIUpdateType.HeadAndNick) {
    if (name?.trim() === '') refuse('NAME_INVALID');
    userInfo.name = name ?? userInfo.name;
  } else {
    if (info.changeAvatarExpireAt > now) refuse('TOO_OFTEN');
    info.changeAvatarExpireAt = now + AVATAR_PAUSE;
  }
  userInfo.avatar = avatar ?? userInfo.avatar;
  player.get(GDPlayer).authed = true;
}

/** The player's progress in a chapter, begun when he has none. */
export function chapterOf(player: Player, chapterId: number): GDChapterInfo {
  const { chapters } = player.get(GDPlayer);
  const known = chapters.get(chapterId);
  if (known) return known;
  const chapter = new GDChapterInfo();
  chapter.chapterId = chapterId;
  chapters.set(chapterId, chapter);
  return chapter;
}

export function isChapterCleared(player: Player, chapterId: number): boolean {
  const row = player.server.config.getChapterConfigById(chapterId);
  return !row || player.get(GDPlayer).chapters.get(chapterId)?.defeatedMonster === row.contain.length;
}

/** Some levels only let a player go on when he has cleared their chapter; until then experience is lost on him. */
export function canGainExperience(player: Player): boolean {
  const row = player.server.config.getRoleLevelConfigById(player.get(GDPlayerBaseInfo).level);
  return !!row && isChapterCleared(player, row.requestChapter);
}

/** Raises the level as often as the experience allows. */
export function gainExperience(player: Player, amount: number) {
  const { config } = player.server;
  const info = player.get(GDPlayerBaseInfo);
  let left = amount;
  while (left > 0 && canGainExperience(player)) {
    const needed = config.getRoleLevelConfigById(info.level)!.exp - info.exp;
    if (left < needed || !config.getRoleLevelConfigById(info.level + 1)) {
      info.exp += Math.min(left, needed);
      return;
    }
    left -= needed;
    info.exp = 0;
    info.level++;
    player.get(GDUserInfo).level = info.level;
    player.emit('levelUp', info.level);
  }
}

/** Sums up the player's attributes; to be called when what a feature adds to them has changed. */
export function updateProperties(player: Player) {
  const properties = new Map<number, number>();
  player.emit('properties', (type, value) => properties.set(type, (properties.get(type) ?? 0) + value));
  const sums = new Map(properties);
  player.emit('propertyShares', (type, part) => {
    const sum = sums.get(type);
    if (!sum) return;
    // Health and its like stay whole numbers.
    const more = Number.isInteger(sum) ? Math.round(part * sum) : part * sum;
    properties.set(type, properties.get(type)! + more);
  });
  player.get(GDFinalProperties).properties = properties;
}

/**
 * Players whom nobody plays, always the same ones: opponents, fellows, sellers. More of them come when they're needed.
 * For answers to requests; while a player is being made, the others aren't complete either.
 * They play on his server, or on another one where players of several meet.
 */
export function others(player: Player, count: number, serverId = player.serverId): Player[] {
  const { server } = player;
  const crowd = server.players.filter((other) => !other.account && other !== player && other.serverId === serverId);
  while (crowd.length < count) crowd.push(server.addPlayer({ level: 1 + ((crowd.length * 7) % 60) }, serverId));
  return crowd.slice(0, count);
}

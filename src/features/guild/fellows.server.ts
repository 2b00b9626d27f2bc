// Others who play: fellows who talk and help, leaders who accept, players who apply.
import { on, onLogin, type Player, word } from '../../../server';
import {
  EMGuildPost,
  GDGuildPlayer,
  GDPlayer,
  GDPlayerBaseInfo,
  type EMGuildPost as Post,
} from '../../generated/records';
import { boxHelpers, MOST_HELPERS } from '../boxes/boxes.server';
import type { Words } from './foundedByOthers';
import { Guilds } from './Guilds';

declare global {
  interface PlayerStart {
    /** The guild that he is in from the start: `play({ guild: { post: EMGuildPost.Leader, members: 100 } })`. */
    guild?: {
      /** Left out: a plain member. */
      post?: Post;
      /** How many there are with him. */
      members?: number;
      /** How many others wait to be accepted. */
      applications?: number;
      /** How many messages its chat has; when given, nobody says anything by himself. */
      messages?: number;
    };
  }
}

const SECOND = 1000;
const DECISION_TIME = 3 * SECOND;
/** Until the next of those who apply at a new guild, and of those who help with a box. */
const NEXT_APPLICANT = 3 * SECOND;
const NEXT_HELPER = 4 * SECOND;
/** Between two things that fellows say. */
const TALK_PAUSE = 25 * SECOND;
/** Every so many of them is a call for help with a box, and an emoji. */
const HELP_EVERY = 5;
const EMOJI_EVERY = 3;

/** From this level on a box takes long enough to need help. */
const HELP_LEVEL = 15;

const APPLICANTS = 3;
const FIRST_MESSAGES = 12;
const LINES: Words[] = [
  ['大家好！', 'Hello everybody!'],
  ['今天的宝箱开出了一把好剑', 'My chest had a really good sword in it today'],
  ['谁去打首领？带我一个', 'Anyone going for the boss? Take me with you!'],
  ['刚钓到一条超级大的鱼，可惜跑了……', 'I had an enormous fish on the hook. It got away…'],
  ['骑士团赛什么时候开始？', 'When does the Guild Race start?'],
  ['早点休息，明天继续', 'Get some rest, more tomorrow!'],
  ['新人求带～', 'New here, please be gentle'],
  ['我的坐骑又吃光了草料', 'My mount has eaten all the fodder again'],
  [
    '互相帮忙加速宝箱吧，点一下就好，谢谢各位！',
    'Let’s help each other with our chests. It only takes one tap. Thanks, everyone!',
  ],
  ['哈哈哈哈', 'Hahaha'],
  ['有人知道翅膀怎么升得快吗', 'Anyone know how to level up wings faster?'],
  ['攒了好久的奖章，终于换到了', 'Saved up medals for ages and finally got it!'],
];
const HOME: { name: Words; notice: Words } = {
  name: ['炉火骑士团', 'Hearthfire'],
  notice: ['欢迎来到炉火骑士团！\n互相帮助，一起变强。', 'Welcome to Hearthfire!\nTogether we grow stronger.'],
};

/** What goes on around a player in his guild. */
class Company {
  /** Nobody speaks unless a test lets him. */
  isQuiet = false;
  isTalking = false;
  isHelping = false;
  said = 0;
  /** Which the player had when he came; others may have come with another one since. */
  language: string | undefined;
}

export default [
  on('begun', (player, { guild: start }) => {
    if (!start || !player.account) return;
    const { post = EMGuildPost.Member, members = 8, applications = 0, messages } = start;
    const guilds = player.server.get(Guilds);
    const guild = guilds.create({ name: guilds.say(HOME.name) }, guilds.say(HOME.notice));
    const fellows = guilds.strangers(player, members - 1);
    const posts = [EMGuildPost.Leader, EMGuildPost.Deputy].filter((other) => other > post);
    guilds.enter(player, guild, post);
    for (const fellow of fellows) guilds.enter(fellow, guild, posts.shift());
    for (const applicant of guilds.strangers(player, applications)) guilds.openRequest(guild, applicant);
    for (let index = 0; index < (messages ?? FIRST_MESSAGES) && fellows.length; index++) talk(player);
    player.get(Company).isQuiet = messages !== undefined;
  }),

  onLogin((player) => {
    player.get(Company).language = player.server.language;
    keepTalking(player);
  }),

  on('joinGuild', (player, post) => {
    if (!player.account) return;
    keepTalking(player);
    if (post === EMGuildPost.Leader) bringApplicants(player);
  }),

  on('applyToGuild', (player, guild, { id: requestId }) => {
    const { clock } = player.server;
    const leader = player.server.get(Guilds).leaderOf(guild)!;
    if (leader.account) return;
    clock.after(DECISION_TIME, () =>
      leader.attempt(leader.get(GDGuildPlayer), 'AckJoinRequest', { requestId, agree: true }),
    );
  }),

  on('askForBoxHelp', (player) => {
    const company = player.get(Company);
    if (!player.account || company.isHelping) return;
    company.isHelping = true;
    const helpNext = () => {
      company.isHelping = helpOnce(player);
      if (company.isHelping) player.server.clock.after(NEXT_HELPER, helpNext);
    };
    player.server.clock.after(NEXT_HELPER, helpNext);
  }),

  word('chat', 'fellows in the guild say something: "chat 5"', ({ players }, count = '1') => {
    for (const player of players.filter(({ account }) => account)) {
      for (let index = 0; index < Number(count); index++) talk(player);
    }
    return 'They have spoken.';
  }),
];

const fellowsOf = (player: Player): Player[] => {
  const guilds = player.server.get(Guilds);
  const guild = guilds.of(player);
  return guild ? guilds.membersOf(guild).filter(({ account }) => !account) : [];
};

/** While the player is there and in a guild, somebody says something now and then. */
function keepTalking(player: Player) {
  const company = player.get(Company);
  if (company.isTalking || company.isQuiet) return;
  const goOn = () => {
    company.isTalking = player.isOnline && fellowsOf(player).length > 0;
    if (!company.isTalking) return;
    talk(player);
    player.server.clock.after(TALK_PAUSE, goOn);
  };
  company.isTalking = true;
  player.server.clock.after(TALK_PAUSE, goOn);
}

/** The next fellow says the next thing. */
function talk(player: Player) {
  const company = player.get(Company);
  const fellows = fellowsOf(player);
  const fellow = fellows[company.said % fellows.length];
  if (!fellow) return;
  const index = company.said++;
  const side = fellow.get(GDGuildPlayer);
  if (index % HELP_EVERY === HELP_EVERY - 1) askForBoxHelp(fellow);
  else if (index % EMOJI_EVERY === EMOJI_EVERY - 1) {
    const emojis = player.server.config.ExpressionConfigList;
    fellow.attempt(side, 'SendEmojiMessage', { emojiId: emojis[index % emojis.length].id });
  } else {
    const content = player.server.get(Guilds).say(LINES[index % LINES.length], company.language);
    fellow.attempt(side, 'SendTextMessage', { content });
  }
}

/** Begins the level-up of his box, if need be, and asks the guild for help with it. */
export function askForBoxHelp(fellow: Player) {
  const info = fellow.get(GDPlayerBaseInfo);
  if (!info.boxUpgrading) {
    info.boxLevel = Math.max(info.boxLevel, HELP_LEVEL);
    info.boxUpgradeOrder = fellow.server.config.getChestConfigById(info.boxLevel)!.orderGoldCost.length;
    fellow.attempt(fellow.get(GDPlayer), 'UpgradeBoxLevel');
  }
  fellow.attempt(fellow.get(GDGuildPlayer), 'SendBoxUpgradeHelpRequest');
}

/** Lets one more fellow help the player with his box; false when there is nothing left to help with. */
function helpOnce(player: Player): boolean {
  const helpers = boxHelpers(player);
  const fellow = fellowsOf(player).find((other) => !helpers.has(other));
  if (!fellow || !player.get(GDPlayerBaseInfo).boxUpgrading || helpers.size >= MOST_HELPERS) return false;
  fellow.request(fellow.get(GDPlayer), 'HelpBoxUpgrade', { targetPlayerId: player.id });
  return true;
}

function bringApplicants(player: Player) {
  const { clock } = player.server;
  const guilds = player.server.get(Guilds);
  const guild = guilds.of(player)!;
  guilds.strangers(player, APPLICANTS).forEach((applicant, index) => {
    clock.after((index + 1) * NEXT_APPLICANT, () =>
      applicant.attempt(applicant.get(GDPlayer), 'SendGuildJoinRequest', { guildId: guilds.baseOf(guild).id }),
    );
  });
}

/*
 * Builds the hunt's rules, stages, monsters, rank rewards, help and texts as one list of tables.
 * The stage number, from 1 to STAGES, ties them together: a TreasureHunterLevel row points through
 * `contain` to a MonsterGroup row, and that row lists ids of Monster rows. Both monster tables
 * call monstersOf for the same stage, so it has to give the same ids each time and must depend on
 * nothing but the stage.
 */
import { errors, numbered, table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { monster } from '../battles/monster';
import { MONSTER_LOOKS } from '../battles/monsterLooks';
import { FIGHTERS } from '../pets/kinds';

/**
 * The imports make this a module, so without `declare global` the interface would stay local
 * instead of merging with the GameTables that the other tables are declared in.
 */
declare global {
  interface GameTables {
    /** Rules of the treasure hunt. The last three are the server's: the client's own table may lack them. */
    TreasureHunterBase: {
      /** Hunts a day that bring something. */
      TreasureHuntDailyCount: number;
      /** Teams that a player can found a day. */
      TeamBuildingDailyCount: number;
      /** Applications that can wait for a leader. */
      RequestMaxCount: number;
      /** Seconds that a hunt lasts, and that a team rests after it. */
      huntTime?: number;
      /**
       * Can be undefined, so a reader needs a fallback before calculating with it; undefined in a
       * sum gives NaN.
       */
      coolDownTime?: number;
      /** Fights whose awards a player can claim in one period. */
      awardLimit?: number;
    };
    /** Stages of the treasure hunt, in their order. */
    TreasureHunterLevel: {
      /**
       * Counts from 1 without gaps. The group's id, the monsters' ids and the key of the name's
       * text are all computed from it, so renumbering a stage moves all of them.
       */
      id: number;
      /** In Chinese; the text `TreasureHunterLevel_name_<id>` has it in other languages. */
      name: string;
      /**
       * Runs parallel to `rewardCount`: the item at an index here is paid in the amount at the
       * same index there, so both lists need the same length.
       */
      rewardType: number[];
      rewardCount: number[];
      /** Score for the ranking. */
      pointsCount: number;
      /** Coins for one attack. */
      keyCost: number;
      /** Row of MonsterGroup. */
      contain: number;
    };
  }
}

/** Later ones would lack stars. */
const STAGES = 20;
/** Rows of Monster and MonsterGroup from here on belong to the hunt. */
const FIRST_MONSTER = 330_000;
/**
 * Stage 1 has group 3001 and stage 20 has group 3020. `contain` is computed with the same sum, so
 * the two can't drift apart.
 */
const FIRST_GROUP = 3000;
/**
 * Stages pick looks by index, so adding or reordering keys in MONSTER_LOOKS changes which monsters
 * appear. The first key also serves as the base look of every pet.
 */
const LOOKS = Object.keys(MONSTER_LOOKS);

/**
 * Chinese comes first and English second, the order in which the texts take them. Ten places by
 * day and by night cover exactly 20 stages; with more stages than that, night names would repeat.
 */
const PLACES = [
  ['海盗沙滩', 'Pirate Beach'],
  ['沉船湾', 'Wreck Bay'],
  ['椰林小径', 'Palm Trail'],
  ['回声洞窟', 'Echo Cave'],
  ['迷雾沼泽', 'Misty Marsh'],
  ['断桥峡谷', 'Broken Bridge'],
  ['石像高地', 'Statue Hill'],
  ['烈焰火山', 'Fire Mountain'],
  ['沉睡神庙', 'Sleeping Temple'],
  ['黄金王座', 'Golden Throne'],
] as const;

/** Behind the last place the way leads through all of them again, by night. */
function placeOf(stage: number): [string, string] {
  // Stages count from 1 and the list from 0, hence the subtraction. Stage 10 gives index 9, the
  // Golden Throne, and stage 11 wraps to index 0, Pirate Beach.
  const [chinese, english] = PLACES[(stage - 1) % PLACES.length];
  // Stage 10 still belongs to the day because the comparison is strict; stage 11 is the first by
  // night, "Pirate Beach by Night".
  return stage > PLACES.length ? [`夜幕${chinese}`, `${english} by Night`] : [chinese, english];
}

/** One monster at first, three from the seventh stage on. */
const crowdOf = (stage: number) => Math.min(3, Math.ceil(stage / 3));

/** Each has a pet at its side, which stands in the same row. */
function monstersOf(stage: number) {
  // Grows evenly from 11 at stage 1 to 106 at stage 20, and is shared by the monsters and their
  // pets.
  const strength = 6 + 5 * stage;
  // Both ends count, so the last row is one less than the crowd. Stage 4 has rows 0 and 1, which
  // flatten to four entries: monster, pet, monster, pet.
  return numbered(0, crowdOf(stage) - 1, (row) => {
    // Steps of 5 spread the pets of one stage over the list: stage 7 takes 7, 12 and 17, each
    // modulo the length. Looks move on by only 1 for each row.
    const pet = FIGHTERS[(stage + 5 * row) % FIGHTERS.length];
    // Each stage owns ten ids and each row uses two, the even one for the monster and the next for
    // its pet. Stage 7 fills 330070 to 330075. More than five rows would run into the ids of the
    // next stage.
    const id = FIRST_MONSTER + 10 * stage + 2 * row;
    return [
      monster(id, LOOKS[(stage + row) % LOOKS.length], strength),
      monster(id + 1, LOOKS[0], strength, { name: pet.name, icon: `pet_${pet.look}`, petId: pet.id }),
    ];
  }).flat();
}

/**
 * Every fifth stage pays three kinds of reward, the others two. Stage 5 gives 1100 gold, 20
 * diamonds and 1 ticket for 35 coins an attack; stage 4 gives 720 gold and 3 boxes for 30. In a
 * group, `pos` is simply the index in monstersOf, so a monster and its pet hold neighbouring
 * positions.
 */
export default [
  table('TreasureHunterBase', {
    TreasureHuntDailyCount: 3,
    TeamBuildingDailyCount: 5,
    RequestMaxCount: 20,
    huntTime: 300,
    coolDownTime: 60,
    awardLimit: 30,
  }),

  table('Monster', numbered(1, STAGES, monstersOf).flat()),
  table(
    'MonsterGroup',
    numbered(1, STAGES, (stage) => ({
      id: FIRST_GROUP + stage,
      mosters: monstersOf(stage).map(({ id }) => id),
      pos: monstersOf(stage).map((_, index) => index),
      reward: [],
      rewardCount: [],
    })),
  ),
  table(
    'TreasureHunterLevel',
    numbered(1, STAGES, (id) => ({
      id,
      name: placeOf(id)[0],
      rewardType: id % 5 === 0 ? [Value.Gold, Value.Diamond, Value.MythicTicket] : [Value.Gold, Value.Box],
      rewardCount: id % 5 === 0 ? [600 + 100 * id, 10 + 2 * id, 1] : [400 + 80 * id, 2 + Math.floor(id / 4)],
      pointsCount: 10 * id,
      keyCost: 10 + 5 * id,
      contain: FIRST_GROUP + id,
    })),
  ),
  texts(Object.fromEntries(numbered(1, STAGES, (id) => [`TreasureHunterLevel_name_${id}`, placeOf(id)]))),

  table('TreasureHunterRankReward', { rankRange: [], rankRangePercent: [] }, [
    { id: 1, rankRange: [1, 1], rankRangeShow: '1', reward: [Value.Diamond, Value.Box], rewardCount: [300, 60] },
    { id: 2, rankRange: [2, 3], rankRangeShow: '2-3', reward: [Value.Diamond, Value.Box], rewardCount: [200, 45] },
    { id: 3, rankRange: [4, 10], rankRangeShow: '4-10', reward: [Value.Diamond, Value.Box], rewardCount: [120, 30] },
    {
      id: 4,
      rankRangePercent: [1, 50],
      rankRangeShow: '50%',
      reward: [Value.Diamond, Value.Box],
      rewardCount: [60, 20],
    },
    {
      id: 5,
      rankRangePercent: [51, 100],
      rankRangeShow: '100%',
      reward: [Value.Diamond, Value.Box],
      rewardCount: [30, 10],
    },
  ]),

  table('Help', [
    {
      id: 3001,
      interface: '寻宝之旅',
      name: ['寻宝之旅', 'Treasure Hunt'],
      desc: [
        '掷出骰子，棋子走到哪格，就得到哪格的奖励。有免费次数时不消耗金币。\n走完一圈还有额外奖励。翻倍格会让一格的奖励成倍增加，直到你走到那里。',
        'Roll the dice and collect whatever you land on. Use your free rolls first, then each roll costs gold.\nYou get an extra reward for every lap. Some tiles multiply the reward on another tile until you land on it.',
      ],
    },
    {
      id: 3002,
      interface: '寻宝之旅',
      name: ['讨伐盗宝团', 'Bandits'],
      desc: [
        '三人组队，由队长开启讨伐。讨伐期间全队掷骰收集探险币，由队长用来攻击首领。\n每次胜利为每位队员带来奖励和积分，在讨伐记录中领取奖励。积分决定寻宝排名。',
        'Team up with two other players. When the leader starts the fight, everyone rolls to collect expedition coins, and the leader spends them on attacks.\nEach victory earns everyone points and rewards, which you can claim in the log. Your points decide your rank.',
      ],
    },
  ]),

  errors({
    TURNTABLE_NO_TEAM: ['你还没有队伍', 'You’re not in a team'],
    TURNTABLE_HAS_TEAM: ['你已有队伍', 'You’re already in a team'],
    TURNTABLE_TEAM_GONE: ['队伍不存在', 'This team doesn’t exist'],
    TURNTABLE_TEAM_FULL: ['队伍已满员', 'This team is full'],
    TURNTABLE_NOT_LEADER: ['只有队长可以这样做', 'Only the leader can do that'],
    TURNTABLE_MEMBER_GONE: ['该玩家已不在队伍中', 'This player has left the team'],
    TURNTABLE_APPLICANT_GONE: ['该申请已失效', 'This request is no longer open'],
    TURNTABLE_APPLIED: ['已申请过该队伍', 'You’ve already asked to join this team'],
    TURNTABLE_HUNTING: ['讨伐期间无法进行此操作', 'You can’t do that until the fight is over'],
    TURNTABLE_COOL_DOWN: ['队伍冷却中', 'Your team is still resting'],
    TURNTABLE_NO_HUNT: ['讨伐已结束', 'The fight is over'],
    TURNTABLE_STAGE_CLOSED: ['请先通过前面的关卡', 'Win the earlier stages first'],
  }),

  texts({
    // The board.
    UITurntable_getFreeNumTex: ['获得一次免费寻宝机会', 'Get one free roll'],
    UITurntable_noHaveFreeNum: ['今日获取次数已用完', 'No more free rolls today'],
    UITurntable_throw: ['掷骰子', 'Roll'],
    UITurntable_throwFree: ['免费掷骰', 'Free Roll'],
    UITurntable_again: ['连续寻宝', 'Non-Stop'],
    UITurntable_stop: ['停止', 'Stop'],
    UITurntable_more: ['获取次数', 'Free Rolls'],
    UITurntable_gotFree: ['获得{0}次免费次数', 'Free rolls: +{0}'],
    UITurntable_lap: ['走完一圈', 'Each lap'],
    UITurntable_stopped: ['连续寻宝结束', 'Rolling has stopped'],
    // The hunt.
    UITurntable_enter: ['讨伐盗宝团', 'Bandits'],
    UITurntable_team: ['队伍', 'Team'],
    UITurntable_rank: ['排名', 'Ranking'],
    UITurntable_log: ['记录', 'Log'],
    UITurntable_endsIn: ['开启：{0}', 'Fight time: {0}'],
    UITurntable_huntsLeft: ['奖励获取次数：{0}次', 'Rewards left: {0}'],
    UITurntable_onlyLeader: ['只有队长可以开启讨伐模式', 'Only a team’s leader can start the fight'],
    UITurntable_overTitle: ['活动结束', 'The Fight Is Over'],
    UITurntable_over: ['可在讨伐记录中查看活动详情', 'The log shows how it went'],
    UITurntable_begun: ['队长开启讨伐盗宝团活动', 'Your leader has started the fight'],
    UITurntable_rests: ['当前队伍处于冷却时间：{0}{1}', 'Your team is still resting:{0}{1}'],
    UITurntable_won: ['讨伐胜利', 'Victory'],
    UITurntable_wonText: ['宝藏离你们又近了一步', 'You’re one step closer to the treasure'],
    UITurntable_lost: ['讨伐失败', 'Defeat'],
    UITurntable_lostText: ['盗宝团守住了宝藏', 'The bandits are holding on to the treasure'],
    UITurntable_teamName: ['{0}的队伍', '{0}’s team'],
    UITurntable_leader: ['队长', 'Leader'],
    UITurntable_member: ['队员', 'Member'],
    UITurntable_noReplay: ['战报已过期', 'This replay has expired'],
    UITurntable_notNow: ['讨伐期间无法进行此操作', 'You can’t do that until the fight is over'],
    UITurntable_applied: ['已发送申请信息', 'Request sent'],
    UITurntable_startFull: [
      '开启活动后不可移出队员{0}无法招募新队员',
      'Nobody can join or be removed{0}until the fight is over',
    ],
    UITurntable_startNotFull: [
      '当前队伍成员不满{0}开启活动后不可移出队员{0}无法招募新队员',
      'Your team isn’t full yet{0}Nobody can join or be removed{0}until the fight is over',
    ],
    UITurntable_startForNothing: [
      '今日参与次数已达上限，继续参与无法获得活动积分和讨伐奖励',
      'You’ve had all of today’s rewarded fights. You won’t get points or rewards for this one.',
    ],
  }),
];

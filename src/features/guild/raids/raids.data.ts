import { errors, type Text, table, texts } from '../../../app/data';
import { EMValueItemId as Value } from '../../../items/enums';
import { monster } from '../../battles/monster';

declare global {
  interface GameTables {
    /** Tasks of the race between guilds. */
    GuildRaceTask: {
      id: number;
      icon: string;
      desc: string;
      /** What it brings the guild. */
      score: number;
      /** How hard it is. */
      star: number;
      /** How often. */
      targetValue1: number;
      /** For the server: what it counts, by its event. The operator's table may lack it. */
      counts?: keyof PlayerEvents;
    };
    GuildRaceReward: {
      id: number;
      /** The first place that gets it. */
      rankRange: number;
      rankRangeShow: string;
      reward: number[];
      rewardCount: number[];
    };
  }
}

/** The training boss, as the server fights it. */
export const TRAINING_BOSS = 320_001;
const BOSS_LEVELS = 12;

type Kind = { icon: string; counts: keyof PlayerEvents; desc: (count: number) => Text; steps: number[] };

const KINDS: Kind[] = [
  {
    icon: 'guildRaceTask_box',
    counts: 'openBox',
    desc: (count) => [`开启宝箱${count}次`, `Open ${count} chests`],
    steps: [10, 30, 60],
  },
  {
    icon: 'guildRaceTask_fish',
    counts: 'catchFish',
    desc: (count) => [`钓到${count}条鱼`, `Catch ${count} fish`],
    steps: [3, 6, 12],
  },
  {
    icon: 'guildRaceTask_pvp',
    counts: 'fight',
    desc: (count) => [`竞技场战斗${count}次`, count === 1 ? 'Fight in the Arena' : `Fight ${count} times in the Arena`],
    steps: [1, 2, 4],
  },
  {
    icon: 'guildRaceTask_home',
    counts: 'gather',
    // Its place on the board has two lines.
    desc: (count) => [`领地采集${count}次`, count === 1 ? 'Gather at home' : `Gather ${count} times at home`],
    steps: [1, 2, 4],
  },
];

export default [
  table(
    'GuildRaceTask',
    KINDS.flatMap(({ steps, desc, ...kind }, index) =>
      steps.map((count, step) => ({
        id: 10 * (index + 1) + step + 1,
        ...kind,
        desc: desc(count),
        score: 100 * (step + 1),
        star: step + 1,
        targetValue1: count,
      })),
    ),
  ),
  table(
    'GuildRaceReward',
    [
      [1, '1', 1000, 300],
      [2, '2', 800, 240],
      [3, '3', 600, 200],
      [4, '4-8', 400, 150],
    ].map(([rankRange, rankRangeShow, medals, diamonds], index) => ({
      id: index + 1,
      rankRange: Number(rankRange),
      rankRangeShow: String(rankRangeShow),
      reward: [Value.GuildRaceTicket, Value.Diamond],
      rewardCount: [Number(medals), Number(diamonds)],
    })),
  ),
  table(
    'GuildBoss',
    Array.from({ length: BOSS_LEVELS }, (_, index) => ({
      id: index + 1,
      damage: 1000 * (index + 1) ** 2,
      reward: [Value.GuildRaceTicket],
      rewardCount: [20 + 10 * index],
    })),
  ),
  table('Monster', [monster(TRAINING_BOSS, 'bear', 40, { hp: 1_000_000 })]),
  texts({
    getReward: ['领取奖励', 'Claim'],
    addSpeed: ['加速', 'Speed Up'],
    UIGuildRaid_race: ['骑士团赛', 'Guild Race'],
    UIGuildRaid_boss: ['骑士训练', 'Knight Training'],
    UIGuildRaid_battle: ['峡谷征战', 'Canyon War'],
    UIGuildRaid_openTime: ['开放时间：', 'Open: '],
    UIGuildRaid_enter: ['进入', 'Enter'],
    noOpenTips_guildRaid: ['骑士团赛系统维护中，暂不开放', 'The Guild Race is under maintenance'],
    tips_UIGuildRaceTask_NoCanJoin_NewGuild: [
      '新骑士团本周无法参加活动',
      'Your guild is too new to take part this week',
    ],
    tips_UIGuildRaceTask_NoCanJoin_NewMember: [
      '加入骑士团满{0}小时后即可参加活动',
      'You can take part {0} hours after joining the guild',
    ],

    UIGuildRace_title: ['骑士团赛', 'Guild Race'],
    UIGuildRace_btnReward: ['活动奖励', 'Rewards'],
    UIGuildRace_btnTask: ['查看任务', 'Tasks'],
    UIGuildRace_btnSignUp: ['报名', 'Sign Guild Up'],
    UIGuildRace_btnSignUpSucc: ['已报名', 'Signed Up'],
    UIGuildRace_own: ['你的积分：{0}，满{1}分可领取奖励', 'You have {0} points. You need {1} for the reward.'],
    UIGuildRace_noGuilds: ['暂无', 'No guilds yet'],
    UIGuildRace_settling: ['正在统计各骑士团的积分', 'Counting the points'],
    UIGuildRaceMemberRank_title: ['成员排行', 'Members'],
    UIGuildRaceMemberRank_text_noitems: ['暂无成员排行', 'No ranking yet'],
    UIGuildRaceMemberRank_done: ['完成', 'Done'],
    UIGuildRaceMemberRank_givenUp: ['放弃', 'Given Up'],
    'tips_You have been kicked out of the guild': ['您已被提出骑士团', 'You’re no longer in the guild'],
    tips_UIGuildRace_actiivtytIsEnd: ['骑士团赛活动已结束', 'The Guild Race is over'],
    activityJieSuanZhong: ['活动结算中...', 'Counting the points…'],
    tips_UIGuildRace_noSignUp: ['未报名本次活动', 'Your guild hasn’t signed up for this race'],
    tips_UIGuildRace_activityIsNoStart: ['活动暂未开启', 'It hasn’t started yet'],
    tips_UIGuildRace_activitySignUpSucc: ['报名成功', 'Your guild has signed up'],

    UIGuildRaceTask_title: ['团赛任务', 'Race Tasks'],
    UIGuildRaceTask_text_leftTimes: ['剩余任务次数：{0}', 'Tasks left: {0}'],
    UIGuildRaceTask_board: ['任务板', 'Task Board'],
    UIGuildRaceTask_atWork: ['正在执行任务的成员', 'Members on a task'],
    UIGuildRaceTask_text_noTaskItems: ['暂无待领取任务', 'No tasks right now'],
    UIGuildRaceTask_text_noPlayerItems: ['当前暂无骑士团成员执行任务', 'Nobody is on a task'],
    UIGuildRaceTask_text_noTask: ['没有进行中的任务', 'Choose a task from the board'],
    UIGuildRaceTask_text_AllTaskSucc: ['本期任务已全部完成', 'You’ve finished all your tasks'],
    UIGuildRaceTask_text_noTimes: ['已无剩余任务次数', 'You have no tasks left'],
    UIGuildRaceTask_btnFinised: ['提交', 'Deliver'],
    UIGuildRaceTask_btnFangqi: ['放弃', 'Give Up'],
    UIGuildRaceTask_refreshing: ['刷新中', 'Soon'],
    UIGuildRaceTask_text_taskIsCD: ['任务刷新中...', 'The next task is on its way…'],
    tips_UIGuildRaceTask_taskFinishedSucc: ['完成任务成功', 'Task done!'],
    UIGuildRaceTask_text_buyTImes: ['是否消耗{0}钻石购买一次额外任务次数？', 'Spend {0} diamonds on an extra task?'],
    UIGuildRaceTask_text_taskFangQi: [
      '剩余任务次数在接受时就已消耗，确认放弃吗？',
      'This task still counts as one of yours. Give it up anyway?',
    ],
    tips_UIGuildRaceTask_taskFangQiSucc: ['放弃任务成功', 'You’ve given up the task'],
    tips_UIGuildRaceTask_taskGetSucc: ['领取任务成功', 'Task taken. Off you go!'],
    tips_UIGuildRaceTask_taskUpdateSucc: ['刷新任务成功', 'The next task will come sooner'],
    UIGuildRaceTask_text_playerIsNoTask: ['该玩家暂无执行中任务', 'This member isn’t on a task'],

    UIGuildBoss_left: ['今日剩余{0}次', '{0} left today'],
    UIGuildBoss_fight: ['挑战', 'Fight'],
    UIGuildBoss_usedUp: ['今日挑战次数已用完', 'Come back tomorrow for another fight'],
    UIGuildBoss_rewards: ['伤害越高，奖励越多', 'More damage, more rewards'],
    UIGuildBossResult_title: ['胜利', 'Victory'],
  }),
  errors({
    RACE_CLOSED: ['骑士团赛现在不能进行该操作', 'You can’t do that right now'],
    RACE_TASK_TAKEN: ['任务已被其他成员领取', 'Another member got there first'],
    RACE_HAS_TASK: ['请先完成当前任务', 'Finish your task first'],
  }),
];

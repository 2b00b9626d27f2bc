import { errors, numbered, type Text, table, texts } from '../../app/data';
import { EMValueItemId, EMPropertyType as Type } from '../../items/enums';
import { monster } from '../battles/monster';
import { EMShopType } from '../shops/EMShopType';

declare global {
  interface GameTables {
    /** Stages of the hunt, in their order. */
    HunterStage: {
      id: number;
      /** Row of Monster. */
      monster: number;
      /** How likely a box brings each quality, from the first on, in percent. The operator's table may lack it. */
      boxChances?: number[];
    };
    /** Levels that hunters keep from hunt to hunt. */
    HuntLevel: {
      id: number;
      /** Experience from this level to the next. */
      exp: number;
      /** So many targets has a group of this level. */
      taskCount: number;
    };
    /** Targets of a group. The first who reach one get more coins. */
    HuntTask: {
      id: number;
      /** The score that reaches it. */
      teamTaskValue: number;
      coinType: number;
      coinCount: number;
      itemType: number[];
      itemCount: number[];
    };
    /** Cards make the whole group stronger, and most of all whoever turns them over. */
    HuntCard: {
      id: number;
      attribute: number;
      teamValue: number;
      selfValue: number;
      desc: string;
    };
  }
}

const STAGES = 20;
const FIRST_MONSTER = 310_000;
/** Everybody wins the first three; the fourth takes gear or cards. */
const FIRST_STAGES = [
  { hp: 400, atk: 60, def: 20 },
  { hp: 600, atk: 80, def: 25 },
  { hp: 780, atk: 95, def: 30 },
];
const LATER = { hp: 1150, atk: 120, def: 35 };
/** From stage to stage. */
const GROWTH = 1.08;

function strengthOf(stage: number) {
  const first = FIRST_STAGES[stage - 1];
  if (first) return first;
  const factor = GROWTH ** (stage - FIRST_STAGES.length - 1);
  return {
    hp: Math.round(LATER.hp * factor),
    atk: Math.round(LATER.atk * factor),
    def: Math.round(LATER.def * factor),
  };
}

/** Later stages bring better pieces. */
function chancesOf(stage: number) {
  const best = Math.min(2 * stage, 40);
  const good = 10 + Math.min(2 * stage, 30);
  const fair = 30 - Math.floor(best / 4);
  return [100 - best - good - fair, fair, good, best];
}

type Card = [attribute: Type, selfValue: number, teamValue: number, name: Text];

const CARDS: Card[] = [
  [Type.Atk, 6, 1, ['磨利的箭头', 'Sharp Arrows']],
  [Type.Hp, 60, 10, ['林中蜂蜜', 'Forest Honey']],
  [Type.Def, 5, 1, ['厚实的皮甲', 'Thick Leather']],
  [Type.Atk, 9, 2, ['猎鹰相助', 'Loyal Falcon']],
  [Type.Hp, 90, 15, ['丰盛的晚餐', 'Hearty Supper']],
  [Type.Def, 8, 2, ['猎犬守夜', 'Night Hounds']],
  [Type.Speed, 5, 1, ['轻便的靴子', 'Light Boots']],
  [Type.Crit, 0.02, 0.005, ['猫头鹰之眼', 'Owl Eyes']],
];

const TARGETS = [60, 200, 450, 800, 1300, 1900, 2600, 3400, 4300, 5300, 6400, 7600, 8900, 10300, 12000];

const { HunterTicket, Gold, Diamond, Box, BoostTicket } = EMValueItemId;

export default [
  table(
    'Monster',
    numbered(1, STAGES, (stage) =>
      monster(FIRST_MONSTER + stage, 'boar', stage, {
        ...strengthOf(stage),
        model: stage % 4 === 0 ? 'monster02' : 'monster01',
      }),
    ),
  ),
  table(
    'HunterStage',
    numbered(1, STAGES, (id) => ({ id, monster: FIRST_MONSTER + id, boxChances: chancesOf(id) })),
  ),
  table(
    'HuntLevel',
    numbered(1, 30, (id) => ({ id, exp: 40 + 20 * id, taskCount: Math.min(4 + id, TARGETS.length) })),
  ),
  table(
    'HuntTask',
    TARGETS.map((teamTaskValue, index) => ({
      id: index + 1,
      teamTaskValue,
      coinType: HunterTicket,
      coinCount: 5 + 3 * index,
      itemType: index % 3 === 2 ? [Gold, Box] : [Gold],
      itemCount: index % 3 === 2 ? [500 * (index + 1), 5] : [500 * (index + 1)],
    })),
  ),
  table(
    'HuntCard',
    CARDS.map(([attribute, selfValue, teamValue, desc], index) => ({
      id: index + 1,
      attribute,
      selfValue,
      teamValue,
      desc,
    })),
  ),

  table('Shop', [{ id: EMShopType.ShoeLieShop, name: ['狩猎商店', 'Hunting Shop'] }]),
  table('ShopGoods', { shop: EMShopType.ShoeLieShop, limitReset: 'day' }, [
    { id: 100301, showAwardType: Box, showAwardCount: 10, price: [HunterTicket, 20], limit: 5 },
    { id: 100302, showAwardType: BoostTicket, showAwardCount: 5, price: [HunterTicket, 25], limit: 5 },
    { id: 100303, showAwardType: Diamond, showAwardCount: 20, price: [HunterTicket, 60], limit: 3 },
    { id: 100304, showAwardType: Gold, showAwardCount: 5, price: [HunterTicket, 15] },
    { id: 100305, showAwardType: 30100001, showAwardCount: 20, price: [HunterTicket, 30], limit: 5 },
    { id: 100306, showAwardType: EMValueItemId.Ticket, showAwardCount: 2, price: [HunterTicket, 40], limit: 2 },
  ]),

  table('Help', { interface: '狩猎活动说明' }, [
    {
      id: 2601,
      name: ['狩猎', 'Hunting'],
      desc: [
        '参与后，猎人会自动挑战一个又一个关卡，每次狩猎持续6分钟。\n你的属性会转化为猎人的属性，猎人的装备和卡牌只在本次狩猎中有效。',
        'Once you join, your hunter fights through the stages automatically for 6 minutes.\nYour own stats make your hunter stronger. Gear and cards only last for this hunt.',
      ],
    },
    {
      id: 2602,
      name: ['宝箱与卡牌', 'Chests and Cards'],
      desc: [
        '每通过一关可获得3个宝箱和1张免费卡。\n卡牌能提升全队的属性，对翻开它的人效果最好。',
        'You get 3 chests and a free card for each stage you clear.\nCards make your whole team stronger, especially the player who turns them over.',
      ],
    },
    {
      id: 2603,
      name: ['目标与奖励', 'Targets and Rewards'],
      desc: [
        '积分达到目标即可领取奖励，前三名分别获得5倍、3倍、2倍的猎人券。\n未领取的奖励会随狩猎结算一起发放。',
        'Reach a target score to claim its reward. The top three players get 5, 3 and 2 times as many hunter tickets.\nYou’ll get any unclaimed rewards when the hunt ends.',
      ],
    },
  ]),

  errors({
    HUNT_OVER: ['狩猎已经结束', 'The hunt is over'],
    HUNT_RUNNING: ['你已在狩猎中', 'You’re already hunting'],
    HUNT_NO_BOX: ['没有宝箱了，通过关卡可以获得', 'No chests left. You get three for each stage you clear.'],
    HUNT_PIECE_WAITS: ['请先处理当前的装备', 'Decide what to do with your last find first'],
  }),

  texts({
    UIHunting_title: ['狩猎', 'Hunting'],
    UIHunting_proZhuanHuanText: [
      '翅膀等级、所有宝石、所有神器以及当前装备的坐骑属性将会转化为活动属性。\n是否立即参与活动？',
      'Your wing level, gems, artefacts and the mount you ride make your hunter stronger.\nJoin now?',
    ],
    UIHunting_join: ['参与狩猎', 'Join the Hunt'],
    UIHunting_enter: ['进入猎场', 'Into the Woods'],
    UIHunting_opensIn: ['距离下一轮开启', 'Next hunt in'],
    UIHunting_hunterLevel: ['猎人等级', 'Hunter Level'],
    UIHunting_members: ['队伍', 'Team'],
    UIHunting_shop: ['商店', 'Shop'],
    UIHunting_levels: ['等级', 'Levels'],
    UIHunting_bossTarget: ['首领目标：{0}积分', 'Top target: {0} points'],
    UIHunting_text_find: ['寻找猎物中...', 'Looking for prey…'],
    UIHuntingAttributeConversion_title: ['活动属性', 'Your Hunter'],
    'UIHuntingGame_text_score:': ['狩猎积分：', 'Score: '],
    UIHuntingGame_text_huihe: ['第{0}回合', 'Round {0}'],
    UIHuntingGame_soon: ['猎物就在附近', 'Something is nearby'],
    UIHuntingGame_allCleared: ['所有关卡已通过！', 'All stages cleared!'],
    UIHuntingGame_attack: ['再次攻击', 'Attack Again'],
    UIHuntingGame_chances: ['宝箱概率', 'Chest chances'],
    UIHuntingGame_box: ['开宝箱', 'Open a Chest'],
    UIHuntingGame_targets: ['目标', 'Targets'],
    UIHuntingGame_cards: ['卡牌', 'Cards'],
    UIHuntingGame_more: ['更多属性', 'More'],
    UIHuntingShowEquip_leave: ['丢弃', 'Discard'],
    UIHuntingShowEquip_title: ['狩猎装备', 'Hunting Gear'],
    UIHuntingHelpCard_title: ['狩猎卡', 'Hunting Cards'],
    UIHuntingHelpCard_text_allOpenCardCount: ['全队开卡数:', 'Cards turned by your team: '],
    UIHuntingHelpCard_one: ['翻1张', 'Turn One'],
    UIHuntingHelpCard_ten: ['翻10张', 'Turn Ten'],
    UIHuntingHelpCard_team: ['全队{0}', 'Team {0}'],
    UIHuntingOpenCard_title: ['翻开的卡牌', 'Your Cards'],
    UIHuntingResult_title: ['狩猎结束', 'The Hunt Is Over'],
    UIHuntingResult_stages: ['通过关卡', 'Stages cleared'],
    UIHuntingResult_exp: ['猎人经验', 'Hunter experience'],
    UIHuntingTarget_title: ['狩猎目标', 'Targets'],
    UIHunting_text_personalScore: ['个人积分', 'Your score'],
    UIHunting_text_completeTarget: ['完成目标', 'Reached'],
    UIHuntingTeamInfo_text_personalScoreTo: ['个人积分达到', 'Score '],
    UIHuntingTarget_times: ['{0}倍{1}', '{0}× {1}'],
    UIHuntingTarget_all: ['全部领取', 'Claim All'],
    UIHuntingTeamInfo_title: ['狩猎队伍', 'Your Team'],
    UIHuntingTeamInfo_log: ['队伍日志', 'Team Log'],
    UIHuntingTeamInfo_text_itemdesc: ['当前关卡：{0}（每5秒积分：{1}）', 'Stage {0} ({1} points every 5 s)'],
    UIHuntingTeamInfo_text_teamscore: ['狩猎积分', 'Score'],
    UIHuntingLog_line: ['{0}到达第{1}关', '{0} reached stage {1}'],
    UIHuntingLog_none: ['还没有记录', 'Nothing yet'],
    UIHuntingHunterLevel_title: ['猎人等级', 'Hunter Levels'],
    UIHuntingHunterLevel_text_exp: ['猎人经验', 'Experience '],
    UIHuntingHunterLevel_text_target: ['队伍目标', 'Targets '],
  }),
];

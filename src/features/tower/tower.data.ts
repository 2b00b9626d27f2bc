/*
 * Declares the row types of the tower's tables and builds their rows, along with its shop, errors
 * and texts. The floors are computed: strengthOf and lookOf turn a floor number into a monster's
 * values and looks, and the floor's Tower row points to that monster by id. Cards and ranking
 * bands are written as short tuples, which the default export turns into full rows.
 */
import { errors, numbered, type Text, table, texts } from '../../app/data';
import { EMQuality, EMValueItemId, EMPropertyType as Type } from '../../items/enums';
import type { RankRewardRow } from '../arena/ranking/RankManager';
import { type RankBand, rankBands } from '../arena/ranking/rankBands';
import { monster } from '../battles/monster';
import { MONSTER_LOOKS } from '../battles/monsterLooks';
import { EMShopType } from '../shops/EMShopType';

declare global {
  interface GameTables {
    /** Floors of the tower, from the lowest up. */
    Tower: {
      /**
       * The floor's number, from 1 without gaps. enterRound needs row 1 for the monster of a fresh
       * run.
       */
      id: number;
      /** Rows of Monster; the first one fights. */
      monster: number[];
      /** What winning the floor brings. The operator's table may lack it. */
      reward?: number[];
      /**
       * Pairs with reward by index: floor 12 brings 16 tower coins and 1200 gold.
       */
      rewardCount?: number[];
    };
    /** Cards that make a run stronger. */
    TowerLoot: {
      /**
       * Held cards keep this id as cardTemplateId, and strengthOf finds the row by it.
       */
      id: number;
      name: string;
      /** Names the first value at {0}, the next at {1}. */
      desc: string;
      /**
       * The picture that showCard hands to showPicture, here tower_card_1 to tower_card_10.
       */
      icon: string;
      /**
       * Ends the name of the frame image in showCard, so a quality in use needs a frame of that
       * number.
       */
      quality: number;
      maxLevel: number;
      /**
       * Property types; the amount of each stands in value at the same index, so both lists must
       * be equally long.
       */
      attribute: number[];
      /** Of each attribute, for each level of the card. */
      value: number[];
    };
    /** What a place in the week's ranking brings. */
    TowerRankReward: RankRewardRow & { rankRange: number };
  }
}

const { BoostTicket, Box, Diamond, Gold, RogueTowerCoin, TowerToken } = EMValueItemId;

/**
 * Sets the number of monsters and of Tower rows. lookOf divides by it too, so a higher tower
 * stretches the looks over more floors.
 */
const FLOORS = 40;
/**
 * Added to the floor for the id of its monster, in the Monster and the Tower table alike: floor 12
 * has 340012. If the two differed, a floor would point to no monster.
 */
const FIRST_MONSTER = 340_000;
/** Everybody wins the first three floors. */
const FIRST_FLOORS = [
  { hp: 110, atk: 18, def: 3 },
  { hp: 140, atk: 22, def: 4 },
  { hp: 170, atk: 26, def: 5 },
];
/**
 * The strength on floor 4, the first one after FIRST_FLOORS; GROWTH starts from here.
 */
const LATER = { hp: 230, atk: 38, def: 8 };
/** From floor to floor. */
const GROWTH = 1.11;

function strengthOf(floor: number) {
  const first = FIRST_FLOORS[floor - 1];
  if (first) return first;
  // The exponent is 0 on floor 4 and 2 on floor 6, where the factor 1.2321 gives hp 283, atk 47
  // and def 10. Rounding follows the power, so its errors don't pile up from floor to floor.
  const factor = GROWTH ** (floor - FIRST_FLOORS.length - 1);
  return {
    hp: Math.round(LATER.hp * factor),
    atk: Math.round(LATER.atk * factor),
    def: Math.round(LATER.def * factor),
  };
}

/** The weakest live at the bottom. */
const looks = Object.keys(MONSTER_LOOKS);
/**
 * Spreads the looks evenly: if there were 10, floors 1 to 4 would get index 0, and floor 40 the
 * rounded-down 9.75, which is 9. As floor - 1 stays below FLOORS, the index stays inside the list.
 * The key order of MONSTER_LOOKS decides who lives at the bottom.
 */
const lookOf = (floor: number) => looks[Math.floor(((floor - 1) * looks.length) / FLOORS)];

/**
 * Attributes come last, so that a card can have several; their order is that of {0} and {1} in
 * desc. Amounts are for one level: Eagle’s Eye at level 5 brings 5 * 0.06 = 0.3, which strengthOf
 * adds to the factor for attack.
 */
type Card = [quality: EMQuality, name: Text, desc: Text, ...attributes: [Type, number][]];

/** Their pictures are drawn in this order. */
const CARDS: Card[] = [
  [EMQuality.Green_2, ['锋利剑刃', 'Keen Blade'], ['每一剑都更重，攻击+{0}', 'Attack +{0}'], [Type.Atk, 8]],
  [EMQuality.Green_2, ['铁木圆盾', 'Ironwood Shield'], ['挡在身前，防御+{0}', 'Defence +{0}'], [Type.Def, 6]],
  [EMQuality.Green_2, ['巨人之心', 'Giant’s Heart'], ['心跳如鼓，生命+{0}', 'Health +{0}'], [Type.Hp, 80]],
  [
    EMQuality.Blue_3,
    ['战士护符', 'Warrior’s Charm'],
    ['攻守兼备，攻击+{0}，防御+{1}', 'Attack +{0}, defence +{1}'],
    [Type.Atk, 6],
    [Type.Def, 4],
  ],
  [EMQuality.Blue_3, ['鹰眼透镜', 'Eagle’s Eye'], ['专找破绽，暴击+{0}', 'Critical +{0}'], [Type.Crit, 0.06]],
  [EMQuality.Blue_3, ['夜行斗篷', 'Night Cloak'], ['来去无影，闪避+{0}', 'Dodge +{0}'], [Type.Dodge, 0.05]],
  [EMQuality.Purple_4, ['蝠王獠牙', 'Bat King’s Fang'], ['伤敌养己，吸血+{0}', 'Life drain +{0}'], [Type.Suck, 0.07]],
  [EMQuality.Purple_4, ['双子匕首', 'Twin Daggers'], ['一击未平，连击+{0}', 'Combo +{0}'], [Type.Combo, 0.08]],
  [
    EMQuality.Yellow_5,
    ['雷霆战锤', 'Thunder Hammer'],
    ['震耳欲聋，攻击+{0}，击晕+{1}', 'Attack +{0}, stun +{1}'],
    [Type.Atk, 14],
    [Type.Stun, 0.05],
  ],
  [
    EMQuality.Yellow_5,
    ['龙鳞重铠', 'Dragon Scales'],
    ['坚不可摧，生命+{0}，防御+{1}', 'Health +{0}, defence +{1}'],
    [Type.Hp, 140],
    [Type.Def, 9],
  ],
];

/** The first place of each band, and its tower coins, diamonds and boxes. */
const BANDS: RankBand[] = [
  [1, 400, 500, 150],
  [2, 320, 400, 120],
  [3, 260, 320, 100],
  [4, 200, 240, 80],
  [11, 140, 160, 50],
  [31, 90, 100, 30],
  [101, 50, 50, 20],
];

/**
 * A card's place in CARDS makes its id and picture: Thunder Hammer, the ninth, gets id 9,
 * tower_card_9, attribute [Atk, Stun] and value [14, 0.05]. A card put in between would shift the
 * ids of those after it, and with them what held cards mean; new ones belong at the end. A band
 * reaches to the start of the next: place 7 lies in the one from 4, with 200 tower coins, 240
 * diamonds and 80 boxes. The shop's goods are priced in tower coins, and gold alone has no limit.
 */
export default [
  table(
    'Monster',
    numbered(1, FLOORS, (floor) => monster(FIRST_MONSTER + floor, lookOf(floor), floor, strengthOf(floor))),
  ),
  table(
    'Tower',
    numbered(1, FLOORS, (id) => ({
      id,
      monster: [FIRST_MONSTER + id],
      reward: [RogueTowerCoin, Gold],
      rewardCount: [4 + id, 100 * id],
    })),
  ),
  table(
    'TowerLoot',
    CARDS.map(([quality, name, desc, ...attributes], index) => ({
      id: index + 1,
      name,
      desc,
      icon: `tower_card_${index + 1}`,
      quality,
      maxLevel: 5,
      attribute: attributes.map(([type]) => type),
      value: attributes.map(([, value]) => value),
    })),
  ),
  table('TowerRankReward', rankBands([RogueTowerCoin, Diamond, Box], BANDS)),

  table('Shop', [{ id: EMShopType.TowerShop, name: ['试炼商店', 'Tower Shop'] }]),
  table('ShopGoods', { shop: EMShopType.TowerShop, limitReset: 'week' }, [
    { id: 101001, showAwardType: Box, showAwardCount: 20, price: [RogueTowerCoin, 30], limit: 5 },
    { id: 101002, showAwardType: Diamond, showAwardCount: 30, price: [RogueTowerCoin, 60], limit: 3 },
    { id: 101003, showAwardType: BoostTicket, showAwardCount: 5, price: [RogueTowerCoin, 25], limit: 5 },
    { id: 101004, showAwardType: TowerToken, showAwardCount: 1, price: [RogueTowerCoin, 50], limit: 2 },
    { id: 101005, showAwardType: 30100001, showAwardCount: 20, price: [RogueTowerCoin, 35], limit: 5 },
    { id: 101006, showAwardType: Gold, showAwardCount: 5, price: [RogueTowerCoin, 15] },
  ]),

  errors({
    TOWER_CLOSED: ['试炼之塔尚未开放', 'The tower is closed'],
    TOWER_NO_RUN: ['你不在试炼中', 'You haven’t started climbing yet'],
    TOWER_IN_RUN: ['你已在试炼中', 'You’re already climbing'],
    TOWER_CARDS_WAIT: ['请先选择战利品', 'Choose a card first'],
    TOWER_CLEARED: ['所有楼层都已通过', 'You’ve cleared every floor'],
    TOWER_CARD_MAX: ['该战利品已达最高等级', 'This card is at max level'],
  }),

  texts({
    towerOpenTimeShowText: ['周一5:00至周日22:00', 'Monday 5:00 to Sunday 22:00'],
    UITower_text_dijiceng: ['第{0}层', 'Floor {0}'],
    UITower_best: ['本轮最高', 'Best this week'],
    UITower_opensIn: ['距离下一轮开启', 'The tower opens again in'],
    UITower_join: ['开始试炼', 'Start Climbing'],
    UITower_enter: ['继续攀登', 'Keep Climbing'],
    UITower_shop: ['商店', 'Shop'],
    UITower_rank: ['排行榜', 'Ranking'],
    UITower_noRuns: ['已无入场次数', 'No climbs left this week'],
    UITower_rank_awards: ['排名奖励', 'Rank Rewards'],
    UITower_rewardDesc: [
      '试炼之塔根据每周排名结算奖励，以邮件形式发放',
      'At the end of the week, rewards are sent by mail. The higher you rank, the better they are.',
    ],

    UITowerSecond_detail: ['详情', 'Details'],
    UITowerSecond_end: ['结束试炼', 'Start Over'],
    UITowerSecond_start: ['开始挑战', 'Fight'],
    UITowerSecond_continue: ['挑战下一层', 'Next Floor'],
    UITowerSecond_again: ['再次挑战', 'Try Again'],
    UITowerSecond_cards: ['选择战利品', 'Choose a Card'],
    UITowerSecond_held: ['战利品', 'Your Cards'],
    UITowerSecond_cleared: ['恭喜登顶！', 'You have reached the top!'],
    tips_UITowerSecond_noCanEndTowerTheLaskWeekFight: [
      '每周最后一次挑战无法结束',
      'This is your last climb of the week, so you can’t start over',
    ],
    UITowerSecond_text_toEnd: [
      '放弃现有的战利品，重新从第一层开始试炼',
      'Give up your cards and start again from the first floor?',
    ],
    tips_UITowerSecond_endSucc: ['结束试炼成功', 'Back to the first floor!'],
    tips_UITowerSecond_itemIsNoEnough: [
      '挑战币不足，结束试炼可重新获得',
      'You’re out of retry coins. Start over to get new ones.',
    ],
    tips_UITowerSecond_timesIsMax: ['本轮购买次数已达上限', 'You can’t buy any more this week'],

    UITowerSelectReward_title: ['选择战利品', 'Choose a Card'],
    UITowerSelectReward_none: ['选一张带上塔顶', 'Which card will you take with you?'],
    UITowerSelectReward_giveUp: ['放弃', 'Take None'],
    UITowerSelectReward_refresh: ['换一批', 'Refresh'],
    UITowerSelectReward_text_itemIsMaxLevel: ['该战利品已达最高等级', 'This card is at max level'],
    UITowerSelectReward_text_itemCanLevel: ['已拥有，选择后升级', 'You have this card. Choose it to upgrade it.'],
    UITowerSelectReward_text_isFull: [
      '战利品已满，需要放弃一张',
      'Your slots are full. You’ll have to give up a card.',
    ],
    tips_UITowerSelectReward_needSelectOne: ['请选择一个战利品', 'Choose a card'],
    tips_UITowerSelectReward_levelUpItem: ['战利品升级成功', 'Card upgraded'],
    tips_UITowerSelectReward_getNewOne: ['获得新的战利品', 'New card'],
    UITowerSelectRewardReplace_title: ['替换战利品', 'Replace a Card'],
    UITowerSelectRewardReplace_which: ['放弃哪一张？', 'Which card will you give up?'],
    UITowerSelectRewardReplace_replace: ['替换', 'Replace'],
    tips_TowerSelectRewardReplace_needSelectOne: ['请选择一个', 'Choose one'],

    UITowerBuyGrid_title: ['开启栏位', 'Extra Slot'],
    UITowerBuyGrid_desc: ['再多带一张战利品，本轮有效', 'Room for one more card this week'],
    UITowerBuyGrid_open: ['开启', 'Unlock'],
    UITowerRefreshReward_title: ['更换战利品', 'Refresh Cards'],
    UITowerRefreshReward_desc: ['用三张新的战利品替换现在的', 'Swap these for three new cards'],
    UITowerRefreshReward_refresh: ['更换', 'Refresh'],
    UITowerMonsterTips_reward: ['首领战利', 'Reward'],
    UITowerBuyItem_title: ['购买挑战币', 'Buy Retry Coins'],
    UITowerBuyItem_text_xiangou: ['本轮限购：{0}/{1}', 'This week: {0}/{1}'],
  }),
];

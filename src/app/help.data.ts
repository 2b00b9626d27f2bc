import { type Text, table } from './data';

declare global {
  interface GameTables {
    /** Pages of the help panels; several rows of one topic are shown as a list. */
    Help: {
      id: number;
      /** The topic that a panel asks for. */
      interface: string;
      name: string;
      desc: string;
    };
  }
}

/** By topic, in the order of the pages. */
const pages: Record<string, [id: number, name: Text, desc: Text][]> = {
  宝箱: [
    [
      1,
      ['宝箱升级', 'Upgrading Your Chest'],
      [
        '宝箱等级越高，越容易开出高品质装备。\n集齐升级订单后即可开始升级，升级需要时间。\n加速券、视频和骑士团的帮助都能缩短时间。',
        'The higher your chest’s level, the better the gear inside.\nBuy all the scrolls to start an upgrade, then wait for it to finish.\nSpeed-up tickets, diamonds and your guild make it faster.',
      ],
    ],
  ],
  宝石2: [
    [
      2,
      ['宝石镶嵌', 'Placing Gems'],
      [
        '把宝石拖到图纸上即可镶嵌，拖回背包即可取下。\n每张图纸按自己的规则把宝石变成属性：数颜色、数宝石、数空格，或要求填满。\n宝石越小，品质越高。有的图纸只认几种品质的宝石，其余的会变灰。',
        'Drag gems onto your gem board, or back into your bag.\nTap a bonus beside the board to read how to get it.\nThe fewer squares a gem covers, the more stars it has. Some boards only count gems with a certain number of stars. The others turn grey.',
      ],
    ],
  ],
  附魔2: [
    [
      3,
      ['装备附魔', 'Enchanting'],
      [
        '附魔提升装备部位的属性，更换装备后依然有效。\n附魔激活期间属性才会生效，可用钻石延长时间。同时生效的部位数量有限，先激活的优先。\n分解装备可获得附魔之尘，附魔之尘可转化为其他材料。',
        'Enchantments belong to the slot, so they stay when you change your gear.\nThey only work while they’re active, and diamonds keep them active for longer. Only a few can work at once: the ones you activated first.\nRecycle gear to get dust, then convert the dust into other materials.',
      ],
    ],
  ],
  竞技: [
    [
      4,
      ['竞技', 'The Arena'],
      [
        '挑战其他玩家需要消耗挑战券，胜利可获得金币和积分。\n积分决定排名，奖励按排名发放。\n保护期内不会被挑战，主动出战则失去保护。',
        'Each fight takes an arena ticket. Win, and you earn gold and points.\nThe more points you have, the more gold you win and the higher your rank. Your rank decides your reward.\nNobody can attack you while you are protected. If you attack, your protection ends.',
      ],
    ],
  ],
  日志: [
    [
      5,
      ['对战日志', 'Who Attacked You'],
      [
        '这里记录了挑战过你的玩家。\n可对每次失利复仇一次，复仇同样消耗挑战券。',
        'These players have attacked you.\nYou can take revenge once for each defeat. It costs an arena ticket, like any other fight.',
      ],
    ],
  ],
  神器: [
    [
      6,
      ['神器', 'Artefacts'],
      [
        '使用神器券抽取神器，重复获得可提升神器等级。\n集齐同组神器可激活套装效果。',
        'Use artefact tickets to draw artefacts. Draw the same one again to make it stronger.\nComplete a set for an extra bonus.',
      ],
    ],
  ],
  称号: [
    [
      7,
      ['称号', 'Titles'],
      [
        '获得称号后即可得到激活属性。\n佩戴称号还能得到佩戴属性，同时只能佩戴一个。\n限时称号到期后失效。',
        'Every title you own makes you a little stronger.\nThe one you equip adds its own bonus on top.\nSome titles only last for a while.',
      ],
    ],
  ],
  属性详情: [
    [
      8,
      ['属性说明', 'Stats'],
      [
        '速度决定出手顺序，攻击与防御决定伤害，生命归零即失败。\n特殊属性按几率触发，对应的抵抗属性会降低其几率。',
        'Speed decides who strikes first. Attack and defence decide how much damage is done. Run out of health, and you lose.\nSpecial stats only work some of the time. The matching “Resist” stat protects you from them.',
      ],
    ],
  ],
  坐骑合成: [
    [
      9,
      ['坐骑合成', 'Combining Mounts'],
      [
        '主坐骑用自己的一条特殊属性，换取消耗坐骑的一条特殊属性。\n换哪一条由你决定。合成后，消耗坐骑会消失。',
        'Swap one special stat of your mount for one from another mount. You choose both.\nThe other mount will be gone for good.',
      ],
    ],
  ],
  // Their names are those of their pictures.
  宠物: [
    [
      10,
      'pet_guide_hatch',
      ['孵化宠物蛋获得宠物，免费宠物蛋会随时间恢复。', 'Pets hatch from eggs. You get new free eggs over time.'],
    ],
    [
      11,
      'pet_guide_merge',
      [
        '把一只宠物拖到另一只上即可合成，获得更好的宠物。',
        'Drag one pet onto another: many pairs become a new pet. Ladybirds and bees are food: drag one onto a pet in the squares, and that pet grows.',
      ],
    ],
    [
      12,
      'pet_guide_battle',
      [
        '出战宠物与你并肩作战，助战宠物为你提供加成。',
        'One pet fights at your side. Pets in the “Bonus” slots make you stronger.',
      ],
    ],
  ],
  宠物图鉴: [
    [
      51,
      ['收集宠物', 'Finding Pets'],
      [
        '第一次得到一种宠物时，它会出现在图鉴里。\n每种宠物都有一份收集奖励。',
        'Every new kind of pet is added to your collection.\nClaim a reward for each one you find.',
      ],
    ],
    [
      52,
      ['宠物从哪里来', 'Where Pets Come From'],
      [
        '品质低的宠物从蛋里孵化，更好的由两只同品质的宠物合成。\n拖动宠物时，能与它合成的不会变灰。',
        'Ordinary pets hatch from eggs. The better ones come from merging two others.\nWhile you drag a pet, those that it can merge with stay bright.',
      ],
    ],
  ],
  宠物属性说明: [
    [
      13,
      ['宠物属性', 'Pet Stats'],
      [
        '宠物属性由等级和资质决定，资质越高成长越快。\n继承属性会把你的部分属性带给宠物。',
        'A pet’s growth is what it gains with each level.\nIt also gets a share of your own stats.',
      ],
    ],
  ],
  试炼之塔: [
    [
      16,
      ['试炼之塔', 'The Tower of Trials'],
      [
        '每周开放一次，逐层挑战，胜利后可选择一张战利卡。\n失败后可消耗挑战币再次挑战，也可以从第一层重新开始。\n奖励按到达的最高层发放。',
        'The tower opens once a week. Every floor you win lets you choose a card that makes you stronger.\nIf you lose, use a retry coin to try again, or start over from the first floor.\nThe highest floor you reach decides your reward.',
      ],
    ],
  ],
  野外首领: [
    [
      17,
      ['野外首领', 'Wild Bosses'],
      [
        '依次击败首领，首次击败可获得丰厚奖励。\n已击败的最高首领每天可以扫荡，前几次免费。',
        'Defeat the bosses one after another. You get a big reward the first time you beat each one.\nEvery day, Quick Win gives you the reward of the last boss you beat, without a fight. The first few are free.',
      ],
    ],
  ],
  骑士团: [
    [
      18,
      ['骑士团', 'Guilds'],
      [
        '加入骑士团后可以聊天、互相帮助并参加骑士团活动。\n团长可以任命副团长、审批申请和修改公告。',
        'Guild members chat, help each other and take on guild events together.\nThe leader chooses the deputy, accepts new members and writes the notice.',
      ],
    ],
  ],
  公会副本: [
    [
      30,
      ['骑士训练', 'Knight Training'],
      [
        '每天挑战训练首领，按造成的伤害获得奖励。',
        'Fight the training boss every day. The more damage you do, the better your reward.',
      ],
    ],
    [
      31,
      ['骑士团赛', 'Guild Race'],
      [
        '团长报名后，成员领取并完成任务，为骑士团赢得积分。',
        'Once your guild has signed up, its members complete tasks to earn points.',
      ],
    ],
    [
      32,
      ['峡谷征战', 'Canyon War'],
      ['与其他骑士团争夺峡谷中的领地和资源。', 'Guilds fight over the strongholds and resources of a canyon.'],
    ],
  ],
  骑士团赛: [
    [
      33,
      ['骑士团赛', 'Guild Race'],
      [
        '报名后等待比赛开始。\n每领取一个任务消耗一次任务次数，完成后提交即可获得积分。\n骑士团按总积分排名，成员积分达标后才能领取奖励。',
        'The leader signs the guild up, then you wait for the start.\nYou can only take a few tasks. Finish one and deliver it to earn points.\nThe guild’s total decides its rank. You need some points of your own to claim the reward.',
      ],
    ],
  ],
  峡谷征战: [
    [
      34,
      ['峡谷征战', 'Canyon War'],
      [
        '骑士团在骑士团赛中获得积分后，由团长报名，并匹配到同一战场。\n成员消耗行动力探索、占领和采集，占领的领地越多积分越高。\n战斗结束后，参战成员可领取奖励。',
        'Once your guild has earned enough points in the Guild Race, its leader can sign it up. You’ll face guilds of similar strength on one map.\nExploring, attacking and gathering cost energy. The more land you hold, the more points you earn.\nWhen it’s over, everyone who took part can claim a reward.',
      ],
    ],
  ],
  峡谷征战图1: [
    [
      35,
      ['探索', 'Exploring'],
      ['点击与已知地块相邻的迷雾进行探索。', 'Tap the fog next to land your guild has already explored.'],
    ],
    [36, ['发现', 'Discoveries'], ['迷雾中有各种资源和据点：', 'The fog hides resources and strongholds:']],
  ],
  峡谷征战图2: [
    [37, ['采集', 'Gathering'], ['采集的资源归全团所有：', 'What you gather belongs to the whole guild:']],
    [38, ['建造', 'Building'], ['用资源升级建筑，增强骑士团：', 'Upgrade buildings to make your guild stronger:']],
  ],
  峡谷征战图3: [
    [
      39,
      ['战斗', 'Fights'],
      [
        '每次行动消耗行动力，战败后会受伤，需要休息。',
        'Everything you do costs energy. If you lose a fight, you’ll need to rest.',
      ],
    ],
    [40, ['守护', 'Defending'], ['保护自己的建筑，破坏敌人的建筑：', 'Protect your own buildings and destroy theirs:']],
  ],
  活动: [
    [
      41,
      ['活动说明', 'Events'],
      [
        '活动期间完成任务即可获得奖励。\n活动结束后，未领取的奖励会通过邮件发放，活动道具会失效。',
        'Complete tasks to earn rewards while the event lasts.\nClaim your rewards and spend your event items before it ends.',
      ],
    ],
  ],
  春日庆典: [
    [
      42,
      ['春日庆典', 'Spring Festival'],
      [
        '完成庆典任务获得道具，让春日树不断长高。\n树高达到目标后可领取成长奖励。',
        'Complete festival tasks to get watering cans, then water the spring tree.\nThe taller it grows, the more rewards you can claim.',
      ],
    ],
  ],
  焰火庆典说明: [
    [
      43,
      ['焰火庆典', 'Fireworks Festival'],
      [
        '制作并燃放鞭炮和烟花，完成庆典任务领取奖励。',
        'Make firecrackers and fireworks, then set them off to earn festival rewards.',
      ],
    ],
    [
      44,
      ['排行', 'Ranking'],
      ['制作榜每日结算，奖励次日领取。', 'The best makers are ranked every day. Claim your reward the next day.'],
    ],
  ],
  焰火工坊说明: [
    [
      45,
      ['制作', 'Making'],
      [
        '按配方消耗材料制作鞭炮和烟花，熟练度越高越容易大成功。',
        'Follow the recipes to make firecrackers and fireworks. The more you make, the better your chance of a great success.',
      ],
    ],
    [
      46,
      ['协助', 'Help'],
      ['邀请好友协助，他的熟练度也会提高成功率。', 'Invite a friend to help. Their skill counts too.'],
    ],
  ],
  焰火市集说明: [
    [
      47,
      ['买卖', 'Trading'],
      ['可以直接与其他玩家的订单成交，也可以与市集商人交易。', 'Trade with other players, or with the shopkeeper.'],
    ],
    [
      48,
      ['货币', 'Coins'],
      [
        '购买烟花消耗烟火币，出售烟花获得绑定烟火币。',
        'You pay with fire coins. When you sell, you earn bound fire coins.',
      ],
    ],
  ],
  焰火大会委托说明: [
    [
      49,
      ['发布委托', 'Your Orders'],
      [
        "自定数量和单价，出售所得的<img src='14600000' height=28/>会扣除手续费。",
        "You set the price. When something sells, a small fee is taken from your <img src='14600000' height=28/>.",
      ],
    ],
    [
      50,
      ['取消委托', 'Cancelling'],
      [
        '未成交的部分可以随时取消并退回。',
        'You can cancel an order at any time. Whatever hasn’t been traded is returned to you.',
      ],
    ],
  ],
};

export default [
  table(
    'Help',
    Object.entries(pages).flatMap(([topic, rows]) =>
      rows.map(([id, name, desc]) => ({ id, interface: topic, name, desc })),
    ),
  ),
];

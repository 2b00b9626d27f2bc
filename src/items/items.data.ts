import { table, texts } from '../app/data';
import { EMItemType, EMQuality, EMSpecialItemType, EMValueItemId as Value } from './enums';

declare global {
  interface GameTables {
    /**
     * Everything that a player can hold or win. Ids have eight digits: the type, two for the subtype or the currency,
     * five that count; 30400001 is the first bait.
     */
    Item: {
      id: number;
      /** {@link EMItemType} */
      type: number;
      /** What it holds depends on the type. */
      subtype: number;
      /** {@link EMQuality} */
      quality: number;
      name: string;
      desc: string;
      /** Picture name. */
      icon: string;
      /** The picture's bundle; empty for the shared one. */
      resBundle: string;
    };
    /** Equipment that is always the same, by its item's id. */
    CustomEquip: {
      id: number;
      level: number;
      speed: number;
      hp: number;
      atk: number;
      def: number;
      /** More attributes ({@link EMPropertyType}), and their values. */
      randomType: number[];
      randomValue: number[];
    };
  }
}

const { White_1, Green_2, Blue_3, Purple_4, Yellow_5, Orange_6, Red_7 } = EMQuality;

export default [
  texts({
    obtained: ['恭喜获得', 'You Got'],
    obtainedGear: ['装备在宝箱里等你', 'Your gear waits in the chest'],
  }),

  table('CustomEquip', []),

  table('Item', { type: EMItemType.Value, subtype: 0, resBundle: '' }, [
    {
      id: Value.Exp,
      quality: Blue_3,
      name: ['经验', 'Experience'],
      desc: ['每一次开箱、每一场战斗都让你成长。', 'You gain it with every chest you open and every fight.'],
      icon: 'icon_exp',
    },
    {
      id: Value.Gold,
      quality: Yellow_5,
      name: ['金币', 'Gold'],
      desc: ['叮当作响的通用货币，哪里都用得上。', 'Shiny, jingly, and good for almost everything.'],
      icon: 'icon_gold',
    },
    {
      id: Value.Diamond,
      quality: Orange_6,
      name: ['钻石', 'Diamond'],
      desc: ['稀有的宝石，能换来许多珍贵的东西。', 'Rare and sparkling. They buy the finest things.'],
      icon: 'icon_diamond',
    },
    {
      id: Value.Ticket,
      quality: Blue_3,
      name: ['挑战券', 'Arena Ticket'],
      desc: ['在竞技场挑战其他冒险者时使用。', 'Lets you fight other adventurers in the Arena.'],
      icon: 'icon_ticket',
    },
    {
      id: Value.Box,
      quality: Yellow_5,
      name: ['宝箱', 'Chest'],
      desc: ['打开它，看看里面藏着什么装备。', 'Open it and see what gear is waiting inside.'],
      icon: 'icon_chest',
    },
    {
      id: Value.BoostTicket,
      quality: Blue_3,
      name: ['加速券', 'Speed-Up Ticket'],
      desc: ['每张可缩短5分钟的等待时间。', 'Each one takes 5 minutes off a wait.'],
      icon: 'item_boostTicket',
    },
    {
      id: Value.BoxOrder,
      quality: Green_2,
      name: ['宝箱订单', 'Chest Scroll'],
      desc: ['集齐订单就能提升宝箱等级。', 'Buy enough of these scrolls to upgrade your chest.'],
      icon: 'item_boxOrder',
    },
    {
      id: Value.BoxLevelStone,
      quality: Purple_4,
      name: ['锻箱石', 'Chest Stone'],
      desc: ['高等级宝箱的订单需要用它支付。', 'From chest level 4 on, some upgrade scrolls cost these.'],
      icon: 'item_boxLevelStone',
    },
    {
      id: Value.CrossBattleTicket,
      quality: Purple_4,
      name: ['巅峰挑战券', 'World Arena Ticket'],
      desc: ['在巅峰竞技场挑战各服强者时使用。', 'Lets you fight the best of all servers in the World Arena.'],
      icon: 'item_peakTicket',
    },

    {
      id: Value.WingTicket,
      quality: Green_2,
      name: ['羽翼之羽', 'Wing Feather'],
      desc: ['提升翅膀等级的材料。', 'Upgrades your wings.'],
      icon: 'item_feather',
    },
    {
      id: Value.WingGoldenTicket,
      quality: Yellow_5,
      name: ['金色之羽', 'Golden Feather'],
      desc: ['翅膀进阶时需要的闪光羽毛。', 'A shining feather that takes your wings to the next stage.'],
      icon: 'item_goldenFeather',
    },
    {
      id: Value.WingGodTicket,
      quality: Red_7,
      name: ['神圣之羽', 'Divine Feather'],
      desc: ['为翅膀的属性注入能量。', 'Powers up the stats of your wings.'],
      icon: 'item_divineFeather',
    },
    {
      id: Value.CrystalCoin,
      quality: Purple_4,
      name: ['水晶币', 'Crystal Coin'],
      desc: ['用来抽取翅膀水晶。', 'Use it to draw crystals for your wings.'],
      icon: 'item_crystalCoin',
    },
    {
      id: Value.MythicTicket,
      quality: Orange_6,
      name: ['神器券', 'Artefact Ticket'],
      desc: ['用来召唤古老的神器。', 'Use it to draw an ancient artefact.'],
      icon: 'item_mythicTicket',
    },
    {
      id: Value.MythicUniversalFragment,
      quality: Orange_6,
      name: ['万能神器碎片', 'Universal Fragment'],
      desc: ['可以代替任意一件神器的碎片。', 'Counts as a fragment of any artefact.'],
      icon: 'item_mythicFragment',
    },
    {
      id: Value.Reins,
      quality: Blue_3,
      name: ['长鞭', 'Lassos'],
      desc: ['驯服新坐骑时使用。', 'You need them to tame a new mount.'],
      icon: 'item_reins',
    },
    {
      id: Value.Grain,
      quality: Green_2,
      name: ['粮草', 'Carrots'],
      desc: [
        '坐骑探索时带回来，用来升级坐骑。',
        'Feed them to your mounts to upgrade them. Mounts find more while exploring.',
      ],
      icon: 'item_grain',
    },
    {
      id: Value.MountCombineTicket,
      quality: Purple_4,
      name: ['坐骑合成券', 'Mount Skill Ticket'],
      desc: ['让坐骑继承另一只坐骑的本领。', 'Lets one mount learn what another can do.'],
      icon: 'item_mountTicket',
    },

    {
      id: Value.Silver,
      quality: Green_2,
      name: ['银币', 'Silver'],
      desc: ['渔民们通用的货币，卖鱼就能赚到。', 'Money for anglers. Sell fish to earn it.'],
      icon: 'item_silver',
    },
    {
      id: Value.Pearl,
      quality: Purple_4,
      name: ['珍珠', 'Pearl'],
      desc: ['海里的馈赠，用来强化渔具。', 'A gift of the sea that improves your fishing gear.'],
      icon: 'item_pearl',
    },
    {
      id: Value.FishEnergy,
      quality: Green_2,
      name: ['体力', 'Energy'],
      desc: ['每次抛竿消耗1点，会随时间恢复。', 'Each cast uses 1. It refills over time.'],
      icon: 'icon_energy',
    },
    {
      id: Value.FishBoxOrder,
      quality: Blue_3,
      name: ['水族箱订单', 'Aquarium Scroll'],
      desc: ['集齐订单就能扩建水族箱。', 'Buy enough of these scrolls to upgrade your aquarium.'],
      icon: 'item_fishBoxOrder',
    },
    {
      id: Value.RefreshTicket,
      quality: Blue_3,
      name: ['刷新券', 'Refresh Ticket'],
      desc: [
        '换一张新的鱼类订单，或刷新银币商店。',
        'Replaces a fish order with another, or the goods in the Silver Shop.',
      ],
      icon: 'item_refreshTicket',
    },
    {
      id: Value.FishOrderResetCoin,
      quality: Purple_4,
      name: ['订单重置币', 'Order Coin'],
      desc: ['一次换掉全部鱼类订单。', 'Replaces all your fish orders at once.'],
      icon: 'item_resetCoin',
    },
    {
      id: Value.FishGroupScore,
      quality: Yellow_5,
      name: ['海岛积分', 'Island Points'],
      desc: ['和伙伴们在假日海岛一起赢得的积分。', 'Earned by fishing on Holiday Island.'],
      icon: 'item_islandScore',
    },

    {
      id: Value.PetTicket,
      quality: Purple_4,
      name: ['宠物券', 'Pet Ticket'],
      desc: ['用来购买更好的宠物蛋。', 'Buys better pet eggs.'],
      icon: 'item_petTicket',
    },
    {
      id: Value.FreeEgg,
      quality: Green_2,
      name: ['普通宠物蛋', 'Plain Pet Egg'],
      desc: ['会慢慢攒起来的蛋，孵出来是谁呢？', 'You get more of these over time. Who’s inside?'],
      icon: 'item_freeEgg',
    },
    {
      id: Value.RogueTowerCoin,
      quality: Blue_3,
      name: ['试炼币', 'Tower Coin'],
      desc: ['闯试炼之塔得到，可在塔内商店使用。', 'Earned in the Tower of Trials. Spend them in its shop.'],
      icon: 'item_towerCoin',
    },
    {
      id: Value.TowerToken,
      quality: Purple_4,
      name: ['挑战币', 'Tower Retry Coin'],
      desc: ['在试炼之塔倒下时，再来一次。', 'Another try when you lose in the Tower of Trials.'],
      icon: 'item_towerToken',
    },
    {
      id: Value.HunterTicket,
      quality: Blue_3,
      name: ['猎人券', 'Hunter Ticket'],
      desc: ['猎人们的报酬，可在狩猎商店使用。', 'Earned by hunting. Spend them in the Hunting Shop.'],
      icon: 'item_hunterTicket',
    },
    {
      id: Value.HunterFreeCard,
      quality: Purple_4,
      name: ['免费狩猎卡', 'Free Hunting Card'],
      desc: ['免费翻开一张狩猎卡。', 'Turns over one hunting card for free.'],
      icon: 'item_hunterCard',
    },
    {
      id: Value.GuildRaceTicket,
      quality: Purple_4,
      name: ['骑士团奖章', 'Guild Medal'],
      desc: ['参加骑士团赛获得，可在骑士团商店使用。', 'Earned in the Guild Race. Spend them in the Guild Shop.'],
      icon: 'item_guildMedal',
    },
    {
      id: Value.AideCoin,
      quality: Yellow_5,
      name: ['信物', 'Keepsake'],
      desc: [
        '助手们珍视的小礼物，用来培养和雇佣助手。',
        'A small gift that helpers love. Use them to hire and train helpers.',
      ],
      icon: 'item_keepsake',
    },
    {
      id: Value.TradeCoin,
      quality: Yellow_5,
      name: ['贸易币', 'Trade Coin'],
      desc: ['只在这一局航海贸易中使用。', 'Only good for this round of Sea Trade.'],
      icon: 'item_tradeCoin',
    },
    {
      id: Value.TradeMedal,
      quality: Purple_4,
      name: ['贸易勋章', 'Trade Medal'],
      desc: ['精明商人的证明，可在贸易商店使用。', 'Proof of a clever trader. Spend them in the Trade Shop.'],
      icon: 'item_tradeMedal',
    },
    {
      id: Value.AnchorTradeCoin,
      quality: Yellow_5,
      name: ['房间贸易币', 'Party Trade Coin'],
      desc: ['只在主播房间的贸易对局中使用。', 'Only good for trading in a party room.'],
      icon: 'item_anchorCoin',
    },
    {
      id: Value.TurntableBossCoin,
      quality: Blue_3,
      name: ['探险币', 'Expedition Coin'],
      desc: ['在寻宝之旅中攻击首领时使用。', 'Pays for attacks on the bandits in the Treasure Hunt.'],
      icon: 'item_expeditionCoin',
    },
    {
      id: Value.TurntableBossScore,
      quality: Yellow_5,
      name: ['寻宝积分', 'Treasure Points'],
      desc: ['积分越高，寻宝排名越靠前。', 'The more you have, the higher you rank in the Treasure Hunt.'],
      icon: 'item_treasureScore',
    },

    {
      id: Value.WeeklyFishLevel,
      quality: Blue_3,
      name: ['捕鱼周积分', 'Fishing Week Points'],
      desc: ['捕鱼周期间钓鱼获得，用来解锁奖励。', 'Earned by fishing during Fishing Week. They unlock rewards.'],
      icon: 'item_weekFish',
    },
    {
      id: Value.WeeklyBattleLevel,
      quality: Blue_3,
      name: ['竞技周积分', 'Arena Week Points'],
      desc: ['竞技周期间战斗获得，用来解锁奖励。', 'Earned by fighting during Arena Week. They unlock rewards.'],
      icon: 'item_weekBattle',
    },
    {
      id: Value.WeeklyBoxLevel,
      quality: Blue_3,
      name: ['开箱周积分', 'Chest Week Points'],
      desc: ['开箱周期间开箱获得，用来解锁奖励。', 'Earned by opening chests during Chest Week. They unlock rewards.'],
      icon: 'item_weekBox',
    },
    {
      id: Value.FishBanquetLevel,
      quality: Blue_3,
      name: ['渔获等级', 'Banquet Level'],
      desc: ['渔获宴会期间钓鱼提升，用来解锁奖励。', 'Goes up with each catch during the banquet and unlocks rewards.'],
      icon: 'item_weekFish',
    },
    {
      id: Value.HarvestTicket,
      quality: Purple_4,
      name: ['彩蛋币', 'Egg Coin'],
      desc: ['收获庆典中，每枚彩蛋币可以扭一次彩蛋。', 'Pays for one egg from the Harvest Festival’s egg machine.'],
      icon: 'item_harvestTicket',
    },
    {
      id: Value.HarvestTicketFragment,
      quality: Blue_3,
      name: ['彩蛋券', 'Egg Voucher'],
      desc: [
        '收获庆典期间在领地采集资源时获得，10个可兑换一枚彩蛋币。',
        'Found while you gather at home during the Harvest Festival. Swap ten of them for an egg coin.',
      ],
      icon: 'item_eggVoucher',
    },
    {
      id: Value.LuckRabbitFeet,
      quality: Yellow_5,
      name: ['幸运兔脚', 'Lucky Paw'],
      desc: ['每次扭蛋必得，可在庆典商店使用。', 'You get some with every egg. Spend them in the Festival Shop.'],
      icon: 'item_rabbitFoot',
    },
    {
      id: Value.PlantKettle,
      quality: Blue_3,
      name: ['浇水壶', 'Watering Can'],
      desc: ['每个浇水壶可以给春日之树浇一次水。', 'Waters the spring tree once.'],
      icon: 'item_wateringCan',
    },
    {
      id: Value.SpringPlantValItemId,
      quality: Green_2,
      name: ['成长值', 'Growth'],
      desc: ['给春日之树浇水，让它长得更高。', 'Water the spring tree and it grows taller.'],
      icon: 'item_growth',
    },
    {
      id: Value.IslandActCoin,
      quality: Blue_3,
      name: ['挖宝铲', 'Shovel'],
      desc: ['每把铲子可以挖开一个沙坑。', 'Digs up one spot on the beach.'],
      icon: 'item_shovel',
    },
    {
      id: Value.IslandShopCoin,
      quality: Yellow_5,
      name: ['贝壳币', 'Shell Coin'],
      desc: ['沙滩上捡到的漂亮贝壳，可在海岛商店使用。', 'Pretty shells from the beach. Spend them in the Shell Shop.'],
      icon: 'item_shellCoin',
    },

    {
      id: Value.FireCoin,
      subtype: 45,
      quality: Orange_6,
      name: ['烟火币', 'Fire Coin'],
      desc: [
        '烟花庆典的货币，可在焰火市集和年货小店使用。',
        'Money for the Fireworks Festival. Spend it in the shop or at the market.',
      ],
      icon: 'item_fireCoin',
    },
    {
      id: Value.FireBindCoin,
      subtype: 46,
      quality: Yellow_5,
      name: ['绑定烟火币', 'Bound Fire Coin'],
      desc: [
        '出售烟花可获得，可在年货小店使用，不能用于市集购买。',
        'Earned by selling fireworks. Spend it in the festival’s shop, but not at the market.',
      ],
      icon: 'item_fireBindCoin',
    },
    {
      id: Value.Fireworks,
      subtype: 47,
      quality: Orange_6,
      name: ['烟花', 'Fireworks'],
      desc: ['点燃它，照亮整片夜空。', 'Light it and the whole night sky glows.'],
      icon: 'item_fireworks',
    },
    {
      id: Value.Firecracker,
      subtype: 48,
      quality: Blue_3,
      name: ['鞭炮', 'Firecracker'],
      desc: ['噼里啪啦，热热闹闹。', 'Crackle, bang, hooray!'],
      icon: 'item_firecracker',
    },
    {
      id: Value.FireA,
      subtype: 49,
      quality: Green_2,
      name: ['红色火药', 'Red Powder'],
      desc: ['制作鞭炮的火药，开启宝箱时可能获得。', 'For making firecrackers. Look for it in chests.'],
      icon: 'item_powderRed',
    },
    {
      id: Value.FireB,
      subtype: 50,
      quality: Blue_3,
      name: ['蓝色火药', 'Blue Powder'],
      desc: ['制作烟花的上等火药，开启宝箱时可能获得。', 'A fine powder for making fireworks. Look for it in chests.'],
      icon: 'item_powderBlue',
    },
    {
      id: Value.TubeA,
      subtype: 51,
      quality: Green_2,
      name: ['纸筒', 'Paper Tube'],
      desc: ['制作鞭炮的外壳，年货小店有售。', 'For making firecrackers. Sold in the festival’s shop.'],
      icon: 'item_tubePaper',
    },
    {
      id: Value.TubeB,
      subtype: 52,
      quality: Blue_3,
      name: ['彩纸筒', 'Coloured Tube'],
      desc: ['制作烟花的漂亮外壳，年货小店有售。', 'For making fireworks. Sold in the festival’s shop.'],
      icon: 'item_tubeColour',
    },

    {
      id: Value.GbWood,
      quality: White_1,
      name: ['木材', 'Wood'],
      desc: ['峡谷征战的资源，用来建造和修理。', 'For building and repairs in the Canyon War.'],
      icon: 'item_wood',
    },
    {
      id: Value.GbStone,
      quality: White_1,
      name: ['石料', 'Stone'],
      desc: ['峡谷征战的资源，让建筑更坚固。', 'Makes buildings stronger in the Canyon War.'],
      icon: 'item_stone',
    },
    {
      id: Value.GbIron,
      quality: Green_2,
      name: ['铁矿', 'Iron'],
      desc: ['峡谷征战的资源，用来升级建筑。', 'Upgrades buildings in the Canyon War.'],
      icon: 'item_iron',
    },
    {
      id: Value.GbWheat,
      quality: White_1,
      name: ['粮食', 'Wheat'],
      desc: ['峡谷征战的资源，大军的口粮。', 'Feeds your army in the Canyon War.'],
      icon: 'item_wheat',
    },
    {
      id: Value.GbScore,
      quality: Yellow_5,
      name: ['征战积分', 'War Points'],
      desc: ['为骑士团在峡谷征战中赢得的积分。', 'Points you win for your guild in the Canyon War.'],
      icon: 'item_warScore',
    },
  ]),

  // Prices that aren't paid in items; shops know them by these ids.
  table('Item', { type: EMItemType.Special, resBundle: '', quality: White_1 }, [
    {
      id: 50100000,
      subtype: EMSpecialItemType.Ad,
      name: ['观看视频', 'Watch a Video'],
      desc: ['看完一段视频即可获得。', 'Yours after a short video.'],
      icon: 'icon_video',
    },
    {
      id: 50200000,
      subtype: EMSpecialItemType.Cash,
      name: ['现金', 'Cash'],
      desc: ['用真实货币购买。', 'Bought with real money.'],
      icon: 'item_cash',
    },
  ]),
];

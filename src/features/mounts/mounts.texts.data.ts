import { table, texts } from '../../app/data';

export default [
  table('Help', [
    {
      id: 1351,
      interface: '坐骑说明',
      name: ['坐骑', 'Mounts'],
      desc: [
        '骑乘的坐骑会提升你的属性，每次只能骑乘一只。\n每五级为一个阶段，阶段越高，升级需要的粮草越多。',
        'The mount you ride makes you stronger. You can only ride one at a time.\nEvery five levels your mount reaches a new stage, and upgrades cost more carrots.',
      ],
    },
    {
      id: 1352,
      interface: '坐骑说明',
      name: ['寻找与探索', 'Finding and Exploring'],
      desc: [
        '在坐骑集市用长鞭驯服新坐骑，刷新可以遇见别的坐骑。\n派坐骑去探索会带回粮草，最多积累八小时。',
        'Pay with lassos to tame new mounts at the Mount Market, or search for others.\nSend mounts exploring for carrots. After eight hours their bags are full.',
      ],
    },
  ]),

  texts({
    // The stable
    UIMount_title: ['坐骑', 'Mounts'],
    UIMount_stage: ['阶段', 'Stage'],
    UIMount_stageMeans: [
      '每满五级进入下一阶段，升级所需的粮草随之增加。',
      'Every fifth level begins a new stage. From then on upgrades cost more carrots.',
    ],
    UIMount_base: ['基础属性', 'Base'],
    UIMount_special: ['特殊属性', 'Special'],
    UIMount_ride: ['骑乘', 'Ride'],
    UIMount_riding: ['骑乘中', 'Riding'],
    UIMount_fullyGrown: ['已满级', 'Max Level'],
    UIMount_combine: ['合成', 'Combine'],
    UIMount_release: ['放生', 'Release'],
    UIMount_explore: ['探索', 'Explore'],
    UIMount_fair: ['集市', 'Market'],
    UIMount_none: ['马厩还空着，去集市驯服第一只坐骑吧', 'Your stable is empty. Tame your first mount at the market!'],
    UIMount_toFair: ['去集市', 'To the Market'],
    UIMount_cells: ['我的坐骑 {0}/{1}', 'My mounts {0}/{1}'],
    tips_UIMount_qcSucc: ['骑乘成功', 'Off you ride!'],
    tips_UIMount_qcLevelUpSucc: ['坐骑升级成功', 'Your mount has levelled up!'],
    tips_UIMount_maxLevelToHeCheng: ['满级后可合成', 'Your mount must reach its max level first'],
    tips_UIMount_noTiaoJianMount: ['没有符合合成条件的其他坐骑', 'None of your other mounts can be combined with it'],

    // The slot among the equipment
    UIMountTips_none: ['还没有骑乘坐骑', 'You aren’t riding yet'],
    UIMountTips_enter: ['进入马厩', 'To the Stable'],
    UIMountTips_other: ['这位玩家的坐骑', 'This player’s mount'],

    // Cells, and releasing
    UIMount_buyGrid: ['买栏位', 'Add a Space'],
    UIMountBuyGrid_title: ['扩充马厩', 'A Bigger Stable'],
    UIMountBuyGrid_desc: ['再添一个栏位，多养一只坐骑', 'One more stall for one more mount'],
    tips_UIMount_newCell: ['栏位已扩充', 'You have one more stall'],
    UIMountSell_title: ['放生坐骑', 'Release'],
    UIMountSell_desc: ['放生后它会回到野外，你将得到', 'It returns to the wild, and you get'],
    UIMountSell_nameAndLevel: ['Lv.{0} {1}', 'Lv. {0} {1}'],
    UIMountSell_keep: ['留下', 'Keep It'],

    // Exploring
    UIMountExplore_title: ['坐骑探索', 'Exploring'],
    UIMountExplore_found: ['已带回粮草', 'Carrots found'],
    UIMountExplore_collect: ['收取', 'Claim'],
    UIMountExplore_send: ['派出坐骑', 'Send a mount'],
    UIMountExplore_full: ['驮袋已满', 'Their bags are full'],
    UIMountExplore_none: ['派坐骑去探索，它们会带回粮草', 'Send mounts out to find carrots'],
    UIMountExplore_monthCard: ['月卡生效期间可多派一只', 'The Monthly Card lets you send one more'],
    UIMountExploreSelectMount_title: ['派谁去？', 'Who Goes?'],
    UIMountExploreSelectMount_back: ['召回', 'Call Back'],
    UIMountExploreSelectMount_none: ['没有可以派出的坐骑', 'You have no mount to send'],
    UIMount_exploring: ['探索中', 'Exploring'],
    tips_UIMount_changedMountSucc: ['更换成功', 'Done!'],

    // The fair
    UIMountShop_title: ['坐骑集市', 'Mount Market'],
    UIMountShop_desc: [
      '用长鞭驯服喜欢的坐骑，刷新会来新的坐骑',
      'Pay with lassos to tame the one you like, or search for others',
    ],
    UIMountShop_first: ['先驯服一只坐骑，就能骑着它去寻找更多', 'Tame your first mount, then search for more'],
    UIMountShop_free: ['免费寻找', 'Free Search'],
    UIMountShop_search: ['寻找', 'Search'],
    UIMountShop_better: ['更容易遇到稀有坐骑', 'Finds rare mounts more often'],
    UIMountShop_nextFree: ['后免费', 'until a free search'],
    UIMountShop_pity: ['必得红色坐骑', 'Searches until a guaranteed divine mount'],
    UIMountShop_chances: ['概率', 'Chances'],
    UIMountShop_tamed: ['已驯服', 'Tamed'],
    UIMountShopSecond_title: ['驯服坐骑', 'Tame It'],
    UIMountShopSecond_buy: ['驯服', 'Tame'],
    tips_UIMount_gaoPinZhiToUpdate: ['有高品质坐骑，确定刷新吗？', 'There’s a great mount here. Search anyway?'],
    tips_UIMount_buySucc: ['驯服坐骑成功', 'It’s yours!'],
    UIMountShopProbability_title: ['寻找概率', 'Chances'],
    UIMountShopProbability_gold: ['金币寻找', 'For gold'],
    UIMountShopProbability_diamond: ['钻石寻找', 'For diamonds'],

    // Combining
    UIMountHeCheng_title: ['坐骑合成', 'Combine'],
    UIMountHeCheng_keeps: ['主坐骑', 'Learns'],
    UIMountHeCheng_gives: ['消耗坐骑', 'Teaches'],
    UIMountHeCheng_choose: ['选择坐骑', 'Choose a mount'],
    UIMountHeCheng_old: ['选择要被替换的属性', 'Choose what it forgets'],
    UIMountHeCheng_new: ['选择要继承的属性', 'Choose what it learns'],
    UIMountHeCheng_goes: ['合成后，消耗坐骑会离开', 'The mount that teaches leaves for good'],
    UIMountHeChengSelect_title: ['选择消耗坐骑', 'Who Will Teach?'],
    UIMountHeChengSelect_none: ['点选一只坐骑，看看它有哪些属性', 'Tap a mount to see what it can teach'],
    UIMountHeChengSelect_base: ['不可合成', 'Fixed'],
    UIMountHeChengConfrim_title: ['确认合成', 'Combine Them?'],
    UIMountHeChengConfrim_after: ['合成后的特殊属性', 'Special stats afterwards'],
    UIMountHeChengConfrim_new: ['新', 'New'],
    tips_UIMountHeCheng_rightItemIsNull: ['请选择消耗坐骑', 'Choose a mount to teach yours'],
    tips_UIMountHeCheng_noSelectAllPro: ['请勾选属性', 'Choose one stat from each mount'],
    tips_UIMountHeCheng_noSelectLeftPro: ['请选择被替换的属性', 'Choose the stat to forget'],
    tips_UIMountHeCheng_toSelectTiHuanPro: ['请选择替换的属性', 'Choose the stat to learn'],
    tips_noHaveXiaoHaoMount: ['暂无消耗坐骑', 'You have no mount that can teach it'],
    tips_mountIsTanSuo: ['该坐骑正在探索', 'This mount is exploring'],
    tips_mountIsQiCheng: ['该坐骑正在骑乘', 'You’re riding it. Ride another one first.'],
  }),
];

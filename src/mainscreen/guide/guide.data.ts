import { table } from '../../app/data';

declare global {
  interface GameTables {
    /** What the tutorial's hand points at, step by step. */
    Guide: {
      id: number;
      /** Class of the panel, and name of the button on it. */
      uiPanel: string;
      uiBtn: string;
      /** -1: the last step. */
      nextId: number;
      /** What the player has to drag to it, by its name; empty: he presses it. */
      from: string;
    };
  }
}

/** Their first steps. */
export enum EMGuide {
  OpenBox = 1,
  BoxLevel = 2,
  AutomaticBoxes = 3,
  Adventure = 4,
  Fishing = 5,
  Eggs = 6,
  Mounts = 7,
  Home = 8,
  Journal = 9,
  Arena = 10,
  Guild = 11,
  Gems = 12,
  WildBoss = 13,
  Wings = 14,
  Tower = 15,
  Mythics = 16,
  ChapterReward = 17,
  Companion = 18,
  BuyBoxes = 19,
  HomeBoxes = 20,
}

/** The buttons that lead to each thing, from the main screen on. */
const WAYS: Record<EMGuide, [panel: string, button: string, from?: string][]> = {
  [EMGuide.OpenBox]: [['UIMain', 'btnOpenBox']],
  [EMGuide.BoxLevel]: [
    ['UIMain', 'btnGaiLv'],
    // The first levels take two orders.
    ['UIBoxLevelUp', 'btn_buy'],
    ['UIBoxLevelUp', 'btn_buy'],
    ['UIBoxLevelUp', 'free_btnLevelup'],
  ],
  [EMGuide.BuyBoxes]: [
    ['UIMain', 'btnAddboix'],
    ['UIBuyBox', 'btnBuy'],
  ],
  [EMGuide.AutomaticBoxes]: [
    ['UIMain', 'btn_entrust'],
    ['UIEntrust', 'btnConfrim'],
  ],
  [EMGuide.Adventure]: [
    ['UIMain', 'btnMap'],
    ['UIExploreSecond', 'btn'],
  ],
  [EMGuide.ChapterReward]: [
    ['UIMain', 'btnMap'],
    ['UIExploreSecond', 'btnGet'],
  ],
  [EMGuide.Fishing]: [
    ['UIMain', 'btnFish'],
    ['UIFishMain', 'btnFishing'],
  ],
  [EMGuide.Eggs]: [
    ['UIMain', 'slotPet'],
    ['UIPetEnterTips', 'btnEnter'],
    ['UIPetMain', 'egg'],
  ],
  [EMGuide.Companion]: [
    ['UIMain', 'slotPet'],
    ['UIPetEnterTips', 'btnEnter'],
    ['UIPetMain', 'fightNode', 'petAni'],
  ],
  [EMGuide.Mounts]: [
    ['UIMain', 'slotMounts'],
    ['UIMountTips', 'btnEnter'],
    ['UIMount', 'btnToFair'],
    ['UIMountShop', 'offer'],
    ['UIMountShopSecond', 'btnBuy'],
  ],
  [EMGuide.Home]: [
    ['UIMain', 'btnHomeEX'],
    ['UIHome', 'load'],
    ['UIHome', 'chests'],
    ['UIHomeResourceSecondNew', 'btnCaiJi'],
  ],
  [EMGuide.HomeBoxes]: [
    ['UIMain', 'btnHomeEX'],
    ['UIHome', 'chests'],
    // Where none lie just now, anything makes room for them.
    ['UIHome', 'load'],
    ['UIHomeResourceSecondNew', 'btnCaiJi'],
  ],
  [EMGuide.Journal]: [
    ['UIMain', 'btnOther'],
    ['UIAdapter', 'btnTaskGlory'],
    ['UIGolry', 'btnGetReward'],
  ],
  [EMGuide.Arena]: [
    ['UIMain', 'btnPvp'],
    ['UIAdapter', 'btnPVP'],
    ['UIRank', 'btnFight'],
    ['UIFightList', 'btnFight'],
  ],
  [EMGuide.Guild]: [
    ['UIMain', 'btnGuild'],
    ['UIGuildList', 'btnJoin'],
  ],
  [EMGuide.Gems]: [
    ['UIMain', 'slotGemSlot'],
    ['UIGemTips', 'btnEnter'],
    ['UIGemPanel', 'btnStartXiangQian'],
    ['UIGemPanel', 'landing', 'gem'],
  ],
  [EMGuide.WildBoss]: [
    ['UIMain', 'btnFuBtn'],
    ['UIAdapter', 'btnWildBoss'],
    ['UIBoos', 'btn_PK'],
  ],
  [EMGuide.Wings]: [
    ['UIMain', 'slotWing'],
    ['UIWingTips', 'btnLevelUp'],
    ['UIWingLevelUp', 'btnLevelUp'],
  ],
  [EMGuide.Tower]: [
    ['UIMain', 'btnFuBtn'],
    ['UIAdapter', 'btnTower'],
    ['UITower', 'btnJoin'],
    // Whoever has a run goes on with it.
    ['UITower', 'btnEnter'],
    ['UITowerSecond', 'btnStart'],
  ],
  [EMGuide.Mythics]: [
    ['UIMain', 'slotMythic'],
    ['UIMythicTips', 'btnJinRu'],
    ['UIMythic', 'btnFree'],
  ],
};

/** The first step has the way's own number. */
const stepId = (way: number, step: number) => (step === 0 ? way : 100 * way + step);

export default [
  table(
    'Guide',
    Object.entries(WAYS).flatMap(([way, steps]) =>
      steps.map(([uiPanel, uiBtn, from = ''], step) => ({
        id: stepId(Number(way), step),
        uiPanel,
        uiBtn,
        nextId: step + 1 < steps.length ? stepId(Number(way), step + 1) : -1,
        from,
      })),
    ),
  ),
];

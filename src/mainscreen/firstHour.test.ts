import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../tests/play';
import { UIPetFuseGridCenter } from '../features/pets/board/UIPetFuseGridCenter';
import { UIPetMain } from '../features/pets/board/UIPetMain';
import { type GDItem, GDMainTaskInfo, GDPlayerBaseInfo } from '../generated/records';
import { EMPropertyType } from '../items/enums';
import { UIMainFunctionBtn } from '../ui/entries/UIMainFunctionBtn';
import type { Panel } from '../ui/Panel';
import { EMUIAdapterType } from './menus/EMUIAdapterType';
import { UIAdapter } from './menus/UIAdapter';
import { UIMain } from './UIMain';

const MINUTE = 60_000;
/** Milliseconds in which somebody sees what has changed, and presses the next button. */
const THINKING = 1500;
/** So many times he looks for something new on a page before he goes back. */
const PATIENCE = 10;

/** What anybody presses on these panels, the first that is there. */
const OBVIOUS: Record<string, string[]> = {
  UIFishMain: ['btnFishing'],
  UIFishGet: ['btnSell', 'btnDeliver', 'btnOrder', 'btnClosed'],
  UIFishSellConfirm: ['btnConfirm'],
  UIFightListSecondConfrim: ['btnConfrim'],
  UIExploreSecond: ['btn'],
  UIBuyBox: ['btnBuy'],
};
const WAYS_OUT = ['btnClosed', 'btnClose', 'btnClsoed', 'btnBack'];
const RESULTS = ['UIBattlePVEResult', 'UIBattlePVPResult'];
/** Things that go on by themselves. */
const TO_WATCH = ['UIBattleNewPanel', 'UIBattlePanel', 'UIWait'];

type Habit = 'saves' | 'spends';

/**
 * Knows nothing of the game: he does what the task bar and the hand tell him, and else what is obvious. One who spends
 * opens his chests first of all, and buys more of them.
 */
class Newcomer {
  /** The main tasks that he has claimed: when, on which level, and how many chests lay unopened. */
  readonly tasks: { id: number; minute: number; level: number; chests: number }[] = [];
  readonly outcomes = new Set<'victory' | 'defeat'>();
  private waited = 0;
  /** He has lost against monsters, and looks for advice. */
  private isBeaten = false;
  private readonly begun: number;

  constructor(
    private readonly game: Game,
    private readonly habit: Habit,
  ) {
    this.begun = game.server.clock.now();
  }

  get minute() {
    return (this.game.server.clock.now() - this.begun) / MINUTE;
  }

  private get panel() {
    return this.game.app.guiManager.getPanels().at(-1)!;
  }
  private get name() {
    return this.game.panels.at(-1)!;
  }
  private get info() {
    return this.game.server.players[0].get(GDPlayerBaseInfo);
  }
  private get canBuyChests() {
    return this.info.buyBoxGroupLimit > 0 && this.info.diamond >= this.info.buyBoxPrice;
  }
  private get task() {
    return this.game.server.players[0].get(GDMainTaskInfo);
  }
  private get isDone() {
    return this.task.progress === this.task.request;
  }

  async playOn() {
    await this.act();
    await this.game.pass(THINKING, 50);
  }

  private async act() {
    const { game, name, panel } = this;
    if (TO_WATCH.includes(name)) return;
    if (RESULTS.includes(name)) this.noteOutcome();
    if (name === 'UIShowEquip') return this.decide();
    if (name === 'UIMain') return this.onMainScreen();
    // He has made up his mind.
    if (name === 'UIShowEquipConfirm2') return this.tap('btnConfirm');
    // A precious catch may go too.
    if (name === 'UIConfirm' && game.panels.includes('UIFishGet')) return this.tap('btnConfirm');
    const step = this.pointedAt();
    if (!this.isDone && step?.uiBtn === 'fightNode') return this.sendPet();
    if (!this.isDone && step?.uiBtn === 'landing') return this.layGem();
    if (step?.uiPanel === name) return this.tap(step.uiBtn);
    const button = !this.isDone && !this.isBeaten && OBVIOUS[name]?.find((button) => game.isVisible(button));
    if (button) return this.tap(button);
    if (!this.isDone && !this.isBeaten && this.waited++ < PATIENCE && !game.isVisible('UIShowGetItems')) {
      // Pages take their time; what lies above them is closed.
      if (panel.closesOutside || step) return this.leave();
      return;
    }
    return this.leave();
  }

  private async onMainScreen() {
    const { game, task } = this;
    this.waited = 0;
    this.isBeaten = false;
    const step = this.pointedAt();
    const { state } = game.panel(UIMain).box;
    if (this.isDone) {
      const { boxCount: chests, level } = this.info;
      const id = task.mainTaskId;
      await this.tap('领取');
      if (task.mainTaskId !== id) this.tasks.push({ id, minute: this.minute, level, chests });
    } else if (state === 'automatic' && task.desc_c.startsWith('Open')) return;
    else if (game.app.playerManager.tempEquipId) await this.tap('btnOpenBox');
    else if (this.habit === 'spends' && this.info.boxCount > 0) await this.tap('btnOpenBox');
    else if (this.habit === 'spends' && this.canBuyChests) await this.tap('btnAddboix');
    else await this.tap(step?.uiPanel === 'UIMain' ? step.uiBtn : 'lab_taskname');
  }

  /** The step whose button the hand shows. */
  private pointedAt() {
    const { guideData } = this.game.app.guideManager;
    return this.game.node.findByName('guideLayer')?.active ? guideData.value : null;
  }

  /** In vain while something flies by or slides in: then he tries again. */
  private async tap(button: string) {
    await this.game.tap(button).catch(() => {});
  }

  private async leave() {
    this.waited = 0;
    const way = WAYS_OUT.find((button) => this.game.isVisible(button));
    if (way && !this.panel.closesOutside) await this.tap(way);
    else this.panel.onBtnClosedClick();
  }

  private noteOutcome() {
    const isWon = this.game.isVisible('victory') || this.game.isVisible('objWin');
    this.outcomes.add(isWon ? 'victory' : 'defeat');
    this.isBeaten = !isWon && this.name === 'UIBattlePVEResult';
  }

  /** Wears what has more health. */
  private decide() {
    const { playerManager, rootModel, staticConfig } = this.game.app;
    const piece = rootModel.getGDItem(playerManager.tempEquipId);
    if (!piece) return;
    const worn = rootModel.getWearEquip(staticConfig.getItemConfigById(piece.templateId)!.subtype);
    const health = ({ equipInfo }: GDItem) =>
      [...equipInfo!.properties.values()].find(({ type }) => type === EMPropertyType.Hp)!.value;
    if (!worn || health(piece) > health(worn)) return this.tap('btnWear');
    return this.tap(this.game.isVisible('btnSell') ? 'btnSell' : 'btnFenJie');
  }

  private async sendPet() {
    const { node } = this.game.panel(UIPetMain).node.getComponentInChildren(UIPetFuseGridCenter)!;
    const [from, to] = [node.toWorld(), this.game.node.findByName('fightNode')!.toWorld()];
    await this.game.drag(node, to.x - from.x, to.y - from.y);
  }

  private async layGem() {
    const [gem] = this.game.rows('gems');
    const [from, to] = [gem.node.toWorld(), this.game.node.findByName('landing')!.toWorld()];
    await gem.drag(gem.node, to.x - from.x, to.y - from.y);
  }
}

test.each<[Habit, chapterBy: number]>([
  ['saves', 12],
  ['spends', 20],
])(
  'who %s and follows the task bar and the hand gets to know the whole game',
  async (habit, chapterBy) => {
    const game = await play({ seed: 7 });
    const newcomer = new Newcomer(game, habit);
    const told = vi.spyOn(game.app.messagePromptManager, 'onNewFunctionOpen');
    const tasks = game.app.staticConfig.MainTaskConfigList;
    const unlocking = tasks.slice(0, 1 + tasks.findLastIndex(({ unlock }) => unlock.length > 0));
    while (newcomer.tasks.length < unlocking.length && newcomer.minute < 60) await newcomer.playOn();

    const { tasks: done, outcomes } = newcomer;
    expect(
      done.map(({ id }) => id),
      `${game.describeState()}\n${JSON.stringify(done)}`,
    ).toEqual(unlocking.map(({ id }) => id));
    // Whatever opens has a name; without one he reads the text's key.
    expect(told.mock.calls.flat().filter((name) => /^\w+$/.test(name))).toEqual([]);
    // Whoever has opened all his chests may win every fight.
    expect([...outcomes]).toEqual(expect.arrayContaining(habit === 'saves' ? ['defeat', 'victory'] : ['victory']));
    // Chests stay worth having, and experience never waits without a word.
    expect(Math.max(...done.map(({ chests }) => chests))).toBeLessThan(200);
    const chapter = done.find(({ id }) => tasks[id - 1].kind === 'chapter')!;
    expect([chapter.level < 11, chapter.minute < chapterBy]).toEqual([true, true]);
  },
  300_000,
);

test('behind every function on the main screen and in its menus there is something', async () => {
  const game = await play({ isVeteran: true, activities: 'all' });
  const screens: Panel[] = [game.panel(UIMain)];
  for (const group of [EMUIAdapterType.FuBen, EMUIAdapterType.Other, EMUIAdapterType.Battle]) {
    screens.push(await game.open(UIAdapter, group));
  }
  const tiles = screens.flatMap(({ node }) => node.getComponentsInChildren(UIMainFunctionBtn));
  const missing = tiles.filter(({ data }) => !game.app.functionManager.isThere(data));
  expect([tiles.length > 15, missing.map(({ node }) => node.name)]).toEqual([true, []]);
});

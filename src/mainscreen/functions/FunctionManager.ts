import { type ComputedRef, computed, type Ref } from '@vue/reactivity';
import { EMFunctionType } from '../../app/EMFunctionType';
import { ofPlayer } from '../../app/PlayerScope';
import { UIText } from '../../app/UIText';
import { guarded, reportError } from '../../engine';
import type { PlayerPart } from '../../features/login/PlayerReads';
import type { GameApplication } from '../../game/GameApplication';
import { UIWait } from '../../ui/dialogs/UIWait';
import type { FeatureEntry } from '../../ui/entries/FeatureEntry';
import { isLit, type Rule } from '../../ui/redDots/dots';

/** Knows which functions the player has unlocked, and the ways into them. All answers follow the server's state. */
export class FunctionManager {
  // Marks of functions unlocked during play, until the player first visits them. Never stored.
  readonly fristOpenWildBoss = ofPlayer(() => false);
  readonly fristOpenTurntable = ofPlayer(() => false);
  readonly fristOpenFishing = ofPlayer(() => false);
  readonly fristOpenBoxEntrust = ofPlayer(() => false);
  readonly fristOpenGuild = ofPlayer(() => false);
  readonly fristOpenFishCard = ofPlayer(() => false);
  private readonly firstOpen: Partial<Record<EMFunctionType, Ref<boolean>>> = {
    [EMFunctionType.WildBoss]: this.fristOpenWildBoss,
    [EMFunctionType.Turntable]: this.fristOpenTurntable,
    [EMFunctionType.Fish]: this.fristOpenFishing,
    [EMFunctionType.BoxEntrus]: this.fristOpenBoxEntrust,
    [EMFunctionType.Guild]: this.fristOpenGuild,
  };
  private readonly entries: ReadonlyMap<EMFunctionType | string, FeatureEntry>;
  private readonly answers = new WeakMap<Rule, ComputedRef<boolean>>();
  /** Entries whose panels are on their way. */
  private readonly opening = new Set<EMFunctionType | string>();
  /** The main task that unlocks each function; those that are open from the start are missing. */
  private unlockTasks: Map<EMFunctionType, number> | undefined;

  constructor(
    private readonly game: GameApplication,
    entries: readonly FeatureEntry[],
  ) {
    this.entries = new Map(entries.map((entry) => [entry.key, entry]));
  }

  // ---- Whether a function can be used

  /** The game has the function: the entry lies in the folder of its feature. */
  isThere(key: EMFunctionType | string): boolean {
    const entry = this.entries.get(key);
    if (!entry) return false;
    return entry.parts?.some((part) => this.isThere(part)) ?? true;
  }

  /** It is there, the player has unlocked it, and, as an activity, it runs now. */
  IsOpen(key: EMFunctionType | string): boolean {
    return this.isThere(key) && this.isUnlocked(key) && this.runs(key);
  }

  private runs(key: EMFunctionType | string) {
    const isOpen = this.entries.get(key)?.isOpen;
    return !isOpen || this.ask(isOpen);
  }

  /** Each rule is asked once for all who watch, and they hear of it only when the answer is another one. */
  private ask(rule: Rule) {
    let answer = this.answers.get(rule);
    if (!answer) {
      answer = computed(() => isLit(this.game, rule));
      this.answers.set(rule, answer);
    }
    return answer.value;
  }

  /** It is open, and the operator hasn't closed it for the time being. */
  canEnter(key: EMFunctionType | string): boolean {
    return this.IsOpen(key) && !this.isClosed(key);
  }

  private isUnlocked(key: EMFunctionType | string) {
    const task = this.getUnlockTasks().get(key as EMFunctionType);
    return task === undefined || this.functionIsOpen(task);
  }

  /** The operator has closed it for everybody. */
  isClosed(key: EMFunctionType | string) {
    const { rootModel, switchManager } = this.game;
    const { closed, isClosedForReview } = this.entries.get(key) ?? {};
    return Boolean((closed && !switchManager.get(closed[0])) || (isClosedForReview && !rootModel.isZvoZero()));
  }

  // ---- Main tasks unlock functions

  /** The functions that a player can use once he has completed this main task. */
  unlockedBy(taskId: number) {
    return [...this.getUnlockTasks()].filter(([, task]) => task === taskId).map(([type]) => type);
  }

  /** Whether the player has completed this main task. */
  functionIsOpen(taskId: number): boolean {
    return this.mainTask?.completedMainTasks.get(taskId) ?? false;
  }

  peakArenaConditionisOpen() {
    return this.IsOpen(EMFunctionType.PeakArenaBtn);
  }

  /** The player's main task; none before the server has told it. */
  get mainTask() {
    return this.game.tesselManager.getEntity(this.game.rootModel.player?.mainTaskInfo ?? '');
  }

  private getUnlockTasks() {
    const { MainTaskConfigList, SettingConfig } = this.game.staticConfig;
    this.unlockTasks ??= new Map<EMFunctionType, number>([
      ...MainTaskConfigList.flatMap(({ id, unlock }) => unlock.map((type) => [type, id] as const)),
      [EMFunctionType.Helper, SettingConfig.UnlockAide],
      [EMFunctionType.FireWorks, SettingConfig.UnlockFireworks],
    ]);
    return this.unlockTasks;
  }

  /** Marks the function as new, until the player visits it. */
  markNew(type: EMFunctionType) {
    const mark = this.firstOpen[type];
    if (mark) mark.value = true;
  }

  // ---- Ways in

  /** Starts what features do while the player is in the game. */
  startFeatures() {
    const { game } = this;
    for (const entry of this.entries.values()) guarded(() => entry.onMainScreen?.(game, game.playerScope));
  }

  /** Whether the function's button deserves a red dot. */
  isRed(key: EMFunctionType | string): boolean {
    const entry = this.entries.get(key);
    if (!entry || !(entry.isRedWhileLocked || this.canEnter(key))) return false;
    return Boolean(
      this.firstOpen[key as EMFunctionType]?.value ||
        (entry.isRed && this.ask(entry.isRed)) ||
        entry.parts?.some((part) => this.isRed(part)),
    );
  }

  /** The running or next time of an activity that has its hours. */
  timesOf(type: EMFunctionType) {
    return this.entries.get(type)?.times?.(this.game) ?? null;
  }

  /** Whether it is in its hours, unlocked or not. */
  isRunning(type: EMFunctionType) {
    const { timerManager } = this.game;
    const times = this.timesOf(type);
    return times !== null && timerManager.hasCome(times.startAt) && !timerManager.hasCome(times.endAt);
  }

  /** What a function's button does: opens it, or tells why not. Resolves with whether it has really opened. */
  async enter(type: EMFunctionType, data?: unknown) {
    // It tells what he has unlocked.
    const hasTasks = this.game.rootModel.hasPart('mainTaskInfo') || (await this.waitFor('mainTaskInfo'));
    if (!hasTasks || this.tellsWhyNot(type)) return false;
    const mark = this.firstOpen[type];
    if (mark) mark.value = false;
    return this.openEntry(type, data);
  }

  /** True when the player can't enter; he reads why. */
  tellsWhyNot(type: EMFunctionType) {
    const { closed, locked } = this.entries.get(type) ?? {};
    const tell = (text?: string) => {
      if (text) this.game.guiManager.showTips(text);
      return true;
    };
    if (!this.isThere(type)) return tell(UIText.functionNotThere);
    if (this.isClosed(type)) return tell(closed && UIText[closed[1]]);
    if (this.IsOpen(type)) return false;
    if (typeof locked === 'function') return tell(locked(this.game));
    return tell(locked && UIText[locked]);
  }

  /** False when the player has left meanwhile. */
  private waitFor(part: PlayerPart) {
    const target = this.game.rootModel.waitForPart(part);
    this.game.guiManager.pushPanel(UIWait, { target });
    return target;
  }

  /**
   * Opens what another feature brings, locked or not, and resolves with whether it has really opened. A second tap while it
   * is on its way does nothing.
   */
  async openEntry(key: EMFunctionType | string, data?: unknown) {
    const { guiTipsManager } = this.game;
    const entry = this.entries.get(key);
    if (!entry?.open) {
      guiTipsManager.showTips('functionNotThere');
      return false;
    }
    if (this.opening.has(key)) return false;
    this.opening.add(key);
    try {
      for (const part of [entry.needs ?? []].flat()) {
        if (!this.game.rootModel.hasPart(part) && !(await this.waitFor(part))) return false;
      }
      const panel = await entry.open(this.game, data);
      return panel !== null && panel !== false;
    } catch (error) {
      reportError(error);
      guiTipsManager.showTips('functionNotLoaded');
      return false;
    } finally {
      this.opening.delete(key);
    }
  }
}

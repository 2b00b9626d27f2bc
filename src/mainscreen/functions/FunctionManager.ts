import { type Ref, ref } from '@vue/reactivity';
import { EMFunctionType } from '../../app/EMFunctionType';
import { UIText } from '../../app/UIText';
import { guarded } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { FeatureEntry } from '../../ui/entries/FeatureEntry';
import { ACTIVITIES, LOCKED_TIPS } from './functionGates';

/** Knows which functions the player has unlocked, and the ways into them. All answers follow the server's state. */
export class FunctionManager {
  // Marks of functions unlocked during play, until the player first visits them. Never stored.
  readonly fristOpenWildBoss = ref(false);
  readonly fristOpenTurntable = ref(false);
  readonly fristOpenFishing = ref(false);
  readonly fristOpenBoxEntrust = ref(false);
  readonly fristOpenGuild = ref(false);
  readonly fristOpenFishCard = ref(false);
  private readonly firstOpen: Partial<Record<EMFunctionType, Ref<boolean>>> = {
    [EMFunctionType.WildBoss]: this.fristOpenWildBoss,
    [EMFunctionType.Turntable]: this.fristOpenTurntable,
    [EMFunctionType.Fish]: this.fristOpenFishing,
    [EMFunctionType.BoxEntrus]: this.fristOpenBoxEntrust,
    [EMFunctionType.Guild]: this.fristOpenGuild,
    [EMFunctionType.ShowFishCardBtn]: this.fristOpenFishCard,
  };
  private readonly entries: ReadonlyMap<EMFunctionType | string, FeatureEntry>;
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

  // ---- Unlocks

  IsOpen(type: EMFunctionType | string): boolean {
    const activity = this.entries.get(type)?.isOpen;
    if (activity) return activity(this.game);
    if (ACTIVITIES.includes(type as EMFunctionType)) return false;
    const task = this.getUnlockTasks().get(type as EMFunctionType);
    return task === undefined || this.functionIsOpen(task);
  }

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

  /** Another player enters: nothing is new to him. */
  clearMarks() {
    for (const mark of Object.values(this.firstOpen)) mark.value = false;
  }

  // ---- Ways in

  /** Starts what features do while the player is in the game. */
  startFeatures() {
    const { game } = this;
    for (const entry of this.entries.values()) guarded(() => entry.onMainScreen?.(game, game.playerScope));
  }

  /** Whether the game has the function at all. */
  isThere(key: EMFunctionType | string): boolean {
    const entry = this.entries.get(key);
    if (!entry) return false;
    return entry.parts?.some((part) => this.isThere(part)) ?? true;
  }

  /** Whether the game has the function and the player has unlocked it. */
  canEnter(key: EMFunctionType | string): boolean {
    return this.isThere(key) && this.IsOpen(key);
  }

  /** Whether the function's button deserves a red dot. */
  isRed(key: EMFunctionType | string): boolean {
    const entry = this.entries.get(key);
    if (!entry || !(entry.isRedWhileLocked || this.IsOpen(key))) return false;
    return Boolean(
      this.firstOpen[key as EMFunctionType]?.value ||
        entry.isRed?.(this.game) ||
        entry.parts?.some((part) => this.isRed(part)),
    );
  }

  /** The running or next time of an activity that has its hours. */
  timesOf(type: EMFunctionType) {
    return this.entries.get(type)?.times?.(this.game) ?? null;
  }

  /** What a function's button does: opens it, or tells why not. Resolves with whether it has opened. */
  async enter(type: EMFunctionType, data?: unknown) {
    if (this.tellsWhyNot(type)) return false;
    const mark = this.firstOpen[type];
    if (mark) mark.value = false;
    return this.openEntry(type, data);
  }

  /** True when the player can't enter; he reads why. */
  tellsWhyNot(type: EMFunctionType) {
    if (this.canEnter(type)) return false;
    const tip = this.isThere(type) ? LOCKED_TIPS[type] : 'functionNotThere';
    if (tip) this.game.guiTipsManager.showTips(UIText[tip], false);
    return true;
  }

  /** Opens a panel that another feature brings, without gates. A second tap while it is on its way does nothing. */
  async openEntry(key: EMFunctionType | string, data?: unknown) {
    const entry = this.entries.get(key);
    if (!entry) {
      this.game.guiTipsManager.showTips(UIText.functionNotThere, false);
      return false;
    }
    if (this.opening.has(key)) return false;
    this.opening.add(key);
    try {
      return (await entry.open(this.game, data)) !== false;
    } finally {
      this.opening.delete(key);
    }
  }
}

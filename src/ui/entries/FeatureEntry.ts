import type { EMFunctionType } from '../../app/EMFunctionType';
import type { PlayerScope } from '../../app/PlayerScope';
import type { SwitchKeys } from '../../app/SwitchKeys';
import type { UIText } from '../../app/UIText';
import type { PlayerPart } from '../../features/login/PlayerReads';
import type { GameApplication } from '../../game/GameApplication';

type TextKey = keyof typeof UIText;

/** One function of the game: how others get into it, and what its button shows. All but `open` read reactive state only. */
export interface FeatureEntry<D = any> {
  /** A function that players unlock; any other way in has the name of its panel. */
  readonly key: EMFunctionType | string;
  /**
   * Opens the feature for a player who may enter, and gives what `pushPanel` gives. False: it stays shut for now, and
   * the feature has told why. A function without a screen of its own, such as decomposing, has no `open`.
   */
  open?(game: GameApplication, data?: D): unknown;
  /** What its panel reads of the player. That may come a moment after his login: then the panel waits for it. */
  needs?: PlayerPart | readonly PlayerPart[];
  /** What players read before they have unlocked it. Without it a tap tells nothing. */
  locked?: TextKey | ((game: GameApplication) => string);
  /** The operator's switch, and what players read while it is off. */
  closed?: readonly [SwitchKeys, TextKey];
  /** The server where stores review the game doesn't have it. */
  isClosedForReview?: boolean;
  /** For activities: whether it runs now. Main tasks unlock it all the same. */
  isOpen?(game: GameApplication): boolean;
  /** Of activities that have their hours (hunting, trade, island, peak arena): the running or next time, in epoch ms. */
  times?(game: GameApplication): { startAt: number; endAt: number } | null;
  /** Whether its button deserves a red dot. Asked while the player can enter and sees the button. */
  isRed?(game: GameApplication): boolean;
  /** Asks `isRed` also before the function is unlocked. */
  isRedWhileLocked?: boolean;
  /**
   * When the player has reached the main screen: what shall go on while he is in the game, such as prompts and regular
   * requests. The scope is his, and ends when he leaves.
   */
  onMainScreen?(game: GameApplication, scope: PlayerScope): void;
  /** Of a sub-menu: the functions behind it. It is there when one of them is, and red when one of them is. */
  parts?: readonly EMFunctionType[];
}

/** Declares a function of the game: the default export of `*.entries.ts` is a list of these. */
export function entry<D = any>(key: EMFunctionType | string, ways: Omit<FeatureEntry<D>, 'key'> = {}): FeatureEntry<D> {
  return { key, ...ways };
}

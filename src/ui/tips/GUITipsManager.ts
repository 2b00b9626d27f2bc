import type { Node, Point } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { I18nUITextKeys } from '../../generated/I18nUITextKeys';
import { floatTip } from './floatTip';

/** Floating tips whose text is usually a key of the text table. */
export class GUITipsManager {
  constructor(
    private readonly game: GameApplication,
    private readonly tipsContainer: Node,
  ) {}

  /** A tip by its text's key; with `need18` false the text itself. The times are extra seconds of its three phases. */
  showTips(key: keyof I18nUITextKeys, need18?: true, worldPosition?: Point | null, ...times: number[]): Promise<void>;
  showTips(text: string, need18: false, worldPosition?: Point | null, ...times: number[]): Promise<void>;
  showTips(text: string, need18 = true, worldPosition?: Point | null, time1 = 0, time2 = 0, time3 = 0) {
    const shown = need18 ? this.game.languageManager.getText(text) : text;
    return floatTip(this.game, this.tipsContainer, shown, worldPosition, [time1, time2, time3]);
  }
}

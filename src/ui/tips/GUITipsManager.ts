import type { Node, Point } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { floatTip } from './floatTip';

/** Floating tips whose text is usually a key of the text table. */
export class GUITipsManager {
  constructor(
    private readonly game: GameApplication,
    private readonly tipsContainer: Node,
  ) {}

  /** `need18`: the text is a key to translate. The times are extra seconds of the tip's three phases. */
  showTips(text: string, need18 = true, worldPosition?: Point | null, time1 = 0, time2 = 0, time3 = 0) {
    const shown = need18 ? this.game.languageManager.getText(text) : text;
    return floatTip(this.game, this.tipsContainer, shown, worldPosition, [time1, time2, time3]);
  }
}

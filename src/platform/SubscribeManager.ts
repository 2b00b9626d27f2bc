import type { GameApplication } from '../game/GameApplication';

/** The host asks for so many kinds of notices at a time. */
const MOST_TEMPLATES = 3;

/** Asks whether the player wants notices about what he has just opened. */
export class SubscribeManager {
  constructor(readonly game: GameApplication) {}

  /** Only right after the player's tap, with the name of the screen that it opened. */
  callSubscribeFrame(uiName: string) {
    const { staticConfig, rootModel, platform } = this.game;
    const rows = staticConfig.SubcribeNotifyConfigList.filter(({ page }) => page === uiName);
    const templates = this.getCanCallSubscribe(rows.map(({ template }) => template));
    if (templates.length > 0 && rootModel.player) platform.setSubscribe(rootModel.player.id, templates);
  }

  getCanCallSubscribe(templateIds: string[]) {
    return templateIds.slice(0, MOST_TEMPLATES);
  }
}

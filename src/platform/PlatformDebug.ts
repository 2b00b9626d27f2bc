import { IS_TRIAL, PAGE_SDK } from '../app/settings';
import { host } from '../engine';
import { loadOnce } from '../engine/loadOnce';
import type { GameApplication } from '../game/GameApplication';
import { BasePlatform } from './BasePlatform';
import { hostAnswer, START_PATIENCE } from './hostAnswer';
import { type LaunchOptions, PlatformType } from './IPlatform';
import { DEBUG_USER, platform as sdk } from './Platform';
import { readPageQuery } from './readPageQuery';

/** A browser: there is no SDK, unless the page brings one along. */
export class PlatformDebug extends BasePlatform {
  type = PlatformType.WEB;
  private readonly scripts = new Map<string, Promise<void>>();

  override async init(game: GameApplication) {
    await super.init(game);
    // If that fails, the login tries again and tells him.
    this.loadSdk().catch(() => {});
  }

  private async loadSdk() {
    if (PAGE_SDK && !globalThis.QSDK) await loadOnce(this.scripts, PAGE_SDK, () => host.runScript!(PAGE_SDK));
  }

  /**
   * Who is logged in on the platform. Without one it is the user that this browser keeps, or in a trial the one that the
   * page's address names.
   */
  override async login(): Promise<string> {
    const asked = this.loadSdk().then(() => sdk.user.weakLogin());
    const known = await hostAnswer(asked, START_PATIENCE).catch((error) => console.warn('Nobody is logged in:', error));
    // All who are nobody would play as the same player.
    if (!known || Object.keys(known).length === 0) throw new Error('NO_PLATFORM_USER');
    const user = IS_TRIAL && readPageQuery().user;
    return JSON.stringify(user ? { ...known, id: user, name: user } : known);
  }

  override getLaunchOptions(): LaunchOptions {
    return { params: readPageQuery() };
  }

  /** There are no cards; only what the player has pressed comes here. */
  override async share() {
    this.game?.guiTipsManager.showTips('noCards');
    return false;
  }

  /** The next login makes a new one. */
  override async deleteAccount() {
    host.storage.removeItem(DEBUG_USER);
  }

  override getNativeSystemHost() {
    return '';
  }

  override copyString(text: string) {
    navigator.clipboard?.writeText(text).catch((error) => console.warn('Not copied:', error));
  }
}

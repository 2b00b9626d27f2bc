import { IS_TRIAL } from '../app/settings';
import { host } from '../engine';
import { BasePlatform } from './BasePlatform';
import { type LaunchOptions, PlatformType } from './IPlatform';
import { DEBUG_USER, platform as sdk } from './Platform';
import { readPageQuery } from './readPageQuery';

/** A plain browser: there is no SDK behind it. */
export class PlatformDebug extends BasePlatform {
  type = PlatformType.WEB;

  /** The user that this browser keeps, or in a trial the one that the page's address names. */
  override async login(): Promise<string> {
    const known = await sdk.user.weakLogin();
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

import type { CheckRecord } from './CheckConfig';
import { CheckKey } from './CheckKey';

// Groups of the main screen that several features add to, each by `parent`.

/** The side menu: mail and anchor rooms. */
export function getMenuConfig(): CheckRecord {
  return { key: CheckKey.MainMenu };
}

/** The way to dungeons and side features: the holiday island. */
export function getMainBtnFB(): CheckRecord {
  return { key: CheckKey.MainBtnFB };
}

export default [getMenuConfig(), getMainBtnFB()];

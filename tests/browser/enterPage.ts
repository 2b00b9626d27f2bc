import type { Page } from 'playwright-core';
import type {} from './PageSight';

/** Taps something by its name or by the text on it, as soon as a finger gets there. */
export async function tapOnPage(page: Page, target: string) {
  const { x, y } = await page.evaluate((target) => sight.place(target), target);
  await page.mouse.click(x, y);
}

/** Logs in, as a player does. */
export async function enterPage(page: Page, url: string) {
  await page.goto(url);
  await page.waitForFunction(() => 'sight' in globalThis);
  await page.evaluate(() => sight.see('btnLogin'));
  if (!(await page.evaluate(() => sight.isVisible('obj_duihao')))) await tapOnPage(page, 'duihaoButton');
  await tapOnPage(page, 'btnLogin');
  await page.evaluate(() => sight.see('btnOpenBox'));
}

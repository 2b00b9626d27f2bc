import type { Browser } from 'playwright-core';

/**
 * Visits an address and waits until the page marks that it is `ready`. Milliseconds from nothing until then.
 *
 * Playwright watches the requests of its pages, and so makes the browser look up from where in the code each one comes.
 * For that it reads the whole script again, which takes longer than running it. Players' pages are watched by nobody.
 */
export async function visitUnwatched(browser: Browser, url: string, slower: number): Promise<number> {
  const devtools = await browser.newBrowserCDPSession();
  const { browserContextId } = await devtools.send('Target.createBrowserContext');
  const size = { width: 390, height: 844 };
  const { targetId } = await devtools.send('Target.createTarget', { url: 'about:blank', browserContextId, ...size });
  const { sessionId } = await devtools.send('Target.attachToTarget', { targetId });

  const waiting = new Map<number, (result: { result?: { value?: number } }) => void>();
  devtools.on('Target.receivedMessageFromTarget', ({ message }) => {
    const { id, result } = JSON.parse(message);
    waiting.get(id)?.(result);
  });
  let sent = 0;
  const send = (method: string, params: object) =>
    new Promise<{ result?: { value?: number } }>((resolve) => {
      waiting.set(++sent, resolve);
      const message = JSON.stringify({ id: sent, method, params });
      devtools.send('Target.sendMessageToTarget', { sessionId, message });
    });

  await send('Emulation.setCPUThrottlingRate', { rate: slower });
  await send('Page.navigate', { url });
  const expression = `performance.getEntriesByName('ready')[0]?.startTime`;
  let time: number | undefined;
  while (time === undefined) {
    await new Promise((resolve) => setTimeout(resolve, 100));
    time = (await send('Runtime.evaluate', { expression })).result?.value;
  }
  await devtools.send('Target.disposeBrowserContext', { browserContextId });
  await devtools.detach();
  return time;
}

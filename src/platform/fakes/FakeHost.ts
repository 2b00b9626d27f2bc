import { vi } from 'vitest';
import { APP_STORE } from '../../app/settings';
import { NodeHost, nodeHost } from '../../engine/nodeHost';
import type { PlatformType } from '../IPlatform';

export interface SentEvent {
  eventName: string;
  customData: Record<string, unknown>;
}

/** A host with its player. Its fields say how both behave; a test changes them at any time. */
export abstract class FakeHost {
  abstract readonly type: PlatformType;
  /** What the SDK tells about its user: nobody but the server may learn it. */
  user: Record<string, unknown> = { id: 'user-1', ticket: 'SECRET-TICKET' };
  /** The operator's switches; all others are not configured. */
  switches: Record<string, boolean> = {};
  /** Parameters that the game is opened with. */
  launch: Record<string, string> = {};
  canStart = true;
  shares = true;
  pays = true;
  /** What the host's verification tool finds. */
  isHuman = true;
  /** What becomes of rewarded videos; without one there is nothing to load. */
  video: 'watched' | 'left' | 'broken' | 'none' = 'watched';

  /** What is found at addresses that begin so, as JSON. */
  readonly downloads: Record<string, unknown> = {
    [APP_STORE]: { results: [] },
  };

  /** Analytics events that reached the operator. */
  readonly events: SentEvent[] = [];
  /** What was shared: the ids of cards and their queries. */
  readonly cards: { id: string; query?: string }[] = [];
  videosShown = 0;

  /** What the client finds around it. */
  protected abstract globals(): Record<string, unknown>;

  /** From now on the client runs here, until `vi.unstubAllGlobals()`. */
  install() {
    // Also brings back what the client replaces by its own.
    for (const name of ['QSDK', 'LIB', 'androidSendMsgToWebview']) vi.stubGlobal(name, undefined);
    vi.stubGlobal('fetch', globalThis.fetch);
    for (const [name, value] of Object.entries(this.globals())) vi.stubGlobal(name, value);
    vi.spyOn(nodeHost, 'fetch').mockImplementation((url, init) => {
      const found = Object.keys(this.downloads).find((address) => url.startsWith(address));
      if (!found) return NodeHost.prototype.fetch.call(nodeHost, url, init);
      return Promise.resolve(new Response(JSON.stringify(this.downloads[found])));
    });
    return this;
  }

  /** The player comes back, by a card if there is a query. */
  abstract bringToFront(query?: Record<string, string>): void;
}

import { type ChildProcess, spawn } from 'node:child_process';
import { existsSync, readdirSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';

/** Below it, Debian keeps the browser that its driver steers. */
const LIBRARIES = '/usr/lib';
const SCREEN = '900x1600x24';
const PHONE = { width: 450, height: 1000 };

/** The browser engine of iPhones, on a screen that nobody sees, steered by WebDriver's plain requests. */
export class WebKit {
  private session = '';

  private constructor(
    private readonly address: string,
    private readonly processes: ChildProcess[],
  ) {}

  static async open(): Promise<WebKit> {
    const binary = findBrowser();
    if (!binary) throw new Error('apt-get install webkit2gtk-driver xvfb');
    const screen = spawn('Xvfb', ['-displayfd', '1', '-screen', '0', SCREEN], { stdio: ['ignore', 'pipe', 'ignore'] });
    const number = await new Promise((resolve) => screen.stdout.once('data', (data) => resolve(String(data).trim())));
    const port = await freePort();
    const env = { ...process.env, DISPLAY: `:${number}`, LIBGL_ALWAYS_SOFTWARE: '1' };
    const driver = spawn('WebKitWebDriver', [`--port=${port}`], { env, stdio: 'ignore' });
    const webKit = new WebKit(`http://127.0.0.1:${port}/session`, [driver, screen]);
    await webKit.begin(binary);
    return webKit;
  }

  private async begin(binary: string) {
    const options = { binary, args: ['--automation'] };
    const alwaysMatch = { browserName: 'MiniBrowser', 'webkitgtk:browserOptions': options };
    const { sessionId } = await retry(() => this.ask('', { capabilities: { alwaysMatch } }));
    this.session = `/${sessionId}`;
    await this.ask('/timeouts', { script: 60_000 });
    await this.ask('/window/rect', PHONE);
  }

  private async ask(path: string, body?: object) {
    const request = body && { method: 'POST', body: JSON.stringify(body) };
    const { value } = await (await fetch(this.address + this.session + path, request)).json();
    if (value?.error) throw new Error(`${value.error}: ${value.message}`);
    return value;
  }

  visit(url: string) {
    return this.ask('/url', { url });
  }

  /** What an expression in the page comes to; promises are waited for. */
  async evaluate<T>(expression: string): Promise<T> {
    const script = `const done = arguments[0];
      Promise.resolve(${expression}).then((value) => done({ value }), (error) => done({ error: String(error) }));`;
    const { value, error } = await this.ask('/execute/async', { script, args: [] });
    if (error) throw new Error(error);
    return value;
  }

  async tap({ x, y }: { x: number; y: number }) {
    const move = { type: 'pointerMove', x: Math.round(x), y: Math.round(y), duration: 0 };
    const press = [
      { type: 'pointerDown', button: 0 },
      { type: 'pause', duration: 60 },
      { type: 'pointerUp', button: 0 },
    ];
    await this.ask('/actions', { actions: [{ type: 'pointer', id: 'finger', actions: [move, ...press] }] });
  }

  async photograph(file: string) {
    writeFileSync(file, Buffer.from(await this.ask('/screenshot'), 'base64'));
  }

  async close() {
    if (this.session) await fetch(this.address + this.session, { method: 'DELETE' });
    for (const process of this.processes) process.kill();
  }
}

function findBrowser(): string | undefined {
  const folders = readdirSync(LIBRARIES).flatMap((machine) =>
    ['4.1', '4.0'].map((version) => `${LIBRARIES}/${machine}/webkit2gtk-${version}/MiniBrowser`),
  );
  return folders.find(existsSync);
}

async function freePort(): Promise<number> {
  const server = createServer();
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as { port: number };
  await new Promise((resolve) => server.close(resolve));
  return port;
}

/** For what isn't there at once: the driver, and the page's scripts. */
export async function retry<T>(act: () => Promise<T>): Promise<T> {
  for (let left = 50; ; left--) {
    try {
      return await act();
    } catch (error) {
      if (!left) throw error;
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  }
}

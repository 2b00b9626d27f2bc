import { afterEach, expect, it, vi } from 'vitest';
import { stage } from '../engine';
import { nodeHost } from '../engine/nodeHost';
import { FakeApp, startPlatform } from './fakes';
import { getPlatform } from './getPlatform';
import { PlatformType } from './IPlatform';

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

function open(type: ConstructorParameters<typeof FakeApp>[0]) {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const app = new FakeApp(type);
  app.install();
  return { app, platform: getPlatform() };
}

const entry = (version: string) => JSON.stringify({ results: [{ version, trackViewUrl: 'store://game' }] });

// The build's own version is 1.0.0.
it.each([
  ['a newer app', entry('1.0.1'), 200, false],
  ['ten after nine', entry('1.10'), 200, false],
  ['the same app', entry('1.0'), 200, true],
  ['an older app', entry('0.9.9'), 200, true],
  ['no app', '{"results":[]}', 200, true],
  ['an error', entry('2.0'), 503, true],
  ['a web page', '<html>', 200, true],
])('when the store has %s (%s, %i) the game starts: %s', async (_case, body, status, starts) => {
  const { app, platform } = open(PlatformType.IOS);
  vi.spyOn(nodeHost, 'fetch').mockResolvedValue(new Response(body, { status }));
  const check = platform.forceUpdata();
  if (starts) await check;
  else await expect(check).rejects.toThrow('newer version');
  expect(app.opened).toEqual(starts ? [] : ['store://game']);
});

it('a store that says nothing keeps nobody waiting', async () => {
  const { platform } = open(PlatformType.IOS);
  vi.spyOn(nodeHost, 'fetch').mockReturnValue(new Promise(() => {}));
  const check = expect(platform.forceUpdata()).rejects.toThrow('No answer');
  await nodeHost.advance(10_000, 1000);
  await check;
});

it('Android apps don’t ask the App Store', async () => {
  const fetch = vi.spyOn(nodeHost, 'fetch');
  await open(PlatformType.ANDROID).platform.forceUpdata();
  expect(fetch).not.toHaveBeenCalled();
});

it('the app quits when the anti-addiction service says so, however often the player logs in', async () => {
  const { app, platform } = open(PlatformType.ANDROID);
  await startPlatform(platform);
  platform.onAddictionQuit();
  platform.onAddictionQuit();
  app.services.fire('onAntiAddiction');
  expect(app.services.count('exitApp')).toBe(1);
});

it('name and picture come from WeChat, without what else the app tells', async () => {
  const { platform } = open(PlatformType.ANDROID_MIX);
  await startPlatform(platform);
  const profile = await platform.authorize(vi.fn(), vi.fn());
  expect(JSON.parse(profile)).toEqual({ userName: 'Ann', userIcon: 'ann.png' });
});

it.each([
  [1334, { result: false, bangsHeight: 0, bangsWidth: 0, wxMenuPosY: 84, wxMenuHeight: 64 }],
  [1624, { result: true, bangsHeight: 62, bangsWidth: 0, wxMenuPosY: 150, wxMenuHeight: 64 }],
])('a screen of 750 × %i leaves room for its notch', (height, notch) => {
  const { platform } = open(PlatformType.IOS);
  vi.spyOn(stage, 'visibleSize', 'get').mockReturnValue({ width: 750, height });
  expect(platform.getNotchData()).toEqual(notch);
});

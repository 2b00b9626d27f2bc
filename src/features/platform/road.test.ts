import { expect, it, vi } from 'vitest';
import { play } from '../../../tests/play';
import { Debuger } from '../../app/Debuger';
import { nodeHost } from '../../engine/nodeHost';
import { fakeHost } from '../../platform/fakes';
import { PlatformType } from '../../platform/IPlatform';

const { WECHAT, QQ, BYTE, HW, IOS, ANDROID, ANDROID_MIX } = PlatformType;

const START = ['platformInit', 'dynamicLoaded', 'atlasLoaded', 'dataLoaded', 'guiLoaded', 'switchLoaded'];
const CONNECT = [
  'connect_0_con_start',
  'connect_1_con_end',
  'connect_2_login_start',
  'connect_6_login_return',
  'connect_7_login_getInviteUid',
  'connect_8_login_platformLoginResp',
  'connect_9_login_respSelectServer',
  'connect_10_1_login_playerValue',
  'connect_10_login_playerValue',
  'connect_11_login_end',
];

it.each([WECHAT, QQ, BYTE, HW, IOS, ANDROID, ANDROID_MIX] as const)(
  'on %s a new player gets from the logo to the main screen, and the operator learns nothing secret',
  async (type) => {
    const log = [vi.spyOn(console, 'log'), vi.spyOn(console, 'warn')].map((spy) => spy.mockImplementation(() => {}));
    const host = fakeHost(type);
    host.launch = { channel: 'friends' };
    const game = await play({ platform: host });
    await nodeHost.settle();

    const steps = host.events.map(({ customData }) => customData.c_step_str);
    expect(steps.filter((step) => START.includes(`${step}`))).toEqual(START);
    expect(steps.filter((step) => `${step}`.startsWith('connect_'))).toEqual(CONNECT);
    expect(host.events.every(({ customData }) => Number(customData.client_time) > 0)).toBe(true);

    const token = game.app.rootModel.getTokenItem()!;
    expect(token).toBeTruthy();
    const lines = [...log, vi.mocked(Debuger.LogContent)].flatMap(({ mock }) => mock.calls);
    expect(lines.length).toBeGreaterThan(0);
    for (const text of [JSON.stringify(host.events), JSON.stringify(lines)]) {
      expect(text).not.toContain('SECRET');
      expect(text).not.toContain(token);
    }
  },
);

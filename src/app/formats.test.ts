import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { nodeHost } from '../engine/nodeHost';
import type { GameApplication } from '../game/GameApplication';
import { countText, lengthText, levelText, numberText, playerNumberText } from './amounts';
import { ClientUtil } from './ClientUtil';
import { GameDataManager } from './GameDataManager';
import { MathUtil } from './MathUtil';
import { MultilingualManager } from './MultilingualManager';
import { getQualityTextAndColor, StringDefine } from './StringDefine';
import { StringUtil } from './StringUtil';
import { TimeUtil } from './TimeUtil';
import texts from './texts.data';
import { setTextSource } from './UIText';

const table: Record<string, string | readonly string[]> = Object.assign(
  {},
  ...texts.map((one) => one.kind === 'texts' && one.texts),
);
const getText = (key: string) => [table[key]].flat()[0] as string;
setTextSource(getText);

const multilingualManager = new MultilingualManager();
const attributes = [
  { id: 2, type: 1, showOrder: 1 },
  { id: 5, type: 1, showOrder: 9 },
  { id: 6, type: 2, showOrder: 3 },
];
const game = {
  multilingualManager,
  languageManager: { getText },
  staticConfig: { getAttributeConfigById: (id: number) => attributes.find((row) => row.id === id) },
} as unknown as GameApplication;
ClientUtil.game = game;
const gameDataManager = new GameDataManager(game);

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** One of each unit. */
const ODD = DAY + HOUR + MINUTE + 1;

describe.each<[name: string, format: (...args: any[]) => unknown, cases: [args: unknown[], result: unknown][]]>([
  [
    'numbers: round up',
    MathUtil.Roundup,
    [
      [[0.123, 2], 0.13],
      [[1.1, 2], 1.1],
    ],
  ],
  [
    'numbers: cut, as 32-bit floats arrive',
    MathUtil.getDecimalPlaces,
    [
      [[8.456], 8.45],
      [[Math.fround(0.29) * 100], 29],
      [[-1.239], -1.23],
    ],
  ],
  [
    'Chinese numerals',
    MathUtil.numTransCh,
    [
      [['7'], '七'],
      [['12'], '十二'],
      [['20'], '二十'],
      [['110'], '一百一十'],
      [['305'], '三百零五'],
      [['1010'], '一千零一十'],
      [['100003'], '十万零三'],
    ],
  ],
  [
    'digits of a countdown',
    MathUtil.timerToNumberArray,
    [[[3725], { h0: 0, h1: 0, h2: 1, fen1: 0, fen2: 2, miao1: 0, miao2: 5 }]],
  ],
  [
    'placeholders',
    StringUtil.stringFormat,
    [
      [['{0}/{1}', 3, 10], '3/10'],
      [['{0}/{1}', 3], '3/{1}'],
      [['{1}{0}{1}{01}', '{1}', 'b'], 'b{1}b{01}'],
    ],
  ],
  [
    'short names',
    StringUtil.subName,
    [
      [['一二三四五六'], '一二三四五六'],
      [['一二三四五六七'], '一二三四五六..'],
      [['一二三四五😀七'], '一二三四五..'],
      [['Strawberry'], 'Strawb..'],
    ],
  ],
  [
    'cut by display width',
    StringUtil.getStringObjectByBytes,
    [
      [['骑士团', 6], '骑士团'],
      [['骑士团长', 6], '骑士团...'],
      [['knight团', 6], 'knight...'],
      [['团😀', 4], '团...'],
    ],
  ],
  [
    'cut decimals',
    StringUtil.numberFixed,
    [
      [[1.239], 1.23],
      [[-1.239], -1.23],
      [['12.5', 0], 12],
      [[''], 0],
      [[1e21], 1e21],
      [['12.'], '12.'],
    ],
  ],
  [
    'versions',
    StringUtil.compareVersion,
    [
      [['1.2.10', '1.2.9'], 1],
      [['1.0', '1'], 0],
      [['1.0.1', '1.1'], -1],
    ],
  ],
  ['joined lists', StringUtil.getStringByList, [[[['', 'a', 0, 'b'], ','], 'a,0,b']]],
  ['escaped line breaks', StringUtil.translationDesc, [[['一\\n二\\n三'], '一\n二\n三']]],
  [
    'clock',
    TimeUtil.formatTime,
    [
      [[3725], '01:02:05'],
      [[59.9], '00:00:59'],
      [[100 * HOUR], '100:00:00'],
      [[DAY - 1, true], '0天23:59:59'],
      [[ODD, true], '1天01:01:01'],
    ],
  ],
  [
    'minutes and seconds',
    TimeUtil.formatTimeFenAndMiao,
    [
      [[59.9], '00:59'],
      [[7199], '119:59'],
    ],
  ],
  [
    'the two largest units',
    TimeUtil.formatTimeChinese,
    [
      [[2 * DAY], '2天1小时'],
      [[25 * HOUR], '1天1小时'],
      [[HOUR], '1小时0分钟'],
      [[30], '0小时1分钟'],
      [[0], '0小时0分钟'],
    ],
  ],
  ['days, hours and minutes', TimeUtil.formatTimeChineseWithDay, [[[ODD], '1天1小时1分钟']]],
  [
    'duration patterns',
    TimeUtil.formatTimeWithStr,
    [
      [[ODD * 1000], '01天01时01分01秒'],
      [[ODD * 1000, 'hh时mm分', false], '25时01分'],
      [[(DAY + HOUR + 1) * 1000, 'h:mm:ss'], '1:00:01'],
    ],
  ],
  [
    'whole units',
    TimeUtil.formatTimeWithStrConvert,
    [
      [[5400, 'mm分钟'], '90分钟'],
      [[5400, 'hh'], '01'],
    ],
  ],
  [
    'how long ago',
    (seconds: number) => TimeUtil.getPassTimeDesc(game, seconds * 1000),
    [
      [[60], '刚刚'],
      [[60.001], '1分钟前'],
      [[DAY], '24小时前'],
      [[DAY + 0.001], '1天前'],
      [[31 * DAY], '很久以前'],
    ],
  ],
  [
    'ages and short durations',
    ClientUtil.timeToText,
    [
      [[59], '刚刚'],
      [[59, '', true], '59秒'],
      [[HOUR], '1小时前'],
      [[29 * DAY], '29天前'],
      [[179 * DAY], '5个月前'],
      [[180 * DAY], '半年前'],
      [[360 * DAY, '后过期'], '一年后过期'],
    ],
  ],
  [
    'minutes and seconds of cool-downs',
    ClientUtil.getSecondTime,
    [
      [[59], '00:59'],
      [[3725], '62:05'],
      [[60000], '1000:00'],
    ],
  ],
  [
    'countdown labels',
    gameDataManager.getSecondTime.bind(gameDataManager),
    [
      [[3725], '01:02:05'],
      [[3725, false], '62:05'],
    ],
  ],
  ['countdowns in words', gameDataManager.getSecondTimeChinese.bind(gameDataManager), [[[ODD], '1天1小时1分1秒']]],
  [
    'short clock',
    gameDataManager.formatTime.bind(gameDataManager),
    [
      [[3725000], '1:02:05'],
      [[59999], '00:59'],
    ],
  ],
  [
    'attribute values',
    ClientUtil.formatPropertyValueById,
    [
      [[2, 12.7], '12'],
      [[5, Math.fround(12.7)], '12.7'],
      [[6, Math.fround(0.05)], '5%'],
    ],
  ],
  ['number lists', ClientUtil.getNumList, [[['1||2|3'], [1, 2, 3]]]],
  [
    'colours',
    ClientUtil.getColor,
    [
      [['255|200|0'], '#ffc800'],
      [['255|200|0|128'], '#ffc80080'],
      [['255|200'], undefined],
    ],
  ],
  [
    'counts',
    ClientUtil.formatNum,
    [
      [[9999], '9999'],
      [[10000], '1万'],
      [[129999], '12.9万'],
    ],
  ],
  ['prices', multilingualManager.getYuan.bind(multilingualManager), [[[6], '6元']]],
  [
    'times of day',
    ClientUtil.cronChangeDate,
    [
      [[''], { hour: 0, min: 0, second: 0 }],
      [['0 30 4 * * *'], { hour: 4, min: 30, second: 0 }],
    ],
  ],
])('%s', (_, format, cases) => {
  it.each(cases)('%j → %j', (args, result) => expect(format(...args)).toEqual(result));
});

describe('in English', () => {
  beforeAll(() => setTextSource((key) => [table[key]].flat().at(-1) as string));
  afterAll(() => setTextSource(getText));

  it.each([
    ['a level', () => levelText(5, 'LV.'), 'Lv. 5'],
    ['a count', () => countText(13_000), '×13,000'],
    ['a length', () => lengthText('12.30'), '12.3 cm'],
    ["a player's number", () => playerNumberText(100057, 'uid:'), 'ID 100057'],
    ['numbers that need no groups', () => numberText(9999.5), '9999.5'],
    ['a large number with decimals', () => numberText(-1_234_567.8912), '-1,234,567.8912'],
    ['days on a clock', () => TimeUtil.formatTime(6 * DAY + 9 * HOUR + 5, true), '6 d 9 h'],
    ['hours on a clock', () => TimeUtil.formatTime(ODD - DAY), '1:01:01'],
    ['the last hour on a clock', () => TimeUtil.formatTime(8 * MINUTE + 56, true), '08:56'],
    ['hours in words', () => TimeUtil.formatTimeChinese(9 * HOUR + 21 * MINUTE), '9 h 21 min'],
    ['whole days in words', () => TimeUtil.formatTimeChinese(2 * DAY), '2 d'],
    ['the last minute in words', () => TimeUtil.formatTimeChineseWithDay(30), '1 min'],
    ['no time in words', () => TimeUtil.formatTimeChinese(0), '0 min'],
    ['an age', () => ClientUtil.timeToText(5 * MINUTE), '5 min ago'],
  ])('%s', (_, format, expected) => expect(format()).toBe(expected));
});

it('splits equipment attributes in display order', () => {
  const properties = new Map([5, 6, 2].map((type, index) => [index, { type, value: type * 10 }]));
  const { base, special } = ClientUtil.getEquipPros(properties);
  expect([...base]).toEqual([[2, 20]]);
  expect([...special]).toEqual([
    [6, 60],
    [5, 50],
  ]);
});

it.each([
  [5, 5, 5],
  [3, 10, 3],
  [350, 3, 3],
  [0, 0, 0],
])('picks from %i numbers, at most %i: %i different ones', (max, count, expected) => {
  const picks = ClientUtil.randomIn(max, count);
  expect(new Set(picks).size).toBe(expected);
  expect(picks).toHaveLength(expected);
  expect(picks.every((pick) => pick >= 0 && pick < max)).toBe(true);
});

it('names an unknown quality like the lowest', () => {
  const { qualityText, qualityColor } = getQualityTextAndColor(10);
  expect([qualityText, qualityColor]).toEqual(['[普通的]', StringDefine.QualityColor1_Bai]);
});

it('gives ids that differ within one millisecond', () => {
  const ids = [StringUtil.getGlobalID(), StringUtil.getGlobalID()];
  expect(ids).toEqual([`${nodeHost.time}_0`, `${nodeHost.time}_1`]);
});

describe('dates of the device', () => {
  const zone = process.env.TZ;
  beforeAll(() => {
    process.env.TZ = 'America/New_York';
  });
  afterAll(() => {
    if (zone === undefined) delete process.env.TZ;
    else process.env.TZ = zone;
  });

  it('follow its zone', () => {
    const time = Date.UTC(2026, 0, 5, 4, 7, 9);
    expect(ClientUtil.getTImerData(time)).toBe('2026-01-04 23:07:09');
    expect(StringUtil.formatDate(time, 'yy年M月ddd日 q')).toBe('26年1月004日 1');
    expect(Object.values(TimeUtil.getDataTimeFormat(time)).join('')).toBe('2026-01-04 23:07:09');
  });
});
